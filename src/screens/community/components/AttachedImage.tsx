import { StyleSheet } from 'react-native';
import { Icon } from '#/components/elements/icons/Icon';
import { Row } from '#/components/elements/layout/Row';
import { RemoteImage } from '#/components/elements/pictures/RemoteImage';
import { color, spacing } from '#/constants/theme';
import type { CommunityImage } from '#/records/community';

const ALT = 'Attached picture';

type AttachedImageProps = { images: CommunityImage[]; isSmall?: boolean };

/** The first picture of a topic or comment, if it has one. */
export const AttachedImage = ({ images: [image], isSmall }: AttachedImageProps) =>
  image && (
    <RemoteImage
      uri={image.url}
      alt={ALT}
      style={[styles.frame, isSmall ? styles.small : styles.wide]}
    />
  );

type RemovableImageProps = { image: CommunityImage; onRemove: () => void };

/** The picture of a text that is being edited. */
export const RemovableImage = ({ image, onRemove }: RemovableImageProps) => (
  <Row.TL my={2}>
    <RemoteImage
      uri={image.url}
      alt={ALT}
      resizeMode="cover"
      style={[styles.frame, styles.thumbnail]}
    />
    <Icon name="close" size={24} ml={2} aria-label="Remove picture" onPress={onRemove} />
  </Row.TL>
);

const styles = StyleSheet.create({
  frame: { borderRadius: 12, backgroundColor: color.unSelected },
  wide: { marginTop: spacing[3], width: '100%', aspectRatio: 16 / 9, maxHeight: 300 },
  small: { marginTop: spacing[3], width: 200, height: 200 },
  thumbnail: { width: 70, height: 70 },
});
