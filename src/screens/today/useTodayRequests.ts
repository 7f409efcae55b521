import { useEffect, useRef } from 'react';
import { useAppForeground } from '#/hooks/useAppForeground';
import { useAppDispatch, useAppSelector } from '#/store';
import { chooseDay, getDateLogAt } from '#/store/entities/activityLogs/activityLogs';
import { removeStatusByDate } from '#/store/entities/protectionStatuses/protectionStatuses';
import {
  loadActionPlans,
  loadStatus,
  loadStatusOfDay,
  loadWeek,
} from '#/store/tracking/trackerRequests';
import { today } from '#/utils/dates';

/** Loads Today's data on mount, when the selected day changes and on return to the foreground. */
export function useTodayRequests() {
  const dispatch = useAppDispatch();
  const dateLogAt = useAppSelector(getDateLogAt);
  const lastSeen = useRef(today());

  useEffect(() => {
    dispatch(removeStatusByDate());
    dispatch(loadStatus());
  }, [dispatch]);
  useEffect(() => {
    if (dateLogAt) dispatch(loadStatusOfDay());
  }, [dispatch, dateLogAt]);
  useEffect(() => {
    dispatch(loadWeek());
    dispatch(loadActionPlans());
  }, [dispatch]);

  useAppForeground(() => {
    dispatch(loadStatus());
    if (lastSeen.current === today()) return;
    // The date changed while the app was in the background.
    lastSeen.current = today();
    dispatch(chooseDay(today()));
    dispatch(loadWeek());
  });
}
