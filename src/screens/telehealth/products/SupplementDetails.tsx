import { StyleSheet } from 'react-native';
import { Card } from '#/components/elements/cards/Card';
import { Icon } from '#/components/elements/icons/Icon';
import { Col } from '#/components/elements/layout/Col';
import { Row } from '#/components/elements/layout/Row';
import { Avatar } from '#/components/elements/pictures/Avatar';
import { Text } from '#/components/elements/text/Text';
import { SectionTitle } from '#/components/shared/SectionTitle';
import { color, spacing } from '#/constants/theme';
import type { TelehealthProduct } from '#/records/telehealth';

type Props = { product: TelehealthProduct };

export const SupplementDescription = ({ product: { options } }: Props) =>
  options && (
    <>
      <SectionTitle mt={6} text={options.title} />
      <Text color={color.textSecondary} text={options.description} />
      <Row mt={2} style={styles.features}>
        {options.items.map(({ icon, name }) => (
          <Col.T key={name} pa={3} style={styles.feature}>
            <Icon type="image" name={icon} size={50} />
            <Text textAlign="center" mt={1} text={name} />
          </Col.T>
        ))}
      </Row>
    </>
  );

export const DoctorReviews = ({ product: { doctorReviewed = [] } }: Props) =>
  doctorReviewed.map(({ content, thumb, name, description }) => (
    <Card key={name} shadow={false} mt={5} pa={5} containerStyle={styles.review}>
      <Icon type="image" name="quote" size={28} />
      <Text text={content} />
      <Row.L>
        <Avatar size={44} uri={thumb} title={name} containerStyle={styles.reviewer} />
        <Col style={styles.shrink}>
          <Text weight="bold" text={name} />
          <Text variant="small" color={color.textSecondary} text={description} />
        </Col>
      </Row.L>
    </Card>
  ));

export const DeliveryTerms = ({ product: { deliveryAndReturn } }: Props) =>
  deliveryAndReturn && (
    <>
      <SectionTitle mt={6} text={deliveryAndReturn.name} />
      {deliveryAndReturn.items.map(({ key, label, value, explain }) => (
        <Row key={key} my={1}>
          <Text aria-hidden mr={2} text="•" />
          <Text color={color.textSecondary} isAutoWrap>
            {label ? `${label}: ` : null}
            {value ? <Text weight="bold" text={`${value} `} /> : null}
            {explain}
          </Text>
        </Row>
      ))}
    </>
  );

const styles = StyleSheet.create({
  features: { flexWrap: 'wrap' },
  feature: { width: '50%' },
  review: { alignItems: 'flex-start', gap: spacing[3], backgroundColor: color.secondaryBackground },
  reviewer: { marginVertical: 0, marginRight: spacing[4] },
  shrink: { flexShrink: 1 },
});
