import type { PropsWithChildren } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { SectionTitle } from '#/components/shared/SectionTitle';
import { CustomTourGuideZone } from '#/components/shared/tour/CustomTourGuideZone';
import { screenPadding, spacing } from '#/constants/theme';

type CardRowProps = PropsWithChildren<{ title: string; tourZone?: string }>;

/** A titled row of cards that scrolls to the edges of the screen. */
export const CardRow = ({ title, tourZone, children }: CardRowProps) => (
  <CustomTourGuideZone name={tourZone}>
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
  </CustomTourGuideZone>
);

const styles = StyleSheet.create({
  row: { marginHorizontal: -screenPadding },
  cards: { gap: spacing[3], paddingHorizontal: screenPadding },
});
