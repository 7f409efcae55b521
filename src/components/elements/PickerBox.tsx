import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { color, componentPadding, palette } from '#/constants/theme';
import { Icon } from './Icon';

type PickerBoxProps = { style?: StyleProp<ViewStyle>; children: ReactNode };

/** The frame of a select box, with its arrow. */
export const PickerBox = ({ style, children }: PickerBoxProps) => (
  <View style={[styles.box, style]}>
    {children}
    <Icon name="chevron-down" size={18} color={color.textSecondary} containerStyle={styles.arrow} />
  </View>
);

const styles = StyleSheet.create({
  box: {
    minHeight: 48,
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 10,
    borderColor: color.line,
    backgroundColor: palette.white,
  },
  arrow: { position: 'absolute', right: componentPadding, pointerEvents: 'none' },
});
