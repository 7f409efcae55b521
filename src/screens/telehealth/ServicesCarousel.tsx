import { StyleSheet } from 'react-native';
import { ActionPlanCard } from '#/components/elements/ActionPlanCard';
import { Icon } from '#/components/elements/Icon';
import { toIconName } from '#/components/elements/icon/IconName';
import { Strip } from '#/components/elements/Strip';
import type { TelehealthProduct } from '#/store/entities/telehealth/types';
import { getBgColorTeleHealth } from '#/utils/colors';

type Props = {
  products: readonly TelehealthProduct[];
  /** Without it the cards only illustrate. */
  onPress?: (product: TelehealthProduct) => void;
};

const PlanBadge = () => <Icon type="image" name="health-shield" containerStyle={styles.badge} />;

export const ServicesCarousel = ({ products, onPress }: Props) => (
  <Strip>
    {products.map((product, index) => (
      <ActionPlanCard
        key={product.key}
        title={product.label}
        iconProps={{ type: 'image', name: toIconName(product.icon ?? '') }}
        iconPosition="flex-start"
        backgroundColor={getBgColorTeleHealth(index)}
        Element={product.isDemoProduct ? PlanBadge : undefined}
        onPress={() => onPress?.(product)}
      />
    ))}
  </Strip>
);

const styles = StyleSheet.create({ badge: { position: 'absolute', right: 0, bottom: 0 } });
