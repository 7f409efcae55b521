import type { PropsWithChildren, ReactNode, Ref } from 'react';
import {
  ScrollView,
  type ScrollViewInstance,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { palette, screenPadding, spacing } from '#/constants/theme';

/** In a lower or much enlarged window, the footer would leave the content no room. */
const MIN_HEIGHT = 320;

type TabViewLayoutProps = PropsWithChildren<{
  /** Pinned below the scrolling content. */
  footer: ReactNode;
  scrollRef?: Ref<ScrollViewInstance>;
}>;

/** A page of the log sheet. */
export function TabViewLayout({ footer, scrollRef, children }: TabViewLayoutProps) {
  const { bottom } = useSafeAreaInsets();
  const isPinned = useWindowDimensions().height >= MIN_HEIGHT;
  return (
    <>
      <ScrollView
        ref={scrollRef}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.content}
      >
        {children}
        {!isPinned && footer}
      </ScrollView>
      {isPinned && (
        <View style={[styles.footer, { paddingBottom: Math.max(bottom, screenPadding) }]}>
          {footer}
        </View>
      )}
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
