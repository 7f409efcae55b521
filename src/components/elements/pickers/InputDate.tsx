import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { cardRadius, color } from '#/constants/theme';
import { range as numbersIn } from '#/utils/lists';
import { Touchable } from '../buttons/Touchable';
import type { FlexProps } from '../layout/createFlex';
import { Row } from '../layout/Row';
import { Text } from '../text/Text';
import { PickerSheet } from './PickerSheet';
import { Wheel } from './Wheel';

/** Value per unit: days are counted in days, all other units in months. */
const UNIT_VALUES = { day: 1, week: 0.25, month: 1, year: 12 };
const WORDS = { day: 'Days', week: 'Weeks', month: 'Months', year: 'Years' };

type InputDateProps = FlexProps & {
  type?: keyof typeof UNIT_VALUES;
  /** Whole numbers from the first value up to, but not including, the second. */
  range?: readonly [number, number];
  defaultValueInMonth?: number;
  /** The picker's initial value when nothing is selected. */
  defaultPickerValueInMonth?: number;
  /** Called on "Done"; closing the picker otherwise changes nothing. */
  onSelected?: (value: number) => void;
  variant?: 'phrase' | 'sentence';
  /** Replaces the label "days". */
  dayUnit?: string;
};

/** Shows a duration or count, and opens its picker on press. */
export function InputDate({
  type = 'month',
  range = [1, 30],
  defaultValueInMonth,
  defaultPickerValueInMonth,
  onSelected,
  variant = 'phrase',
  dayUnit,
  ...props
}: InputDateProps) {
  const [isOpen, setIsOpen] = useState(false);
  const [value, setValue] = useState(defaultValueInMonth);
  const numbers = numbersIn(...range);

  const worth = UNIT_VALUES[type];
  const word = (type === 'day' && dayUnit) || WORDS[type];
  const count = value === undefined ? undefined : value / worth;
  const start = count ?? (defaultPickerValueInMonth ?? 0) / worth;
  const place = numbers.indexOf(start);
  const isPhrase = variant === 'phrase';
  const isZeroShown = isPhrase && type === 'day' && count === 0;
  const text = isZeroShown ? '0' : count || '___';

  const choose = (index: number) => {
    const chosen = (range[0] + index) * worth;
    setIsOpen(false);
    setValue(chosen);
    onSelected?.(chosen);
  };

  return (
    <Row.C {...props}>
      <Touchable onPress={() => setIsOpen(true)} style={styles.value}>
        {isPhrase ? (
          <Text
            role="none"
            variant="subtitle"
            color={count === undefined ? color.textSecondary : color.textLighter}
          >{`${text}  ${word}`}</Text>
        ) : (
          <Text weight={600} py={2} textAlign="center">
            That will last {text} {word.toLowerCase()}
          </Text>
        )}
      </Touchable>
      <PickerSheet
        title={`How many ${word.toLowerCase()}?`}
        isOpen={isOpen}
        onClose={() => setIsOpen(false)}
        value={Math.max(place, 0)}
        onDone={choose}
      >
        {(index, setIndex) => (
          <Wheel label={word} options={numbers.map(String)} index={index} onChange={setIndex} />
        )}
      </PickerSheet>
    </Row.C>
  );
}

const styles = StyleSheet.create({
  value: {
    flex: 1,
    alignSelf: 'stretch',
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 44,
    borderRadius: cardRadius,
  },
});
