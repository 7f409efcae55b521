import { configureStore, createAction } from '@reduxjs/toolkit';
import { createFamily } from '#/store/createFamily';
import { registeredSlices } from '#/store/registerSlice';
import { createSchema } from '#/store/schema';
import type { FulfilledPayload } from '#/store/sources';
import type { RootState } from '#/store/state';
import { median, print } from './tools/bench';

/** Measures how much longer merging a page of records into a large table takes than into a small one. */
const KNOWN = 10_000;
const PAGE = 30;
const ROUNDS = 60;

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

/** Alternates between new and updated records. */
const timeMerges = (known: number) =>
  median(
    Array.from({ length: ROUNDS }, (_, round) =>
      round % 2 === 0
        ? file(known + 1 + round * PAGE, PAGE, 'new')
        : file(1, PAGE, `changed ${round}`),
    ),
  );

timeMerges(0); // Warm-up
const few = timeMerges(0);
file(1, KNOWN, 'known');
const many = timeMerges(KNOWN);
print(`Merging ${PAGE} records into ${KNOWN}, against a small table`, many / few, 'x', 3);
