import type { MedicalQuestionnaireOption, OptionValue } from '#/store/entities/medical/types';
import { readList } from '../answers';

type Options = readonly MedicalQuestionnaireOption[];

/** The values of a stored list that are still offered. They may have been stored as text. */
export const restoreSelection = (stored: unknown, options: Options = []) =>
  readList(stored).flatMap(
    (value) => options.find((option) => String(option.value) === String(value))?.value ?? [],
  );

/** Flips a value. The exclusive value and the others deselect each other. */
export function toggle(selected: OptionValue[], value: OptionValue, exclusive?: OptionValue) {
  if (selected.includes(value)) return selected.filter((other) => other !== value);
  if (value === exclusive) return [value];
  return [...selected.filter((other) => other !== exclusive), value];
}

/** Moves the exclusive option to the end, under the app's own label. */
export const withNoneOfTheAbove = (options: Options = [], exclusive: OptionValue) => [
  ...options.filter(({ value }) => value !== exclusive),
  { label: 'None of the above', value: exclusive },
];

/** How a selection is written into an answer; the services differ in order and type. */
export type ListFormat = (
  selected: OptionValue[],
  options: Options,
  stored?: unknown,
) => OptionValue[];

export const asPressed: ListFormat = (selected) => selected;

export const inOptionOrder: ListFormat = (selected, options) =>
  options.map(({ value }) => value).filter((value) => selected.includes(value));

/** Object keys are text, and list whole numbers first, in rising order. */
const asKeys = (values: OptionValue[]) =>
  Object.keys(Object.fromEntries(values.map((value) => [value, true])));

export const asText: ListFormat = (selected, options) => asKeys(inOptionOrder(selected, options));

/** Like `asText`, but the values stored before come right after the first option. */
export const asFlags: ListFormat = (selected, options, stored) => {
  const values = options.map(({ value }) => value);
  const order = [...values.slice(0, 1), ...restoreSelection(stored, options), ...values];
  return asKeys(order.filter((value) => selected.includes(value)));
};
