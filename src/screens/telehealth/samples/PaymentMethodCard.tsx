import { Card, type CardProps } from '#/components/elements/cards/Card';
import { Icon } from '#/components/elements/icons/Icon';
import { Row } from '#/components/elements/layout/Row';
import { Text } from '#/components/elements/text/Text';

type Props = CardProps & { cardType: string; cardNumber: string };

export const PaymentMethodCard = ({ cardType, cardNumber, ...card }: Props) => (
  <Card {...card}>
    <Row.L>
      <Icon type="image" name="mastercard" size={32} mr={4} />
      <Text weight={500} text={`${cardType} ${cardNumber.slice(12)}`} />
    </Row.L>
  </Card>
);
