import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { useAppSelector } from '#/store';
import { getIsLogOpen } from '#/store/ui';
import { today } from '#/utils/dates';
import { useNow } from './useNow';
import { useReturn } from './useReturn';

/**
 * Today's date, while she is on the page. An open log sheet keeps its day, and with it what she has
 * entered. While `isInUse`, a new day waits for her return: it resets what she has chosen on the page.
 */
export function useToday(isInUse = (_day: string) => false) {
  const isFocused = useIsFocused();
  const isLogOpen = useAppSelector(getIsLogOpen);
  const now = useNow(today);
  const [day, setDay] = useState(now);
  if (day !== now && isFocused && !isLogOpen && !isInUse(day)) setDay(now);
  useReturn(() => {
    if (!isLogOpen) setDay(today());
  });
  return day;
}
