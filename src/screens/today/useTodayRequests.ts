import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { useAppForeground } from '#/hooks/useAppForeground';
import { network } from '#/platform/network';
import { useAppDispatch, useAppSelector } from '#/store';
import { inBackground } from '#/store/background';
import { chooseDay, getChosenDay } from '#/store/entities/activityLogs/activityLogs';
import { removeStatusByDate } from '#/store/entities/protectionStatuses/protectionStatuses';
import { getCurrentUser } from '#/store/entities/users/auth';
import { fetchCurrentUserInfo } from '#/store/entities/users/users';
import type { AppThunk } from '#/store/ThunkApi';
import {
  loadActionPlans,
  loadStatus,
  loadStatusOfDay,
  loadWeek,
} from '#/store/tracking/trackerRequests';
import { getIsLogOpen } from '#/store/ui';
import { formatDate, isToday, setTimeOnDay, today } from '#/utils/dates';
import { useStatusTimes } from './useStatusTimes';

const loadWhatFailed: AppThunk = (dispatch, getState) => {
  for (const load of [loadStatus, loadStatusOfDay, loadWeek, loadActionPlans]) {
    if (getState().ui.requests[load.typePrefix]?.error) dispatch(load());
  }
};

/** Today returns to the current day at midnight and at her usual time. This is the latest of these. */
function latestReturn(usualTime = '') {
  const usual = usualTime && setTimeOnDay(today(), usualTime);
  return usual && Date.parse(usual) <= Date.now() ? usual : today();
}

/**
 * Loads Today's data on mount, when the selected day changes, and when time may have changed it, and
 * what has failed again when the connection returns.
 */
export function useTodayRequests() {
  const dispatch = useAppDispatch();
  const chosenDay = useAppSelector(getChosenDay);
  const isLogOpen = useAppSelector(getIsLogOpen);
  const isFocused = useIsFocused();
  const usualTime = useAppSelector(getCurrentUser).userAnswer?.data?.dailyAt;
  const returnedAt = useRef(latestReturn(usualTime));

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

  function update() {
    const isReturnDue = returnedAt.current !== latestReturn(usualTime);
    // An open log sheet keeps its day, and with it what she has entered.
    if (isReturnDue && isLogOpen) return;
    dispatch(loadStatus());
    if (!isReturnDue) return dispatch(loadWhatFailed);
    // Yesterday's pill must not pass for tonight's. Journey may be in front, with another day.
    if (isFocused || chosenDay === formatDate(returnedAt.current)) dispatch(chooseDay(today()));
    returnedAt.current = latestReturn(usualTime);
    dispatch(loadWeek());
    dispatch(loadActionPlans());
  }
  useStatusTimes(() => inBackground(update));
  // She may have changed her method on another device.
  useAppForeground(() => inBackground(() => dispatch(fetchCurrentUserInfo({ data: {} }))));
  const handleClosedLog = useEffectEvent(() => {
    if (returnedAt.current !== latestReturn(usualTime)) inBackground(update);
  });
  useEffect(() => {
    if (!isLogOpen) handleClosedLog();
  }, [isLogOpen]);
}
