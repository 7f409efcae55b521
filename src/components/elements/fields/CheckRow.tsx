import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { color } from '#/constants/theme';
import { Touchable } from '../buttons/Touchable';
import { Icon } from '../icons/Icon';
import { FadeIn } from '../layout/FadeIn';
import { Row } from '../layout/Row';
import { Text } from '../text/Text';

type CheckRowProps = {
  /** Accessibility label. */
  label: string;
  isChecked: boolean;
  onToggle: () => void;
  /** The label with links; a press outside the links toggles the checkbox. */
  children?: ReactNode;
};

/** A checkbox with its label. */
export const CheckRow = ({ label, isChecked, onToggle, children = label }: CheckRowProps) => (
  <Row.LRT mb={4}>
    <Touchable
      role="checkbox"
      aria-label={label}
      aria-checked={isChecked}
      onPress={onToggle}
      style={styles.box}
    >
      <Icon type="image" name="checkbox-empty" size={24} />
      {isChecked && (
        <FadeIn from="small" style={styles.tick}>
          <Icon type="image" name="checkbox-filled" size={24} />
        </FadeIn>
      )}
    </Touchable>
    <Text
      color={color.textSecondary}
      // The checkbox already has this label; only expose the text if it contains links.
      aria-hidden={children === label}
      onPress={onToggle}
      style={styles.text}
    >
      {children}
    </Text>
  </Row.LRT>
);

const styles = StyleSheet.create({
  // Enlarge the touch target, but keep the focus outline close to the box.
  box: { padding: 10, margin: -10, outlineOffset: -9, borderRadius: 12 },
  tick: { position: 'absolute', top: 10, left: 10 },
  text: { flex: 1, marginLeft: 12, paddingTop: 2 },
});
