/** Whole numbers from `first` up to, but not including, `end`. */
export const range = (first: number, end: number) =>
  Array.from({ length: end - first }, (_, index) => first + index);

/** Removes the item if the list has it, and appends it otherwise. */
export const toggleItem = <Item>(list: readonly Item[], item: Item) =>
  list.includes(item) ? list.filter((other) => other !== item) : [...list, item];
