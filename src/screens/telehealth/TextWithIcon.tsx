import { Icon } from '#/components/elements/icons/Icon';
import type { IconName } from '#/components/elements/icons/IconName';
import { Row } from '#/components/elements/layout/Row';
import type { SpacingProps } from '#/components/elements/layout/useSpacingStyle';
import { Text, type TextProps } from '#/components/elements/text/Text';

type TextWithIconProps = SpacingProps & {
  iconName: IconName;
  content: string;
  textProps?: TextProps;
};

/** A list item with an icon as its bullet. */
export const TextWithIcon = ({ iconName, content, textProps, ...spacing }: TextWithIconProps) => (
  <Row.L {...spacing}>
    <Icon type="image" name={iconName} />
    <Text ml={4} isAutoWrap {...textProps}>
      {content}
    </Text>
  </Row.L>
);
