import { StyleSheet } from 'react-native';
import { type Edge, SafeAreaView, type SafeAreaViewProps } from 'react-native-safe-area-context';

const EDGES: Edge[] = ['right', 'bottom', 'left'];

/** Pads its content by the bottom safe-area inset. */
export const BottomSafeAreaView = (props: SafeAreaViewProps) => (
  <SafeAreaView edges={EDGES} style={styles.space} {...props} />
);

const styles = StyleSheet.create({ space: { marginBottom: 10 } });
