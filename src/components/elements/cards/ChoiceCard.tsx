import { type PropsWithChildren, use } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { cardRadius, color, componentPadding, palette, spacing } from '#/constants/theme';
import { Touchable } from '../buttons/Touchable';
import { IsCentredContext } from '../lists/Pager';

type ChoiceCardProps = PropsWithChildren<{
  isSelected: boolean;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}>;

/** A product that is selected by pressing its card. */
export const ChoiceCard = ({ isSelected, onPress, style, children }: ChoiceCardProps) => (
  <Touchable
    role="radio"
    aria-checked={isSelected}
    // Tabbing to another card of a pager would scroll to it and select it.
    tabIndex={use(IsCentredContext) ? 0 : -1}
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
