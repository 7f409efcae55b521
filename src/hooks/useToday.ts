import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { useAppSelector } from '#/store';
import { getIsLogOpen } from '#/store/ui';
import { today } from '#/utils/dates';
import { useNow } from './useNow';

/** Today's date, while she is on the page. An open log sheet keeps its day, and with it what she has entered. */
export function useToday() {
  const isFocused = useIsFocused();
  const isLogOpen = useAppSelector(getIsLogOpen);
  const now = useNow(today);
  const [day, setDay] = useState(now);
  if (day !== now && isFocused && !isLogOpen) setDay(now);
  return day;
}
