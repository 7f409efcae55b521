import { SHOW_PERIOD_KEY } from '#/constants/storageKeys';
import { savedValues } from '#/platform/savedValues';
import { attempt } from '#/store/attempt';
import { setIsShowPeriodJourney } from '#/store/entities/journeys/journeys';
import type { AppDispatch } from '#/store/ThunkApi';

/** Switches the period view on or off and persists the choice. */
export const showPeriodView = (value: boolean) => (dispatch: AppDispatch) => {
  dispatch(setIsShowPeriodJourney({ value }));
  attempt('keeping the view', () => savedValues.set(SHOW_PERIOD_KEY, value));
};
