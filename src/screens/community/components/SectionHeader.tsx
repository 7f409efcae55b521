import type { PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';
import { Row } from '#/components/elements/layout/Row';
import { SectionTitle } from '#/components/shared/SectionTitle';
import { hasMouseAndKeyboard } from '#/platform/device';
import { IconButton } from './ItemActions';

type Props = PropsWithChildren<{
  title: string;
  level?: number;
  /** Its button stands in for pulling the list, which needs a touch screen. */
  onRefresh?: () => void;
}>;

/** A section's title with its controls, which move to the next line where they don't fit. */
export const SectionHeader = ({ title, level = 2, onRefresh, children }: Props) => (
  <Row.LR style={styles.row}>
    <Row.L>
      <SectionTitle aria-level={level} text={title} />
      {onRefresh && hasMouseAndKeyboard && (
        <IconButton label="Refresh" name="refresh" onPress={onRefresh} />
      )}
    </Row.L>
    {children}
  </Row.LR>
);

const styles = StyleSheet.create({ row: { flexWrap: 'wrap', minHeight: 44 } });
