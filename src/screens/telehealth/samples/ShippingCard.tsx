import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Card, type CardProps } from '#/components/elements/cards/Card';
import { Col } from '#/components/elements/layout/Col';
import { MapView } from '#/components/elements/pictures/MapView';
import { Text } from '#/components/elements/text/Text';
import { appConfig } from '#/store/config';

const REGION = { ...appConfig.shippingMapCentre, latitudeDelta: 0.001, longitudeDelta: 0.001 };

type Props = CardProps & { address: string; bottomComponent?: ReactNode };

/** An address beside a map. The map is decoration: it shows the same place for every address. */
export const ShippingCard = ({ address, bottomComponent, containerStyle, ...card }: Props) => (
  <Card {...card} containerStyle={[styles.card, containerStyle]}>
    <MapView label="Map" region={REGION} isStatic style={styles.map} />
    <Col.X ml={4}>
      <Text weight={500} mb={1} text={address} />
      {bottomComponent}
    </Col.X>
  </Card>
);

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center' },
  map: { width: '25%' },
});
