import { spacing } from '#/constants/theme';
import { Icon } from '../icons/Icon';
import { Col } from '../layout/Col';
import { Row } from '../layout/Row';
import type { SpacingProps } from '../layout/useSpacingStyle';
import { Text, type TextProps } from '../text/Text';

type CheckedLinesProps = SpacingProps & Pick<TextProps, 'weight'> & { lines: readonly string[] };

/** A list with a tick before each line. */
export const CheckedLines = ({ lines, weight, ...margins }: CheckedLinesProps) => (
  <Col {...margins} style={{ maxWidth: '100%', gap: spacing[4] }}>
    {lines.map((line) => (
      <Row.TL key={line}>
        <Icon type="image" name="checkbox-filled" size={20} mr={3} />
        <Text isAutoWrap weight={weight} text={line} />
      </Row.TL>
    ))}
  </Col>
);
