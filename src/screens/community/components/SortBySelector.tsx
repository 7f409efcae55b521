import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Touchable } from '#/components/elements/buttons/Touchable';
import { Icon } from '#/components/elements/icons/Icon';
import { Col } from '#/components/elements/layout/Col';
import { Row } from '#/components/elements/layout/Row';
import { BottomSheet } from '#/components/elements/overlays/BottomSheet';
import { Text } from '#/components/elements/text/Text';
import { color, spacing } from '#/constants/theme';
import { type SortValue, sortOptions } from '../constants';

type SortBySelectorProps<Value> = {
  value: Value;
  values: readonly Value[];
  onValueChange: (value: Value) => void;
};

export function SortBySelector<Value extends SortValue>({
  value,
  values,
  onValueChange,
}: SortBySelectorProps<Value>) {
  const [isOpen, setIsOpen] = useState(false);

  const choose = (chosen: Value) => {
    onValueChange(chosen);
    setIsOpen(false);
  };

  return (
    <>
      <Touchable onPress={() => setIsOpen(true)} style={[styles.row, styles.wrapping]}>
        <Text weight={500} text="Sort by:" />
        <Row.L style={styles.value}>
          <Text weight={500} color={color.textLighter} text={sortOptions[value].label} />
          <Icon type="image" name="down-arrow" size={12} />
        </Row.L>
      </Touchable>
      <BottomSheet
        label="Sort By"
        header={<Text variant="heading" mx="screen" mb={2} text="Sort By" />}
        isOpen={isOpen}
        onClose={() => setIsOpen(false)}
      >
        <Col px="screen" role="radiogroup" aria-label="Sort By">
          {values.map((option) => (
            <Touchable
              key={option}
              role="radio"
              aria-checked={option === value}
              onPress={() => choose(option)}
              style={styles.row}
            >
              <Col.X py={3}>
                <Text variant="subheading" text={sortOptions[option].label} />
                <Text color={color.textSecondary} text={sortOptions[option].description} />
              </Col.X>
              {option === value ? (
                <Icon name="radio-button-on" size={28} />
              ) : (
                <Icon name="radio-button-off" size={28} color={color.dim} />
              )}
            </Touchable>
          ))}
        </Col>
      </BottomSheet>
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing[1], minHeight: 44 },
  value: { gap: spacing[1] },
  wrapping: { flexShrink: 1, flexWrap: 'wrap', alignContent: 'center' },
});
