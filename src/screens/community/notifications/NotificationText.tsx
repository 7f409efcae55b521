import { Text, type TextProps } from '#/components/elements/text/Text';
import { color } from '#/constants/theme';
import type { NotificationContent } from '#/records/community';

const STYLES: Partial<Record<NotificationContent[number]['type'], TextProps>> = {
  communityUserName: { weight: 'bold' },
  groupName: { weight: 'bold' },
  topicTitle: { color: color.textLighter },
};

export const NotificationText = ({
  content,
  ...props
}: TextProps & { content: NotificationContent }) => (
  <Text {...props}>
    {content.map(({ type, value }) => (
      <Text key={`${type}${value}`} variant={props.variant} {...STYLES[type]} text={value} />
    ))}
  </Text>
);
