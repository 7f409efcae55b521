import { Col } from '#/components/elements/layout/Col';
import type { SpacingProps } from '#/components/elements/layout/useSpacingStyle';
import type { TextProps } from '#/components/elements/text/Text';
import { TextWithIcon } from './TextWithIcon';

type Props = SpacingProps & { lines: readonly string[]; weight?: TextProps['weight'] };

/** A list with a tick before each line. */
export const CheckedLines = ({ lines, weight, ...spacing }: Props) => (
  <Col {...spacing}>
    {lines.map((line) => (
      <TextWithIcon
        key={line}
        iconName="checkbox-filled"
        content={line}
        textProps={{ weight }}
        my={2}
      />
    ))}
  </Col>
);
