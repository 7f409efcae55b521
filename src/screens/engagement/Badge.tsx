import { Icon } from '#/components/elements/icons/Icon';
import { Col } from '#/components/elements/layout/Col';
import { Text } from '#/components/elements/text/Text';
import { useFontScale } from '#/components/elements/text/useFontScale';
import type { IconName } from '#/constants/IconName';
import { type DateValue, formatAs } from '#/utils/dates';

type BadgeProps = {
  details: { icon: IconName; date: DateValue; label: string; description: string };
};

/** An achievement badge, three per row, or one with large text. */
export function Badge({ details }: BadgeProps) {
  const width = useFontScale(2) > 1.2 ? '100%' : '33%';
  return (
    <Col.T py={3} px={3} style={{ width }}>
      <Icon type="image" name={details.icon} size={70} />
      <Text variant="small" textAlign="center">
        {formatAs('DD MMMM YYYY', details.date)}
      </Text>
      <Text weight={600} textAlign="center">
        {details.label}
      </Text>
      <Text variant="small" textAlign="center">
        {details.description}
      </Text>
    </Col.T>
  );
}
