import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { useAppForeground } from '#/hooks/useAppForeground';
import { network } from '#/platform/network';
import { useAppDispatch, useAppSelector } from '#/store';
import { inBackground } from '#/store/background';
import { chooseDay, getChosenDay } from '#/store/entities/activityLogs/activityLogs';
import { removeStatusByDate } from '#/store/entities/protectionStatuses/protectionStatuses';
import { fetchCurrentUserInfo } from '#/store/entities/users/users';
import type { AppThunk } from '#/store/ThunkApi';
import {
  loadActionPlans,
  loadStatus,
  loadStatusOfDay,
  loadWeek,
} from '#/store/tracking/trackerRequests';
import { getIsLogOpen } from '#/store/ui';
import { isToday, today } from '#/utils/dates';
import { useStatusTimes } from './useStatusTimes';

const loadWhatFailed: AppThunk = (dispatch, getState) => {
  for (const load of [loadStatus, loadStatusOfDay, loadWeek, loadActionPlans]) {
    if (getState().ui.requests[load.typePrefix]?.error) dispatch(load());
  }
};

/**
 * Loads Today's data on mount, when the selected day changes, and when time may have changed it, and
 * what has failed again when the connection returns.
 */
export function useTodayRequests() {
  const dispatch = useAppDispatch();
  const chosenDay = useAppSelector(getChosenDay);
  const isLogOpen = useAppSelector(getIsLogOpen);
  const isFocused = useIsFocused();
  const lastSeen = useRef(today());

  useEffect(() => {
    dispatch(removeStatusByDate());
    dispatch(loadStatus());
  }, [dispatch]);
  useEffect(() => {
    if (!chosenDay) return;
    const load = () => dispatch(loadStatusOfDay());
    // Today is also selected without a press, such as at midnight.
    if (isToday(chosenDay)) inBackground(load);
    else load();
  }, [dispatch, chosenDay]);
  useEffect(() => {
    dispatch(loadWeek());
    dispatch(loadActionPlans());
  }, [dispatch]);
  useEffect(
    () =>
      network.subscribe(({ isInternetReachable }) => {
        if (isInternetReachable) inBackground(() => dispatch(loadWhatFailed));
      }),
    [dispatch],
  );

  function update(hasTimeCome = false) {
    const isNewDay = lastSeen.current !== today();
    // An open log sheet keeps its day, and with it what she has entered.
    if (isNewDay && isLogOpen) return;
    dispatch(loadStatus());
    // The pill of a day that she has looked at before must not pass for the one that is due now.
    if (hasTimeCome && isFocused && !isLogOpen) dispatch(chooseDay(today()));
    if (!isNewDay) return dispatch(loadWhatFailed);
    // Journey may be in front, with another day.
    if (isFocused || chosenDay === lastSeen.current) dispatch(chooseDay(today()));
    lastSeen.current = today();
    dispatch(loadWeek());
    dispatch(loadActionPlans());
  }
  useStatusTimes((hasTimeCome) => inBackground(() => update(hasTimeCome)));
  // She may have changed her method on another device.
  useAppForeground(() => inBackground(() => dispatch(fetchCurrentUserInfo({ data: {} }))));
  const handleClosedLog = useEffectEvent(() => {
    if (lastSeen.current !== today()) inBackground(update);
  });
  useEffect(() => {
    if (!isLogOpen) handleClosedLog();
  }, [isLogOpen]);
}
