import { createSelector } from '@reduxjs/toolkit';
import type { RecordId } from '#/records/RecordId';
import type { Normalized } from './schema';

/** `nextPage` and `previousPage` are 0 when there is none. */
export type Paginator = {
  page: number;
  currentPage: number;
  itemFrom: number;
  itemTo: number;
  limit: number;
  nextPage: number;
  previousPage: number;
  totalItems: number;
  totalPages: number;
};

/** The payload of a successful normalised request. */
export type FulfilledPayload<T> = {
  normalized: Normalized<T>;
  source: string | readonly string[] | undefined;
  paginator: Paginator | undefined;
  isLoadMore: boolean | undefined;
  apiResponseData?: T | T[];
};

const DEFAULT_PAGINATOR: Paginator = {
  page: 1,
  currentPage: 1,
  itemFrom: 0,
  itemTo: 0,
  limit: 30,
  nextPage: 0,
  previousPage: 0,
  totalItems: 0,
  totalPages: 0,
};

/** One list of a family: its ids in order, and the paginator. */
export type Source = {
  allIds: RecordId[];
  paginator?: Paginator;
  /** Seconds since the epoch. */
  lastRequestAt?: number;
  /** The raw response data, with `includeApiResponseData`. */
  apiResponseData?: unknown;
};

export type SourceLists = { sources: Record<string, Source> };

/** A list as a screen reads it. */
export type SourceView<T> = Omit<Source, 'allIds'> & { data: T[] };

const EMPTY_SOURCE: Source = { allIds: [], paginator: DEFAULT_PAGINATOR };

export const emptySources = (names: readonly string[]): Record<string, Source> =>
  Object.fromEntries(names.map((name) => [name, EMPTY_SOURCE]));

/** Wraps a single value in an array. */
export function toList<T>(value: T | readonly T[] | undefined): readonly T[] {
  if (value === undefined) return [];
  return Array.isArray(value) ? value : [value as T];
}

/**
 * Page 1, when it is loaded again, replaces the rows that it covers, so that deleted ones go. Those
 * of later pages stay, and a later page follows them.
 */
function mergePage(listed: readonly RecordId[], ids: readonly RecordId[], paginator?: Paginator) {
  if (paginator?.page !== 1) return [...new Set([...listed, ...ids])];
  const end = listed.findLastIndex((id) => ids.includes(id)) + 1;
  const hasLaterPages = end > 0 && paginator.totalItems > ids.length;
  return [...new Set([...ids, ...(hasLaterPages ? listed.slice(end) : [])])];
}

/** `nextPage` becomes the page with the row after those listed, which deletions move forward. */
const continueAfter = (count: number, paginator: Paginator): Paginator => ({
  ...paginator,
  nextPage: count < paginator.totalItems ? Math.floor(count / paginator.limit) + 1 : 0,
});

/** Stores a response's ids in its lists: a refresh replaces them, "load more" adds to them. */
export function fetchSuccess<T>(
  state: SourceLists,
  payload: FulfilledPayload<T>,
  order?: { entityName: string; sortComparer: (a: T, b: T) => number },
) {
  const { source, normalized, paginator, isLoadMore, ...rest } = payload;
  if (source === undefined) return;
  const ids = [...toList(normalized.result)];
  const table = order && normalized.entities[order.entityName];
  if (table)
    ids.sort((a, b) => (table[a] && table[b] ? order.sortComparer(table[a], table[b]) : 0));
  for (const name of toList(source)) {
    const before = isLoadMore ? state.sources[name] : undefined;
    const allIds = mergePage(before?.allIds ?? [], ids, paginator);
    const isRepeated = paginator && before?.paginator && paginator.page <= before.paginator.page;
    state.sources[name] = {
      ...state.sources[name],
      paginator: isRepeated ? continueAfter(allIds.length, paginator) : paginator,
      allIds,
      lastRequestAt: Date.now() / 1000,
      ...rest,
    };
  }
}

/** Removes an id from every list. */
export function deleteSuccess(state: SourceLists, id: RecordId) {
  removeIdsFromSources(state, id, Object.keys(state.sources));
}

function changeIds(
  state: SourceLists,
  names: string | readonly string[],
  change: (ids: RecordId[]) => RecordId[],
) {
  for (const name of toList(names)) {
    const source = state.sources[name] ?? EMPTY_SOURCE;
    const allIds = change(source.allIds);
    const removed = source.allIds.length - allIds.length;
    const { paginator } = source;
    state.sources[name] = { ...source, allIds };
    if (removed > 0 && paginator?.nextPage) {
      const totalItems = paginator.totalItems - removed;
      state.sources[name].paginator = continueAfter(allIds.length, { ...paginator, totalItems });
    }
  }
}

/** Prepends or appends ids; an id that is already listed keeps its place. */
export function addIdsToSources(
  state: SourceLists,
  ids: RecordId | readonly RecordId[],
  names: string | readonly string[],
  append = false,
) {
  changeIds(state, names, (listed) => {
    const added = toList(ids).filter((id) => !listed.includes(id));
    return append ? [...listed, ...added] : [...added.reverse(), ...listed];
  });
}

/** Removes ids from the given lists only. */
export function removeIdsFromSources(
  state: SourceLists,
  ids: RecordId | readonly RecordId[],
  names: string | readonly string[],
) {
  changeIds(state, names, (listed) => listed.filter((id) => !toList(ids).includes(id)));
}

/** A family's records by id. */
export type Table<T> = Record<RecordId, T>;
type Merge = <T extends object>(table: Table<T>, records: Table<T> | undefined) => void;

const isNested = (value: unknown) =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

const isChanged = <T extends object>(record: T, stored: T | undefined) =>
  !stored ||
  Object.entries(record).some(
    ([field, value]) => !isNested(value) && stored[field as keyof T] !== value,
  );

/** Merges every record, changed or not. */
export const upsertManyMutably: Merge = (table, records = {}) => {
  for (const [id, record] of Object.entries(records)) table[id] = { ...table[id], ...record };
};

/** Completes each record once it is merged, as an edit's response may leave out what is stored. */
export const mergeAndComplete =
  <T extends object>(complete: (record: T) => Partial<T>) =>
  (table: Table<T>, records: Table<T> = {}) => {
    for (const [id, record] of Object.entries(records)) {
      const merged = { ...table[id], ...record };
      table[id] = { ...merged, ...complete(merged) };
    }
  };

/** Merges the first record alone, changed or not. */
export const upsertOneMutably: Merge = (table, records = {}) => {
  upsertManyMutably(table, Object.fromEntries(Object.entries(records).slice(0, 1)));
};

/** Merges records, but leaves a stored one alone when nothing changed outside its nested records. */
export const upsertMany: Merge = (table, records = {}) => {
  const changed = Object.entries(records).filter(([id, record]) => isChanged(record, table[id]));
  upsertManyMutably(table, Object.fromEntries(changed));
};

/** Creates a memoised selector for a list and its records. */
export function createSourceSelector<T, State>(
  selectFamily: (state: State) => { entities: Table<T> } & SourceLists,
  name: string,
) {
  return createSelector(
    [
      (state: State) => selectFamily(state).entities,
      (state: State) => selectFamily(state).sources[name] ?? EMPTY_SOURCE,
    ],
    (entities, { allIds, ...rest }): SourceView<T> => ({
      ...rest,
      data: allIds.flatMap((id) => entities[id] ?? []),
    }),
  );
}

/** Some servers write an empty list as an empty record. */
export const listOf = <T>(answer: T[]) => (Array.isArray(answer) ? answer : []);
