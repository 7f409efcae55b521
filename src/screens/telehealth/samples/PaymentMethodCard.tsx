import { Card, type CardProps } from '#/components/elements/Card';
import { Icon } from '#/components/elements/Icon';
import { Row } from '#/components/elements/Row';
import { Text } from '#/components/elements/Text';

type Props = CardProps & { cardType: string; cardNumber: string };

export const PaymentMethodCard = ({ cardType, cardNumber, ...card }: Props) => (
  <Card {...card}>
    <Row.L>
      <Icon type="image" name="mastercard" size={32} mr={4} />
      <Text weight={500} text={`${cardType} ${cardNumber.slice(12)}`} />
    </Row.L>
  </Card>
);
