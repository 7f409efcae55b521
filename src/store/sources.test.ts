import { createSchema } from './schema';
import {
  deleteSuccess,
  emptySources,
  fetchSuccess,
  type Paginator,
  type SourceLists,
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

const idsFrom = (first: number, last: number) =>
  Array.from({ length: last - first + 1 }, (_, index) => first + index);

const respond = (ids: number[], page: number, totalItems: number, isLoadMore = true) => ({
  normalized: { result: ids, entities: {} },
  source: 'ALL',
  paginator: { page, totalItems, limit: 10, nextPage: page + 1 } as Paginator,
  isLoadMore,
});

test.each([
  ['new rows come first', [98, 99, ...idsFrom(1, 8)], 42, [98, 99, ...idsFrom(1, 20)], 3],
  ['deleted ones go', [1, 2, ...idsFrom(6, 13)], 37, [1, 2, ...idsFrom(6, 20)], 2],
  ['a list of new rows alone starts again', idsFrom(80, 89), 50, idsFrom(80, 89), 2],
  ['the last row goes, too, if nothing follows it', idsFrom(1, 9), 9, idsFrom(1, 9), 0],
  ['an emptied list is empty', [], 0, [], 0],
])('when page 1 is loaded again, %s', (_, page1, total, expected, nextPage) => {
  const state: SourceLists = { sources: {} };
  fetchSuccess(state, respond(idsFrom(1, 10), 1, 40, false));
  fetchSuccess(state, respond(idsFrom(11, 20), 2, 40));
  fetchSuccess(state, respond(page1, 1, total));
  expect(state.sources.ALL).toMatchObject({ allIds: expected, paginator: { nextPage } });
});

test('after a deletion the page is loaded that now holds the next row', () => {
  const state: SourceLists = { sources: {} };
  fetchSuccess(state, respond(idsFrom(1, 10), 1, 40, false));
  deleteSuccess(state, 3);
  expect(state.sources.ALL?.paginator?.nextPage).toBe(1);
  fetchSuccess(state, respond([1, 2, ...idsFrom(4, 11)], 1, 39));
  expect(state.sources.ALL?.allIds).toEqual([1, 2, ...idsFrom(4, 11)]);
  expect(state.sources.ALL?.paginator?.nextPage).toBe(2);
});
