import { StyleSheet } from 'react-native';
import { color, palette } from '#/constants/theme';
import { Col } from '../layout/Col';
import { Text, type TextVariant } from '../text/Text';
import { Button, type ButtonProps } from './Button';

type ToggleButtonProps = ButtonProps & {
  size?: 'big' | 'normal';
  description?: string;
  titleVariant?: TextVariant;
};

/** A selectable answer to a question. */
export function ToggleButton({
  title,
  selected = false,
  size = 'big',
  description,
  titleVariant,
  ...props
}: ToggleButtonProps) {
  const isBig = size === 'big';
  const textColor = selected ? palette.white : color.text;
  const label = (
    <Col.TB my={isBig ? 2 : 0} style={styles.label}>
      <Text
        text={typeof title === 'string' ? title : undefined}
        variant={titleVariant ?? (isBig ? 'default' : 'small')}
        weight="semiBold"
        color={textColor}
        textAlign="center"
        mb={description ? 2 : 0}
      />
      {description ? (
        <Text text={description} variant="small" color={textColor} textAlign="center" />
      ) : null}
    </Col.TB>
  );
  return (
    <Button
      variant="toggle"
      my={2}
      {...props}
      selected={selected}
      title={typeof title === 'string' ? label : title}
    />
  );
}

const styles = StyleSheet.create({ label: { flexShrink: 1 } });
