import { StyleSheet, View } from 'react-native';
import { Card } from '#/components/elements/cards/Card';
import { Col } from '#/components/elements/layout/Col';
import { Row } from '#/components/elements/layout/Row';
import { Text } from '#/components/elements/text/Text';
import { cardRadius, color, palette, spacing } from '#/constants/theme';
import { Path, Svg } from '#/platform/svg';
import type { DeliveryStep, WcOrderDetail } from '#/records/orders';
import { formatAs } from '#/utils/dates';

const FAINT = 'rgba(0, 0, 0, 0.2)';

const Step = ({ label, description, isActive }: DeliveryStep) => (
  <Row role="listitem">
    <Col.C style={styles.timeline}>
      {/* Drawn longer than any row and clipped: phones can't dash one side of a border. */}
      <View style={styles.line}>
        <Svg width={2} height={400}>
          <Path d="M1 0V400" stroke={FAINT} strokeDasharray="4" />
        </Svg>
      </View>
      <View
        accessible
        role="img"
        aria-label={isActive ? 'Reached' : 'Not reached yet'}
        style={isActive ? styles.reached : styles.ahead}
      />
    </Col.C>
    <Col.X py={3} pl={2}>
      <Text weight="semiBold" text={label} />
      <Text variant="small" color={color.textSecondary} text={description} />
    </Col.X>
  </Row>
);

/** An order's date, and its delivery steps on a timeline. */
export const OrderStatusCard = ({ order }: { order: WcOrderDetail }) => (
  <Card pa={0}>
    <Text
      weight="semiBold"
      color={palette.white}
      style={styles.band}
      text={formatAs('DD MMMM YYYY - h:mmA', order.date_created)}
    />
    <Col pa={5}>
      <Text
        variant="subheading"
        mb={2}
        text={order.shipping && !order.appointment ? 'Nolu Delivery' : 'Your Order'}
      />
      <Col role="list">
        {order.statusTracking?.map((step) => (
          <Step key={step.label} {...step} />
        ))}
      </Col>
    </Col>
  </Card>
);

const styles = StyleSheet.create({
  band: {
    padding: spacing[5],
    overflow: 'hidden',
    borderTopLeftRadius: cardRadius,
    borderTopRightRadius: cardRadius,
    backgroundColor: color.primaryBackground,
  },
  timeline: { width: '10%' },
  line: { position: 'absolute', top: 0, bottom: 0, overflow: 'hidden' },
  reached: { width: 16, height: 16, borderRadius: 8, backgroundColor: color.primaryBackground },
  ahead: { width: 8, height: 8, borderRadius: 4, backgroundColor: FAINT },
});
