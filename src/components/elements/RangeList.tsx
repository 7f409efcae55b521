import { useState } from 'react';
import { Col } from './Col';
import type { FlexProps } from './createFlex';
import { Wheel } from './Wheel';

type RangeListProps = Omit<FlexProps, 'children'> & {
  /** What the number counts. */
  label: string;
  /** The choices are the whole numbers from the first up to, but not including, the second. */
  range: readonly [number, number];
  defaultValue?: number;
  onChange?: (value: number, index: number) => void;
};

/** A number, picked in place. */
export function RangeList({ label, range, defaultValue, onChange, ...props }: RangeListProps) {
  const [first, end] = range;
  const [value, setValue] = useState(defaultValue ?? first);
  const numbers = Array.from({ length: end - first }, (_, index) => String(first + index));

  return (
    <Col {...props}>
      <Wheel
        label={label}
        options={numbers}
        index={value - first}
        onChange={(index) => {
          setValue(first + index);
          onChange?.(first + index, index);
        }}
      />
    </Col>
  );
}
