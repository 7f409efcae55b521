import type { PropsWithChildren } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { screenPadding, spacing } from '#/constants/theme';

/** A row of cards that scrolls sideways, past the padding of its page. */
export const Strip = ({ children }: PropsWithChildren) => (
  <ScrollView
    horizontal
    showsHorizontalScrollIndicator={false}
    style={styles.strip}
    contentContainerStyle={styles.row}
  >
    {children}
  </ScrollView>
);

const styles = StyleSheet.create({
  strip: { flexGrow: 0, flexShrink: 0, marginHorizontal: -screenPadding },
  row: { gap: spacing[4], paddingHorizontal: screenPadding, paddingVertical: spacing[1] },
});
