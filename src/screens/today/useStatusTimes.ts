import { useEffect, useEffectEvent, useState } from 'react';
import { useAppForeground } from '#/hooks/useAppForeground';
import { useNow } from '#/hooks/useNow';
import { useAppSelector } from '#/store';
import { getCurrentUser } from '#/store/entities/users/auth';
import { addDays, formatDate, formatISOString, setTimeOnDay } from '#/utils/dates';

/** The server's clock may be a little behind. */
const MARGIN_MS = 3_000;

/** Deadlines and the end of condoms can come at any time. */
const LONGEST_WAIT_MS = 15 * 60_000;

/** The next time at which the status may change by itself. */
function nextChange(after: number, usualTime: string | undefined) {
  const day = formatDate(new Date(after));
  const usual = usualTime ? Date.parse(setTimeOnDay(day, usualTime)) : 0;
  const midnight = Date.parse(formatISOString(addDays(day, 1)));
  return Math.min(usual > after ? usual : midnight, after + LONGEST_WAIT_MS);
}

/** Calls back when time may have changed the status, also on return to the foreground. */
export function useStatusTimes(onTime: () => void) {
  const usualTime = useAppSelector(getCurrentUser).userAnswer?.data?.dailyAt;
  const [checkedAt, setCheckedAt] = useState(() => Date.now());
  const check = () => {
    onTime();
    setCheckedAt(Date.now());
  };
  const handleTime = useEffectEvent(check);
  const isDue = useNow(() => {
    const now = Date.now();
    // A clock that was fast has been put right.
    return now < checkedAt || now >= nextChange(checkedAt, usualTime) + MARGIN_MS;
  });

  useAppForeground(check);
  useEffect(() => {
    if (isDue) handleTime();
  }, [isDue]);
}
