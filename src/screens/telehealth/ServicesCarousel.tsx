import { StyleSheet } from 'react-native';
import { ActionPlanCard } from '#/components/elements/cards/ActionPlanCard';
import { Icon } from '#/components/elements/icons/Icon';
import { toServedIcon } from '#/components/elements/icons/toServedIcon';
import { Strip } from '#/components/elements/lists/Strip';
import { useFirstCards } from '#/platform/scheduling';
import type { TelehealthProduct } from '#/records/telehealth';
import { getBgColorTeleHealth } from '#/utils/colors';

type Props = {
  products: readonly TelehealthProduct[];
  /** Without it the cards only illustrate. */
  onPress?: (product: TelehealthProduct) => void;
};

const PlanBadge = () => <Icon type="image" name="health-shield" containerStyle={styles.badge} />;

export function ServicesCarousel({ products, onPress }: Props) {
  const shown = useFirstCards(products, 3);
  return (
    <Strip>
      {shown.map((product, index) => (
        <ActionPlanCard
          key={product.key}
          title={product.label}
          iconProps={toServedIcon(product.icon ?? 'generic-icon', product.iconType)}
          iconPosition="flex-start"
          backgroundColor={getBgColorTeleHealth(index)}
          Element={product.isDemoProduct ? PlanBadge : undefined}
          onPress={onPress && (() => onPress(product))}
        />
      ))}
    </Strip>
  );
}

const styles = StyleSheet.create({ badge: { position: 'absolute', right: 0, bottom: 0 } });
