import { createFamily } from '#/store/createFamily';
import { ENDPOINTS } from '#/store/endpoints';
import { createSchema } from '#/store/schema';
import { ThunkApi } from '#/store/ThunkApi';
import type { Cycle } from './types';

const schema = createSchema<Cycle>('periodTrackers');

/** Reads the cycles into a table of their own; the screens use `fetchCycleHistorys`. @public */
export const fetchCycleHistory = new ThunkApi('periodTracker', schema).fetch<{
  source: 'CYCLE_HISTORY';
}>(ENDPOINTS.CYCLE_HISTORYS);

const periodTrackers = createFamily({
  key: 'periodTrackers',
  schema,
  sources: ['CYCLE_HISTORY'],
  storedFrom: [fetchCycleHistory],
});

/** The cycles that `fetchCycleHistory` has read. @public */
export const getCycleHistory = periodTrackers.lists.CYCLE_HISTORY;
