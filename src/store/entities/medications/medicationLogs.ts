import type { NewMedicationLog } from '#/records/medications';
import type { RecordId } from '#/records/RecordId';
import { createFamily } from '#/store/createFamily';
import { ENDPOINTS } from '#/store/endpoints';
import { createSchema } from '#/store/schema';
import { addIdsToSources } from '#/store/sources';
import { type OfDraft, ThunkApi } from '#/store/ThunkApi';

const schema = createSchema<{ id: RecordId; activityAt: string }>('userMedicationLogs');
export const medicationLogApi = new ThunkApi('userMedicationLog', schema);

export const addUserMedicationLog = medicationLogApi.post<OfDraft & { data: NewMedicationLog }>(
  ENDPOINTS.USER_MEDICATION_LOGS,
);

const medicationLogs = createFamily({
  key: 'userMedicationLogs',
  schema,
  sources: ['DEFAULT'],
  storedFrom: [addUserMedicationLog],
  extraReducers(builder) {
    builder.addCase(addUserMedicationLog.fulfilled, (state, { payload }) => {
      addIdsToSources(state, payload.normalized.result, 'DEFAULT');
    });
  },
});

/** The medication logs added since the sign-in, newest first. No screen shows them yet. */
export const getUserMedicationLogs = medicationLogs.lists.DEFAULT;
