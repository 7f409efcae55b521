import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { useAppForeground } from '#/hooks/useAppForeground';
import { useAppDispatch, useAppSelector } from '#/store';
import { inBackground } from '#/store/background';
import { chooseDay, getChosenDay } from '#/store/entities/activityLogs/activityLogs';
import { removeStatusByDate } from '#/store/entities/protectionStatuses/protectionStatuses';
import { fetchCurrentUserInfo } from '#/store/entities/users/users';
import {
  loadActionPlans,
  loadStatus,
  loadStatusOfDay,
  loadWeek,
} from '#/store/tracking/trackerRequests';
import { getIsLogOpen } from '#/store/ui';
import { today } from '#/utils/dates';
import { useStatusTimes } from './useStatusTimes';

/** Loads Today's data on mount, when the selected day changes, and when time may have changed it. */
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
    if (chosenDay) dispatch(loadStatusOfDay());
  }, [dispatch, chosenDay]);
  useEffect(() => {
    dispatch(loadWeek());
    dispatch(loadActionPlans());
  }, [dispatch]);

  function update() {
    const isNewDay = lastSeen.current !== today();
    // An open log sheet keeps its day, and with it what she has entered.
    if (isNewDay && isLogOpen) return;
    dispatch(loadStatus());
    if (!isNewDay) return;
    // Journey may be in front, with another day.
    if (isFocused || chosenDay === lastSeen.current) dispatch(chooseDay(today()));
    lastSeen.current = today();
    dispatch(loadWeek());
    dispatch(loadActionPlans());
  }
  useStatusTimes(() => inBackground(update));
  // She may have changed her method on another device.
  useAppForeground(() => inBackground(() => dispatch(fetchCurrentUserInfo({ data: {} }))));
  const handleClosedLog = useEffectEvent(() => {
    if (lastSeen.current !== today()) inBackground(update);
  });
  useEffect(() => {
    if (!isLogOpen) handleClosedLog();
  }, [isLogOpen]);
}
