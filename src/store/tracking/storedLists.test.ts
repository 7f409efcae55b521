import { createStore } from '#/store';
import { addCycleHistory, getCycleHistorys } from '#/store/entities/cycles/cycles';
import { addUserMedicationLog } from '#/store/entities/medications/medicationLogs';
import {
  fetchCycleHistory,
  fetchTips,
  getCycleHistory,
  getTips,
  getUserMedicationLogs,
} from '#/store/entities/unused';
import { sendRequest } from '#/store/httpClient';
import type { SourceView } from '#/store/sources';
import type { RootState } from '#/store/state';
import type { AppThunk } from '#/store/ThunkApi';

jest.mock('#/store/httpClient');

const medication = { medicationIds: [1], customMedications: [] };

test.each<[string, AppThunk<unknown>, (state: RootState) => SourceView<{ id: unknown }>, number[]]>(
  [
    ['added cycles come first, once each', addCycleHistory({ data: {} }), getCycleHistorys, [2, 1]],
    [
      'so do medication logs',
      addUserMedicationLog({ data: medication }),
      getUserMedicationLogs,
      [2, 1],
    ],
    ['fetched tips replace the list', fetchTips({ source: 'TODAY_PAGE' }), getTips, [1]],
    ['so do tracked periods', fetchCycleHistory({ source: 'CYCLE_HISTORY' }), getCycleHistory, [1]],
  ],
)('%s', async (_, request, getList, expected) => {
  const { dispatch, getState } = createStore();
  for (const id of [1, 2, 1]) {
    jest.mocked(sendRequest).mockResolvedValueOnce({ data: { id } });
    await dispatch(request);
  }
  expect(getList(getState()).data.map(({ id }) => id)).toEqual(expected);
});
