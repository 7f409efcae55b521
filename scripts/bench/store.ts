import { configureStore, createAction } from '@reduxjs/toolkit';
import { createFamily } from '#/store/createFamily';
import { registeredSlices } from '#/store/registerSlice';
import { createSchema } from '#/store/schema';
import type { FulfilledPayload } from '#/store/sources';
import type { RootState } from '#/store/state';
import { median, print } from './tools/bench';

/** Measures the median time to merge a page of records into a large table. */
const KNOWN = 10_000;
const PAGE = 30;
const ROUNDS = 300;

type Log = { id: number; label: string; data: { name: string }[] };

const schema = createSchema<Log>('logs');
const fetched = createAction<FulfilledPayload<Log>>('log/fetchMany/fulfilled');
const logs = createFamily({
  key: 'logs',
  schema,
  sources: ['LIST'],
  storedFrom: [{ fulfilled: fetched }],
});
const store = configureStore({
  reducer: registeredSlices,
  middleware: (defaults) => defaults({ immutableCheck: false, serializableCheck: false }),
});

function file(first: number, length: number, label: string) {
  const records = Array.from({ length }, (_, index) => ({
    id: first + index,
    label,
    data: [{ name: label }],
  }));
  const normalized = schema.normalize(records);
  const start = performance.now();
  store.dispatch(fetched({ normalized, source: 'LIST', paginator: undefined, isLoadMore: false }));
  logs.lists.LIST(store.getState() as RootState);
  return performance.now() - start;
}

file(1, KNOWN, 'known');
/** Alternate between new and updated records. */
const times = Array.from({ length: ROUNDS }, (_, round) =>
  round % 2 === 0
    ? file(KNOWN + 1 + round * PAGE, PAGE, 'new')
    : file(round * PAGE, PAGE, `changed ${round}`),
);
print(`Merging ${PAGE} records into ${KNOWN}`, median(times), 'ms', 2);
