import type { CheckIn, CheckInAnswer } from '#/records/checkIn';
import { ENDPOINTS } from '#/store/endpoints';
import { endBCQuestionnaire } from '#/store/entities/users/auth';
import { requestOK } from '#/store/results';
import { type AppThunk, ThunkApi } from '#/store/ThunkApi';
import { refreshAfterChange } from '#/store/tracking/refreshTracker';

type OfMethod = { contraceptiveMethodKey?: string };

const api = new ThunkApi('onboardingBCQuestionnaire');
const raw = { withoutNormalize: true } as const;

export const checkUserBCQuestionnaire = api.post<{ data: OfMethod }, CheckIn>(
  ENDPOINTS.BC_QUESTIONNAIRES,
  'check',
  raw,
);

const saveUserBCQuestionnaire = api.post<
  { data: OfMethod & Pick<CheckIn, 'askedAt'> & { selectedOptions: CheckInAnswer } },
  object
>(`${ENDPOINTS.BC_QUESTIONNAIRES}/answer`, 'save', raw);

/** Saves the answer and refreshes the status. Resolves to whether it was saved. */
export const submitCheckIn =
  (
    contraceptiveMethodKey: string | undefined,
    selectedOptions: CheckInAnswer,
    askedAt: string | undefined,
  ): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const data = { contraceptiveMethodKey, selectedOptions, askedAt };
    const saved = await dispatch(saveUserBCQuestionnaire({ data }));
    if (!requestOK(saved, saveUserBCQuestionnaire)) return false;
    dispatch(endBCQuestionnaire());
    await dispatch(refreshAfterChange());
    return true;
  };
