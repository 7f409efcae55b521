import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { afterPaint } from '#/platform/scheduling';
import { useAppDispatch } from '#/store';
import { getDateLogAt, setDateLogAt } from '#/store/entities/activityLogs/activityLogs';
import type { AppThunk } from '#/store/ThunkApi';
import { formatIOString, today } from '#/utils/dates';

/** The next screen comes first. */
const resetAfterPaint: AppThunk = (dispatch, getState) => {
  const left = getDateLogAt(getState());
  afterPaint(() => {
    // A day that was picked on the next screen meanwhile stays selected.
    if (getDateLogAt(getState()) === left) dispatch(setDateLogAt(formatIOString(today())));
  });
};

/** Resets the selected day to today when the screen loses focus. */
export function useResetDateToToday() {
  const dispatch = useAppDispatch();

  useFocusEffect(
    // useFocusEffect needs a stable callback.
    useCallback(() => () => dispatch(resetAfterPaint), [dispatch]),
  );
}
