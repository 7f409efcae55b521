import type { PropsWithChildren } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SectionTitle } from '#/components/shared/SectionTitle';
import { screenPadding, spacing } from '#/constants/theme';

/** A titled row of cards that scrolls to the edges of the screen. */
export const CardRow = ({ title, children }: PropsWithChildren<{ title: string }>) => (
  <View>
    <SectionTitle>{title}</SectionTitle>
    <ScrollView
      role="group"
      aria-label={title}
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.row}
      contentContainerStyle={styles.cards}
    >
      {children}
    </ScrollView>
  </View>
);

const styles = StyleSheet.create({
  row: { marginHorizontal: -screenPadding },
  cards: { gap: spacing[3], paddingHorizontal: screenPadding },
});
