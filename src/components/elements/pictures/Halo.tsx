import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

/** Two pale rings around a round picture. */
export const Halo = ({ children }: PropsWithChildren) => (
  <View style={styles.halo}>{children}</View>
);

const styles = StyleSheet.create({
  halo: {
    margin: 28,
    borderRadius: 1000,
    backgroundColor: '#FFFFFFB3',
    boxShadow: '0 0 0 20px #FFFFFF99, 0 0 0 40px #FFFFFF59',
  },
});
