import { Icon } from '#/components/elements/icons/Icon';
import { Row } from '#/components/elements/layout/Row';
import { Text } from '#/components/elements/text/Text';
import type { IconName } from '#/constants/IconName';

type TextWithIconProps = { iconName: IconName; content: string };

/** A list item with an icon as its bullet. */
export const TextWithIcon = ({ iconName, content }: TextWithIconProps) => (
  <Row.L>
    <Icon type="image" name={iconName} />
    <Text ml={4} isAutoWrap text={content} />
  </Row.L>
);
