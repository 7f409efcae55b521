import type { IconName } from '#/constants/IconName';
import type { RecordId } from '#/records/RecordId';
import type { SymptomLog } from '#/records/symptomLogs';
import { createFamily } from '#/store/createFamily';
import { ENDPOINTS } from '#/store/endpoints';
import { createSchema } from '#/store/schema';
import { type PageArgs, ThunkApi } from '#/store/ThunkApi';
import { formatShortDateTime } from '#/utils/dates';

/** With the fields that the lists read from every kind of log. */
type ListedLog = SymptomLog & { label: string; icon: IconName };

const schema = createSchema<ListedLog>('userSymptomLogs', {
  getAccessors: ({ symptom, activityAt }) => ({
    label: symptom?.name,
    icon: symptom?.icon,
    $activityAtText: formatShortDateTime(activityAt),
  }),
});
export const symptomLogApi = new ThunkApi('userSymptomLog', schema);

type Search = PageArgs & {
  source: 'HISTORY_PAGE';
  q?: string;
  startActivityAt?: string;
  endActivityAt?: string;
};

export const fetchUserSymptomLogs = symptomLogApi.fetch<Search>(ENDPOINTS.USER_SYMPTOM_LOGS);
export const deleteUserSymptomLog = symptomLogApi.delete<{ id: RecordId }>(
  `${ENDPOINTS.USER_SYMPTOM_LOGS}/:id`,
  'userSymptomLog',
);

const symptomLogs = createFamily({
  key: 'userSymptomLogs',
  schema,
  sources: ['HISTORY_PAGE'],
  storedFrom: [fetchUserSymptomLogs],
  removedBy: [deleteUserSymptomLog],
});

export const { HISTORY_PAGE: getUserSymptomLogs } = symptomLogs.lists;
