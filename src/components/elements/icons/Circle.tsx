import { StyleSheet } from 'react-native';
import { Col } from '../layout/Col';
import type { FlexProps } from '../layout/createFlex';

type CircleProps = FlexProps & { color?: string };

/** A small dot, as used in legends. */
export const Circle = ({ color = '#000', style, ...props }: CircleProps) => (
  <Col {...props} style={[styles.dot, { backgroundColor: color }, style]} />
);

const styles = StyleSheet.create({ dot: { width: 13, height: 13, borderRadius: 100 } });
