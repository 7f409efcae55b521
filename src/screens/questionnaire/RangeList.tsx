import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Col } from '#/components/elements/layout/Col';
import type { FlexProps } from '#/components/elements/layout/createFlex';
import { Wheel } from '#/components/elements/pickers/Wheel';
import { color, palette } from '#/constants/theme';
import { range as numbersIn } from '#/utils/lists';

type RangeListProps = Omit<FlexProps, 'children'> & {
  /** The unit label. */
  label: string;
  /** Whole numbers from the first value up to, but not including, the second. */
  range: readonly [number, number];
  defaultValue?: number;
  onChange?: (value: number, index: number) => void;
};

/** An inline number picker. */
export function RangeList({
  label,
  range,
  defaultValue,
  onChange,
  style,
  ...props
}: RangeListProps) {
  const [first] = range;
  const [value, setValue] = useState(defaultValue ?? first);

  return (
    <Col {...props} style={[styles.box, style]}>
      <Wheel
        label={label}
        options={numbersIn(...range).map(String)}
        index={value - first}
        onChange={(index) => {
          setValue(first + index);
          onChange?.(first + index, index);
        }}
      />
    </Col>
  );
}

const styles = StyleSheet.create({
  box: {
    overflow: 'hidden',
    borderWidth: 1,
    borderRadius: 8,
    borderColor: color.shadow,
    backgroundColor: palette.white,
  },
});
