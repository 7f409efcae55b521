import type { PropsWithChildren, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BottomSafeAreaView } from '#/components/elements/layout/BottomSafeAreaView';
import { ScrollArea } from '#/components/elements/layout/ScrollArea';
import { Wallpaper } from '#/components/elements/pictures/Wallpaper';
import { palette, screenPadding } from '#/constants/theme';

/** A picture with a white panel over its lower half, holding text and a footer. */
export const PanelPage = ({ footer, children }: PropsWithChildren<{ footer: ReactNode }>) => (
  <View style={styles.page}>
    <Wallpaper name="consent" />
    <View style={styles.panel}>
      <ScrollArea style={styles.text} contentContainerStyle={styles.content}>
        {children}
      </ScrollArea>
      {footer}
      <BottomSafeAreaView />
    </View>
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'flex-end' },
  panel: {
    minHeight: '50%',
    maxHeight: '80%',
    padding: screenPadding,
    borderTopLeftRadius: 30,
    borderTopRightRadius: 30,
    backgroundColor: palette.white,
  },
  // Full panel width, so that nothing is clipped at the edges.
  text: { flexGrow: 1, flexShrink: 1, marginBottom: 8, marginHorizontal: -screenPadding },
  content: { paddingVertical: 12, paddingHorizontal: screenPadding },
});
