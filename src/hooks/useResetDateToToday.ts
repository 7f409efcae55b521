import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { useAppDispatch } from '#/store';
import { getDateLogAt, setDateLogAt } from '#/store/entities/activityLogs/activityLogs';
import type { AppThunk } from '#/store/ThunkApi';
import { formatIOString, today } from '#/utils/dates';

/** Long enough for the screen transition to finish. */
const AFTER_TRANSITION = 400;

const resetAfterTransition: AppThunk = (dispatch, getState) => {
  const left = getDateLogAt(getState());
  setTimeout(() => {
    // A day that was picked on the next screen meanwhile stays selected.
    if (getDateLogAt(getState()) === left) dispatch(setDateLogAt(formatIOString(today())));
  }, AFTER_TRANSITION);
};

/** Resets the selected day to today when the screen loses focus. */
export function useResetDateToToday() {
  const dispatch = useAppDispatch();

  useFocusEffect(
    // useFocusEffect needs a stable callback.
    useCallback(() => () => dispatch(resetAfterTransition), [dispatch]),
  );
}
