import type { CSSProperties } from 'react';
import { StyleSheet, type SwitchProps, View } from 'react-native';
import { palette } from '#/constants/theme';

const WIDTH = 48;
const THUMB = 24;
const GAP = 2;

/** Styled like a native switch; a real checkbox inside handles presses and keys. */
export const Switch = ({
  value = false,
  disabled = false,
  onValueChange,
  ...props
}: SwitchProps) => (
  <View
    style={[
      styles.track,
      { backgroundColor: value ? palette.fadedJade : palette.lighterGrey },
      disabled && styles.disabled,
      props.style,
    ]}
  >
    <View style={[styles.thumb, { left: value ? WIDTH - THUMB - GAP : GAP }]} />
    <input
      type="checkbox"
      role="switch"
      aria-label={props['aria-label'] ?? props.accessibilityLabel}
      aria-checked={value}
      checked={value}
      disabled={disabled}
      onChange={(event) => onValueChange?.(event.target.checked)}
      style={reach}
    />
  </View>
);

const reach: CSSProperties = {
  appearance: 'none',
  position: 'absolute',
  inset: '-8px 0',
  margin: 0,
  cursor: 'inherit',
};

const styles = StyleSheet.create({
  track: {
    width: WIDTH,
    height: THUMB + 2 * GAP,
    borderRadius: THUMB,
    cursor: 'pointer',
    forcedColorAdjust: 'none',
  },
  disabled: { opacity: 0.5, cursor: 'auto' },
  thumb: {
    position: 'absolute',
    top: GAP,
    width: THUMB,
    height: THUMB,
    borderRadius: THUMB,
    backgroundColor: palette.white,
    boxShadow: `0 1px 3px ${palette.outerSpaceA03}`,
  },
});
