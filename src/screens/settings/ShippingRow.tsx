import { Col } from '#/components/elements/layout/Col';
import { Divider } from '#/components/elements/layout/Divider';
import { Text } from '#/components/elements/text/Text';
import { color } from '#/constants/theme';

type ShippingRowProps = { label: string; value?: string; isLast?: boolean };

export const ShippingRow = ({ label, value, isLast = false }: ShippingRowProps) => (
  <Col pt={2}>
    <Text variant="small" color={color.textSecondary} text={label} />
    <Text weight="semiBold" mt={1} mb={2} text={value} />
    {!isLast && <Divider />}
  </Col>
);
