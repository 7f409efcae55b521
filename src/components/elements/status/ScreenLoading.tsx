import type { StyleProp, ViewStyle } from 'react-native';
import { Col } from '../layout/Col';
import type { SpacingProps } from '../layout/useSpacingStyle';
import { Loading } from './Loading';

type ScreenLoadingProps = SpacingProps & { containerStyle?: StyleProp<ViewStyle> };

/** A spinner centred in its parent. */
export const ScreenLoading = ({ containerStyle, ...spaces }: ScreenLoadingProps) => (
  <Col.C.X {...spaces} style={containerStyle}>
    <Loading />
  </Col.C.X>
);
