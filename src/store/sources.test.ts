import { createSchema } from './schema';
import {
  emptySources,
  fetchSuccess,
  type Table,
  upsertMany,
  upsertManyMutably,
  upsertOneMutably,
} from './sources';

const stored = { title: 'Pill', author: { name: 'Ann' }, likes: 3 };
const author = { name: 'Mei' };

test.each([
  ['upsertMany overlooks a change within a nested record', upsertMany, 'Pill', stored],
  [
    'upsertMany takes it along with another',
    upsertMany,
    'Ring',
    { title: 'Ring', author, likes: 3 },
  ],
  ['upsertManyMutably takes it', upsertManyMutably, 'Pill', { ...stored, author }],
  ['upsertOneMutably takes it', upsertOneMutably, 'Pill', { ...stored, author }],
])('%s', (_, merge, title, expected) => {
  const table: Table<Partial<typeof stored>> = { 1: stored };
  merge(table, { 1: { title, author } });
  expect(table[1]).toEqual(expected);
});

test('a comparer overrides the order of the response', () => {
  const state = { sources: emptySources(['ALL']) };
  const normalized = createSchema<{ id: number }>('logs').normalize([
    { id: 1 },
    { id: 3 },
    { id: 2 },
  ]);
  const payload = { normalized, source: 'ALL', paginator: undefined, isLoadMore: false };
  fetchSuccess(state, payload, { entityName: 'logs', sortComparer: (a, b) => b.id - a.id });
  expect(state.sources.ALL?.allIds).toEqual([3, 2, 1]);
});
