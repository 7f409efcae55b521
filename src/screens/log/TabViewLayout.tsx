import type { PropsWithChildren, ReactNode, Ref } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { palette, screenPadding, spacing } from '#/constants/theme';

type TabViewLayoutProps = PropsWithChildren<{
  /** Pinned below the scrolling content. */
  footer: ReactNode;
  scrollRef?: Ref<ScrollView>;
}>;

/** A page of the log sheet. */
export function TabViewLayout({ footer, scrollRef, children }: TabViewLayoutProps) {
  const { bottom } = useSafeAreaInsets();
  return (
    <>
      <ScrollView
        ref={scrollRef}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.content}
      >
        {children}
      </ScrollView>
      <View style={[styles.footer, { paddingBottom: Math.max(bottom, screenPadding) }]}>
        {footer}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  content: { gap: spacing[5], paddingHorizontal: screenPadding, paddingBottom: spacing[7] },
  footer: {
    paddingTop: spacing[4],
    paddingHorizontal: screenPadding,
    boxShadow: `0 -4px 12px ${palette.outerSpaceA01}`,
  },
});
