import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { Screen } from '#/components/elements/Screen';
import { Wallpaper } from '#/components/elements/Wallpaper';
import { palette } from '#/constants/theme';

const SKY = ['#d8e7ec', 'rgba(240, 240, 240, 1)'] as const;

/** The look of the pages that stand in front of the app: one thing in the middle. */
export const StartPage = ({ children }: PropsWithChildren) => (
  <View style={styles.page}>
    <Wallpaper gradientColors={SKY} />
    <Screen px="screen" style={styles.middle}>
      {children}
    </Screen>
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: palette.white },
  middle: { alignItems: 'center', justifyContent: 'center' },
});
