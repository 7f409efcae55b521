import { type DateValue, formatAs } from '#/utils/dates';
import { Col } from './Col';
import { Icon } from './Icon';
import { toIconName } from './icon/IconName';
import { Text } from './Text';

type BadgeProps = {
  details: { icon: string; date: DateValue; label: string; description: string };
};

/** An achievement badge, three per row. */
export const Badge = ({ details }: BadgeProps) => (
  <Col.T py={3} px={3} style={{ width: '33%' }}>
    <Icon type="image" name={toIconName(details.icon)} size={70} />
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
