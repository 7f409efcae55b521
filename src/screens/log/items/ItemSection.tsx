import type { PropsWithChildren, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Row } from '#/components/elements/layout/Row';
import { SectionTitle } from '#/components/shared/SectionTitle';
import { spacing } from '#/constants/theme';

type ItemSectionProps = PropsWithChildren<{ title: string; link?: ReactNode }>;

/** A titled grid of icons. */
export const ItemSection = ({ title, link, children }: ItemSectionProps) => (
  <View role="group" aria-label={title}>
    <Row.LR>
      <SectionTitle>{title}</SectionTitle>
      {link}
    </Row.LR>
    <View style={styles.grid}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: spacing[5], marginTop: spacing[1] },
});
