/** Rows of that many items each; the last one is filled up with nothing. */
export function mapToRowsOfColumns<Item>(items: readonly Item[] = [], columns: number) {
  const rows = Math.ceil(items.length / columns);
  return Array.from({ length: rows }, (_, row) =>
    Array.from({ length: columns }, (__, column) => items[row * columns + column]),
  );
}

/** The whole numbers from the first up to, but not including, the end. */
export const range = (first: number, end: number) =>
  Array.from({ length: end - first }, (_, index) => first + index);
