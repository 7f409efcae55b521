import { useState } from 'react';
import { today } from '#/utils/dates';
import { useReturn } from './useReturn';

/** Today's date, read again when she returns to the page: a tab stays mounted for days. */
export function useToday() {
  const [day, setDay] = useState(today);
  useReturn(() => setDay(today()));
  return day;
}
