import { Card, type CardProps } from '#/components/elements/cards/Card';
import { Icon } from '#/components/elements/icons/Icon';
import { Col } from '#/components/elements/layout/Col';
import { Divider } from '#/components/elements/layout/Divider';
import { Row } from '#/components/elements/layout/Row';
import { Text } from '#/components/elements/text/Text';
import type { IconName } from '#/constants/IconName';
import { color } from '#/constants/theme';

export type OrderItem = { icon: IconName; label: string; qty: number; price: number };

type Props = CardProps & {
  orderItems: OrderItem[];
  discount: number;
  tax: number;
  shippingFee: number;
  /** Worked out from the items unless given. */
  subtotal?: number;
  total?: number;
};

/** At most two decimals, without trailing zeros. */
const dollars = (amount: number) => `$${Number(amount.toFixed(2))}`;

const SummaryRow = (props: { label: string; amount: string; color?: string }) => (
  <Row.LR my={1}>
    <Text color={color.textSecondary} text={props.label} />
    <Text color={props.color} text={props.amount} />
  </Row.LR>
);

export function OrderInfoCard(props: Props) {
  const { orderItems, discount, tax, shippingFee, subtotal, total, ...card } = props;
  const itemsSum = subtotal || orderItems.reduce((sum, { price, qty }) => sum + price * qty, 0);

  return (
    <Card px={5} {...card}>
      {orderItems.map(({ icon, label, qty, price }) => (
        <Col key={label}>
          <Row.LR>
            <Icon type="image" name={icon} size={64} />
            <Col.X mx={2}>
              <Text weight="semiBold" text={label} />
              <Text variant="small" color={color.textSecondary} text={`Quantity: ${qty}`} />
            </Col.X>
            <Text text={dollars(price)} />
          </Row.LR>
          <Divider my={3} />
        </Col>
      ))}
      <SummaryRow label="Estimated Sub-total" amount={dollars(itemsSum)} />
      {discount !== 0 && (
        <SummaryRow label="Discount" amount={`-${dollars(discount)}`} color={color.error} />
      )}
      {tax !== 0 && <SummaryRow label="Estimated Tax" amount={dollars(tax)} />}
      {shippingFee !== 0 && <SummaryRow label="Shipping Fee" amount={dollars(shippingFee)} />}
      <Divider my={3} />
      <Row.LR>
        <Text variant="subheading" text="Total" />
        <Text
          variant="subheading"
          text={dollars(total || itemsSum - discount + tax + shippingFee)}
        />
      </Row.LR>
    </Card>
  );
}
