import { type Day, type Hours, toDay } from '../../time/days';
import { METHODS, type MethodKey } from './methods';
import type { MethodLog, Told, Usage } from './usage';

/** Stories in tests begin on this Monday; her usual time is 8:00 AM. */
export const MONDAY: Day = toDay('2026-03-02') ?? 0;
export const EIGHT: Hours = 8;

/** The moment at an hour of a story's day, counted from 0. */
export const at = (day: number, hour = EIGHT): Hours => (MONDAY + day) * 24 + hour;

export const logged = (
  moment: Hours,
  value: MethodLog['value'],
  more: Partial<MethodLog> = {},
) => ({
  at: moment,
  value,
  isNewPack: false,
  isFirstDayPeriod: false,
  months: 0,
  ...more,
});

type Story = Partial<Told> &
  Partial<Pick<Usage, 'logs' | 'periodStarts'>> & {
    /** What she told anew, and when. */
    later?: Partial<Told>;
  };

/** A woman and her method. Unless told otherwise she began long ago and does all as planned. */
export function usageOf(
  method: MethodKey,
  { logs = [], periodStarts = [], later, ...told }: Story = {},
): Usage {
  const { pattern = { active: 1, off: 0 } } = METHODS[method];
  const first = {
    at: at(0, 0),
    pattern,
    usualTime: EIGHT,
    months: 36,
    isHormonal: true,
    ...told,
  };
  return {
    method,
    told: later ? [first, { ...first, ...later }] : [first],
    logs: logs.toSorted((one, two) => one.at - two.at),
    periodStarts: [...periodStarts],
  };
}
