import { StyleSheet, View } from 'react-native';
import type { PagerPageProps } from './PagerPage.types';

/** Screen readers see only the current page. */
export const PagerPage = ({ isCurrent, children }: PagerPageProps) => (
  <View aria-hidden={!isCurrent} style={styles.page}>
    {children}
  </View>
);

const styles = StyleSheet.create({ page: { flex: 1 } });
