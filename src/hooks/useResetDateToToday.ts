import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { useAppDispatch } from '#/store';
import { setDateLogAt } from '#/store/entities/activityLogs/activityLogs';
import { formatIOString, today } from '#/utils/dates';

/** Long enough for the screen transition to finish. */
const AFTER_TRANSITION = 400;

/** Resets the selected day to today when the screen loses focus. */
export function useResetDateToToday() {
  const dispatch = useAppDispatch();

  useFocusEffect(
    // useFocusEffect needs a stable callback.
    useCallback(
      () => () => {
        setTimeout(() => dispatch(setDateLogAt(formatIOString(today()))), AFTER_TRANSITION);
      },
      [dispatch],
    ),
  );
}
