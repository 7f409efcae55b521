import { useEffect, useRef } from 'react';
import { useAppForeground } from '#/hooks/useAppForeground';
import { useAppDispatch, useAppSelector } from '#/store';
import { chooseDay, getDateLogAt } from '#/store/entities/activityLogs/activityLogs';
import { removeStatusByDate } from '#/store/entities/protectionStatuses/protectionStatuses';
import { readWeek } from '#/store/tracking/journeyReads';
import { readActionPlans, readStatus, readStatusOfDay } from '#/store/tracking/refreshTracker';
import { today } from '#/utils/dates';

/** Loads Today's data on mount, when the selected day changes and on return to the foreground. */
export function useTodayRequests() {
  const dispatch = useAppDispatch();
  const dateLogAt = useAppSelector(getDateLogAt);
  const lastSeen = useRef(today());

  useEffect(() => {
    dispatch(removeStatusByDate());
    dispatch(readStatus);
  }, [dispatch]);
  useEffect(() => {
    if (dateLogAt) dispatch(readStatusOfDay);
  }, [dispatch, dateLogAt]);
  useEffect(() => {
    dispatch(readWeek);
    dispatch(readActionPlans);
  }, [dispatch]);

  useAppForeground(() => {
    dispatch(readStatus);
    if (lastSeen.current === today()) return;
    // The date changed while the app was in the background.
    lastSeen.current = today();
    dispatch(chooseDay(today()));
    dispatch(readWeek);
  });
}
