import { StyleSheet } from 'react-native';
import { type Edge, SafeAreaView, type SafeAreaViewProps } from 'react-native-safe-area-context';

const EDGES: Edge[] = ['right', 'bottom', 'left'];

/** Keeps what comes last clear of the device's bottom edge. */
export const BottomSafeAreaView = (props: SafeAreaViewProps) => (
  <SafeAreaView edges={EDGES} style={styles.space} {...props} />
);

const styles = StyleSheet.create({ space: { marginBottom: 10 } });
