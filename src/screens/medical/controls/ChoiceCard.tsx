import type { PropsWithChildren } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Touchable } from '#/components/elements/buttons/Touchable';
import { cardRadius, color, componentPadding, palette, spacing } from '#/constants/theme';

type ChoiceCardProps = PropsWithChildren<{
  isSelected: boolean;
  /** In a carousel only the centred card: tabbing to another would scroll to it and select it. */
  isTabStop?: boolean;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}>;

/** A product that is selected by pressing its card. */
export const ChoiceCard = ({
  isSelected,
  isTabStop = true,
  onPress,
  style,
  children,
}: ChoiceCardProps) => (
  <Touchable
    role="radio"
    aria-checked={isSelected}
    tabIndex={isTabStop ? 0 : -1}
    onPress={onPress}
    style={[styles.card, isSelected && styles.selected, style]}
  >
    {children}
  </Touchable>
);

const styles = StyleSheet.create({
  card: {
    flexGrow: 1,
    alignItems: 'center',
    gap: spacing[2],
    padding: componentPadding,
    borderWidth: 2,
    borderRadius: cardRadius,
    borderColor: color.shadow,
    backgroundColor: palette.white,
  },
  selected: { borderColor: color.primaryBackground, boxShadow: `0 0 4px ${palette.hookerGreen}` },
});
