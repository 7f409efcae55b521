import type { PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';
import { Page } from '#/components/elements/layout/Page';

const SKY = ['#d8e7ec', 'rgba(240, 240, 240, 1)'] as const;

/** The centred layout of the start-up screens. */
export const StartPage = ({ children }: PropsWithChildren) => (
  <Page unsafe={false} gradientColors={SKY} style={styles.middle}>
    {children}
  </Page>
);

const styles = StyleSheet.create({
  middle: { alignItems: 'center', justifyContent: 'center' },
});
