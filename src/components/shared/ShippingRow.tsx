import { Col } from '#/components/elements/Col';
import { Divider } from '#/components/elements/Divider';
import { Text } from '#/components/elements/Text';
import { color } from '#/constants/theme';

type ShippingRowProps = { label: string; value?: string; isLast?: boolean };

export const ShippingRow = ({ label, value, isLast = false }: ShippingRowProps) => (
  <Col pt={2}>
    <Text variant="small" color={color.textSecondary} text={label} />
    <Text weight="semiBold" mt={1} mb={2} text={value} />
    {!isLast && <Divider />}
  </Col>
);
