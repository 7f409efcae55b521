/*
 * Puts the spinner into a centring column; the spacing props and containerStyle go to that column,
 * not to the spinner.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { Col } from './Col';
import { Loading } from './Loading';
import type { SpacingProps } from './useSpacingStyle';

type ScreenLoadingProps = SpacingProps & { containerStyle?: StyleProp<ViewStyle> };

/** A spinner centred in its parent. */
export const ScreenLoading = ({ containerStyle, ...spaces }: ScreenLoadingProps) => (
  <Col.C.X {...spaces} style={containerStyle}>
    <Loading />
  </Col.C.X>
);
