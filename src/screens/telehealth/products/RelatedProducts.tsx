import { StyleSheet, useWindowDimensions } from 'react-native';
import { Touchable } from '#/components/elements/buttons/Touchable';
import { Col } from '#/components/elements/layout/Col';
import { Strip } from '#/components/elements/lists/Strip';
import { Image } from '#/components/elements/pictures/Image';
import { Text } from '#/components/elements/text/Text';
import { SectionTitle } from '#/components/shared/SectionTitle';
import { cardRadius, color, palette } from '#/constants/theme';

type RelatedCard = {
  title: string;
  description?: string;
  image?: string;
  backgroundColor?: string;
  onPress: () => void;
};

export function RelatedProducts({ cards }: { cards: RelatedCard[] }) {
  const width = useWindowDimensions().width * 0.6;
  return (
    <>
      <SectionTitle mt={6}>Related Products</SectionTitle>
      <Strip>
        {cards.map(({ title, description, image, backgroundColor = palette.cream, onPress }) => (
          <Touchable key={title} onPress={onPress} style={[styles.card, { width }]}>
            {image ? (
              <Image source={{ uri: image }} style={{ height: width * 0.7, backgroundColor }} />
            ) : null}
            <Col pa="component">
              <Text weight="semiBold" text={title} />
              <Text variant="small" color={color.textSecondary} mt={1} text={description} />
            </Col>
          </Touchable>
        ))}
      </Strip>
    </>
  );
}

const styles = StyleSheet.create({
  card: { overflow: 'hidden', borderWidth: 1, borderRadius: cardRadius, borderColor: color.line },
});
