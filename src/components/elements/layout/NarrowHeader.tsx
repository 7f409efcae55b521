import type { StyleProp, ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { color } from '#/constants/theme';
import { HeaderBackIcon } from '../buttons/HeaderBackIcon';
import { Row } from './Row';
import type { SpacingProps } from './useSpacingStyle';

type NarrowHeaderProps = SpacingProps & { containerStyle?: StyleProp<ViewStyle> };

/** A slim header with only a back button. */
export function NarrowHeader({ containerStyle, ...spacing }: NarrowHeaderProps) {
  const { top } = useSafeAreaInsets();
  const bar = { paddingTop: top, minHeight: top + 44, backgroundColor: color.secondaryBackground };
  return (
    <Row.LR style={[bar, containerStyle]} {...spacing}>
      <HeaderBackIcon />
    </Row.LR>
  );
}
