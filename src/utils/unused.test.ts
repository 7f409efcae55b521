import { mapToRowsOfColumns } from './unused';

test.each([
  [
    [1, 2, 3],
    [
      [1, 2],
      [3, undefined],
    ],
  ],
  [[1, 2], [[1, 2]]],
  [undefined, []],
])('%j in two columns', (items, rows) => expect(mapToRowsOfColumns(items, 2)).toStrictEqual(rows));
