import { ensureSafeChaining, findValuePath, getObjNthItem, mapToRowsOfColumns } from './unused';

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

test.each([
  [{ A: { B: 'default' } }, ['B', 'A']],
  [{ A: { B: 'default' }, C: 'default' }, ['C']],
  [{ A: { B: 'default' }, C: ['default'] }, ['B', 'A', '0', 'C']],
  [{ A: { B: 'other' } }, []],
])('the path in %j is %j', (tree, path) => expect(findValuePath(tree)).toEqual(path));

test.each([
  [{}, { a: { b: 0 } }],
  [{ a: { c: 1 } }, { a: { b: 0, c: 1 } }],
  [{ a: { b: 5 } }, { a: { b: 5 } }],
])('ensuring a.b turns %j into %j', (record, expected) => {
  ensureSafeChaining(record, ['a', 'b'], 0);
  expect(record).toEqual(expected);
});

test('the first item of a table has the smallest id', () => {
  expect(getObjNthItem({ 12: 'late', 3: 'early' }, 1)).toBe('early');
  expect(getObjNthItem(undefined, 1)).toBeUndefined();
});
