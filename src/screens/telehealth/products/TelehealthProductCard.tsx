import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#/components/elements/buttons/Touchable';
import { Card, type CardProps } from '#/components/elements/cards/Card';
import { Icon } from '#/components/elements/icons/Icon';
import { Col } from '#/components/elements/layout/Col';
import { Row } from '#/components/elements/layout/Row';
import { Text } from '#/components/elements/text/Text';
import { CATEGORY_BIRTH_CONTROL_VALUE } from '#/constants/telehealth';
import { cardRadius, color, spacing } from '#/constants/theme';
import type { TelehealthProduct } from '#/records/telehealth';
import { getBgColorByIndex } from '#/utils/colors';
import { isCovered, isInCategory, isOutOfStock } from './productKinds';

function PriceLine({ product }: { product: TelehealthProduct }) {
  const { pricePrefixLabel = '', currencySymbol, price = '', priceEndLabel } = product;
  if (isCovered(product)) {
    return <Text variant="small" numberOfLines={2} text="Covered in benefits plan" />;
  }
  if (isOutOfStock(product)) return <Text weight="bold" text="Out Of Stock" />;
  return (
    <Text variant="small" color={color.textSecondary}>
      {pricePrefixLabel && `${pricePrefixLabel} `}
      <Text weight="bold" text={`${currencySymbol || '$'}${price}`} />
      {priceEndLabel}
    </Text>
  );
}

type Props = CardProps & {
  product: TelehealthProduct;
  onPress: (product: TelehealthProduct) => void;
  /** Replaces the shield of a demo product. */
  bottomRightIcon?: ReactNode;
};

export function TelehealthProductCard({
  product,
  onPress,
  bottomRightIcon,
  containerStyle,
  ...card
}: Props) {
  const isBirthControl = isInCategory(product, CATEGORY_BIRTH_CONTROL_VALUE);
  const isDisabled = isOutOfStock(product);

  return (
    <Touchable
      disabled={isDisabled}
      onPress={() => onPress(product)}
      style={[styles.tile, isDisabled && styles.disabled]}
    >
      <Card pa={0} {...card} containerStyle={[styles.tile, containerStyle]}>
        <View style={[styles.picture, { backgroundColor: getBgColorByIndex(product.key) }]}>
          {product.icon ? <Icon type="image" name={product.icon} size={60} /> : null}
          <Row.C style={styles.tags}>
            {product.tags?.map((tag) => (
              <Text key={tag} variant="mini" style={styles.tag} text={tag} />
            ))}
          </Row.C>
          {isBirthControl && (
            <Icon type="image" name="px" size={18} containerStyle={styles.topLeft} />
          )}
          <View style={styles.bottomRight}>
            {bottomRightIcon ??
              (product.isDemoProduct && <Icon type="image" name="health-shield" size={24} />)}
          </View>
        </View>
        <Col.TB pa="component" style={styles.text}>
          <Row.LRT style={styles.name}>
            <Text weight="semiBold" isAutoWrap text={product.label} />
            {isBirthControl && <Icon type="image" name="add-cart" size={25} />}
          </Row.LRT>
          <Row>
            <PriceLine product={product} />
          </Row>
        </Col.TB>
      </Card>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  tile: { flexGrow: 1 },
  disabled: { opacity: 0.6 },
  picture: {
    minHeight: 116,
    alignItems: 'center',
    justifyContent: 'center',
    padding: spacing[2],
    borderTopLeftRadius: cardRadius,
    borderTopRightRadius: cardRadius,
  },
  tags: { flexWrap: 'wrap', columnGap: spacing[1] },
  tag: {
    marginTop: spacing[1],
    paddingHorizontal: 6,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: color.textReverse,
  },
  topLeft: { position: 'absolute', top: spacing[3], left: spacing[3] },
  bottomRight: { position: 'absolute', right: spacing[2], bottom: spacing[2] },
  text: { flexGrow: 1, alignItems: 'stretch', gap: spacing[1] },
  name: { gap: spacing[1] },
});
