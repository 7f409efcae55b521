import { Switch as NativeSwitch, type SwitchProps } from 'react-native';
import { palette } from '#/constants/theme';

const TRACK = { false: palette.lighterGrey, true: palette.fadedJade };

export const Switch = (props: SwitchProps) => (
  <NativeSwitch trackColor={TRACK} thumbColor={palette.white} {...props} />
);
