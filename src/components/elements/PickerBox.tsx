/*
 * Puts a border around the content of a select and a chevron at its right. Whether the border
 * takes the error colour is read from IsWrongContext, so no prop has to carry it here.
 */
import { type ReactNode, use } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { color, componentPadding, palette } from '#/constants/theme';
import { IsWrongContext } from './Field';
import { Icon } from './Icon';

type PickerBoxProps = { style?: StyleProp<ViewStyle>; children: ReactNode };

/** The frame of a select box, with its arrow. */
export const PickerBox = ({ style, children }: PickerBoxProps) => (
  <View style={[styles.box, use(IsWrongContext) && styles.wrong, style]}>
    {children}
    <Icon name="chevron-down" size={18} color={color.textSecondary} containerStyle={styles.arrow} />
  </View>
);

/**
 * The arrow is laid over the content and lets presses through, so the content must keep its own
 * room at the right.
 */
const styles = StyleSheet.create({
  box: {
    minHeight: 48,
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 10,
    borderColor: color.line,
    backgroundColor: palette.white,
  },
  wrong: { borderColor: color.error },
  arrow: { position: 'absolute', right: componentPadding, pointerEvents: 'none' },
});
