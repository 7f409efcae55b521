import { ActionPlanCard } from '#/components/elements/cards/ActionPlanCard';
import { Strip } from '#/components/elements/lists/Strip';
import type { TelehealthCategory } from '#/records/telehealth';
import { getBgColorTeleHealth } from '#/utils/colors';

type Props = {
  categories: readonly TelehealthCategory[];
  onPress: (category: TelehealthCategory) => void;
};

/** A card for each category but the one for all products. */
export const CategoriesCarousel = ({ categories, onPress }: Props) => (
  <Strip>
    {categories
      .filter(({ value }) => value)
      .map((category, index) => (
        <ActionPlanCard
          key={category.key}
          title={category.label}
          iconProps={{ type: 'image', name: category.icon ?? 'generic-icon' }}
          iconPosition="flex-start"
          backgroundColor={getBgColorTeleHealth(index)}
          onPress={() => onPress(category)}
        />
      ))}
  </Strip>
);
