import { Icon } from '#/components/elements/icons/Icon';
import { Row } from '#/components/elements/layout/Row';
import { Text, type TextProps } from '#/components/elements/text/Text';

export const CheckedLine = (props: TextProps) => (
  <Row.TL mb={5}>
    <Icon type="image" name="checkbox-filled" size={24} mr={4} />
    <Text isAutoWrap style={{ marginTop: 2 }} {...props} />
  </Row.TL>
);
