import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { color } from '#/constants/theme';
import { Icon } from './Icon';
import { Row } from './Row';
import { Text } from './Text';
import { Touchable } from './Touchable';

type CheckRowProps = {
  /** What she agrees to, as a screen reader says it. */
  label: string;
  isChecked: boolean;
  onToggle: () => void;
  /** The same with its links; pressing it anywhere else ticks the box. */
  children?: ReactNode;
};

/** A box to tick beside what it stands for. */
export const CheckRow = ({ label, isChecked, onToggle, children = label }: CheckRowProps) => (
  <Row.LRT mb={4}>
    <Touchable
      role="checkbox"
      aria-label={label}
      aria-checked={isChecked}
      onPress={onToggle}
      style={styles.box}
    >
      <Icon type="image" name={isChecked ? 'checkbox-filled' : 'checkbox-empty'} size={24} />
    </Touchable>
    <Text
      color={color.textSecondary}
      // A screen reader has said it with the box, unless there is something to press in it.
      aria-hidden={children === label}
      onPress={onToggle}
      style={styles.text}
    >
      {children}
    </Text>
  </Row.LRT>
);

const styles = StyleSheet.create({
  // Reaches as far around the box as a finger needs; a key's place is shown close to it.
  box: { padding: 10, margin: -10, outlineOffset: -9, borderRadius: 12 },
  text: { flex: 1, marginLeft: 12, paddingTop: 2 },
});
