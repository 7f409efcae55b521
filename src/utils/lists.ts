/** The whole numbers from the first up to, but not including, the end. */
export const range = (first: number, end: number) =>
  Array.from({ length: end - first }, (_, index) => first + index);
