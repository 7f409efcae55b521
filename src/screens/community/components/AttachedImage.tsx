import { StyleSheet } from 'react-native';
import { Icon } from '#/components/elements/Icon';
import { Image } from '#/components/elements/Image';
import { Row } from '#/components/elements/Row';
import { color } from '#/constants/theme';
import type { CommunityImage } from '#/store/entities/community/types';

type AttachedImageProps = { images: CommunityImage[]; isSmall?: boolean };

/** The first picture of a topic or comment, if it has one. */
export const AttachedImage = ({ images: [image], isSmall }: AttachedImageProps) =>
  image && (
    <Image
      mt={3}
      alt="Attached picture"
      source={{ uri: image.url }}
      resizeMode="contain"
      style={[styles.frame, isSmall ? styles.small : styles.wide]}
    />
  );

type RemovableImageProps = { image: CommunityImage; onRemove: () => void };

/** The picture of a text that is being edited. */
export const RemovableImage = ({ image, onRemove }: RemovableImageProps) => (
  <Row.TL my={2}>
    <Image
      alt="Attached picture"
      source={{ uri: image.url }}
      style={[styles.frame, styles.thumbnail]}
    />
    <Icon name="close" size={24} ml={2} aria-label="Remove picture" onPress={onRemove} />
  </Row.TL>
);

const styles = StyleSheet.create({
  frame: { borderRadius: 12, backgroundColor: color.unSelected },
  wide: { width: '100%', aspectRatio: 16 / 9, maxHeight: 300 },
  small: { width: 200, height: 200 },
  thumbnail: { width: 70, height: 70 },
});
