import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { useAppDispatch } from '#/store';
import { setDateLogAt } from '#/store/entities/activityLogs/activityLogs';
import { formatIOString, today } from '#/utils/dates';

/** The way to the next screen is over by then. */
const AFTER_TRANSITION = 400;

/** Who leaves the screen finds today chosen when she comes back. */
export function useResetDateToToday() {
  const dispatch = useAppDispatch();

  useFocusEffect(
    // React Navigation runs the effect again for each new function.
    useCallback(
      () => () => {
        setTimeout(() => dispatch(setDateLogAt(formatIOString(today()))), AFTER_TRANSITION);
      },
      [dispatch],
    ),
  );
}
