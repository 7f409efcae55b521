import type { PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';
import { screenPadding, spacing } from '#/constants/theme';
import { ScrollArea } from '../layout/ScrollArea';

/** A row that scrolls sideways, out to the edges of a padded page. */
export const Strip = ({ label, children }: PropsWithChildren<{ label?: string }>) => (
  <ScrollArea
    role={label ? 'group' : undefined}
    aria-label={label}
    horizontal
    showsHorizontalScrollIndicator={false}
    keyboardShouldPersistTaps="handled"
    style={styles.strip}
    contentContainerStyle={styles.content}
  >
    {children}
  </ScrollArea>
);

const styles = StyleSheet.create({
  strip: { flexGrow: 0, flexShrink: 0, marginHorizontal: -screenPadding },
  content: { gap: spacing[3], paddingHorizontal: screenPadding, paddingVertical: spacing[2] },
});
