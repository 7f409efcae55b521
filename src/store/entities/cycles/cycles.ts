import type { Cycle } from '#/records/cycles';
import type { RecordId } from '#/records/RecordId';
import { createFamily } from '#/store/createFamily';
import { ENDPOINTS } from '#/store/endpoints';
import { createSchema } from '#/store/schema';
import { addIdsToSources, mergeAndComplete } from '#/store/sources';
import { type PageArgs, ThunkApi } from '#/store/ThunkApi';

const SOURCES = ['HISTORY_PAGE', 'JOURNEY_PAGE'] as const;

const schema = createSchema<Cycle>('cycleHistorys');
export const cycleApi = new ThunkApi('cycleHistory', schema);

type Search = PageArgs & {
  source: (typeof SOURCES)[number];
  limit?: number;
  sortBy?: 'asc';
  includeCurrentPeriod?: boolean;
};

export const fetchCycleHistorys = cycleApi.fetch<Search>(ENDPOINTS.CYCLE_HISTORYS);
/** Adds a cycle. No screen sends it: the server derives cycles from the period logs. */
export const addCycleHistory = cycleApi.post<{ data: Partial<Cycle> }>(ENDPOINTS.CYCLE_HISTORYS);
export const updateCycleHistory = cycleApi.put<{
  periodStartId: RecordId;
  data: { startDate: string; duration: number };
}>(`${ENDPOINTS.CYCLES}/:periodStartId`);
export const deleteCycleHistory = cycleApi.delete<{ periodStartId: RecordId; id: RecordId }>(
  `${ENDPOINTS.CYCLES}/:periodStartId`,
  'cycleHistory',
);

const cycles = createFamily({
  key: 'cycleHistorys',
  schema,
  sources: SOURCES,
  storedFrom: [fetchCycleHistorys, addCycleHistory, updateCycleHistory],
  removedBy: [deleteCycleHistory],
  merge: mergeAndComplete(({ cycleLength = 0 }) => ({ cycleLength })),
  extraReducers(builder) {
    builder.addCase(addCycleHistory.fulfilled, (state, { payload }) => {
      addIdsToSources(state, payload.normalized.result, 'HISTORY_PAGE');
    });
  },
});

export const selectCycleHistoryById = cycles.selectById;
export const { HISTORY_PAGE: getCycleHistorys, JOURNEY_PAGE: getJourneyCycleHistorys } =
  cycles.lists;
