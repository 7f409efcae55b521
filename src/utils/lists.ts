/** Whole numbers from `first` up to, but not including, `end`. */
export const range = (first: number, end: number) =>
  Array.from({ length: end - first }, (_, index) => first + index);
