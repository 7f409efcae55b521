import type { PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';
import { Row } from '#/components/elements/layout/Row';
import { SectionTitle } from '#/components/shared/SectionTitle';

type Props = PropsWithChildren<{ title: string; level?: number }>;

/** A section's title with its controls, which move to the next line where they don't fit. */
export const SectionHeader = ({ title, level = 2, children }: Props) => (
  <Row.LR style={styles.row}>
    <SectionTitle aria-level={level} text={title} />
    {children}
  </Row.LR>
);

const styles = StyleSheet.create({ row: { flexWrap: 'wrap', minHeight: 44 } });
