import { StyleSheet } from 'react-native';
import { RemoteImage } from '#/components/elements/pictures/RemoteImage';

export const PaymentLogo = ({ uri }: { uri: string | undefined }) =>
  uri ? <RemoteImage uri={uri} alt="Payment provider" style={styles.logo} /> : null;

const styles = StyleSheet.create({ logo: { width: 56, height: 28 } });
