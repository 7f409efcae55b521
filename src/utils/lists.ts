/** Whole numbers from `first` up to, but not including, `end`. */
export const range = (first: number, end: number) =>
  Array.from({ length: end - first }, (_, index) => first + index);

/** Removes the item if the list has it, and appends it otherwise. */
export const toggleItem = <Item>(list: readonly Item[], item: Item) =>
  list.includes(item) ? list.filter((other) => other !== item) : [...list, item];

/** The mean; 0 for an empty list. */
export const arrayAverage = (numbers: readonly number[] = []) =>
  numbers.reduce((sum, number) => sum + number, 0) / Math.max(numbers.length, 1);

export const averageDays = (lengths: readonly number[]) => Math.round(arrayAverage(lengths));
