import { type Day, type Hours, toDay } from '../../time/days';
import { emergencyPillsOf } from './emergency';
import { METHODS, type MethodKey } from './methods';
import { earlierOf } from './starts';
import { applyCorrections, type Earlier, type MethodLog, type Settings, type Usage } from './usage';

/** Test scenarios start on this Monday, with a usual time of 8:00 AM. */
export const MONDAY: Day = toDay('2026-03-02') ?? 0;
const EIGHT: Hours = 8;

/** The time on a scenario's day, counted from 0. */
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
  clockShift: 0,
  ...more,
});

const WEEKDAYS = ['Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat', 'Sun'];

/** "Wed 20:30" in the scenario's first week. A log with a day alone has no time. */
export function timeOf(text: string): Hours {
  const [weekday = '', time = '0:00'] = text.split(' ');
  const [hour = 0, minute = 0] = time.split(':').map(Number);
  return at(WEEKDAYS.indexOf(weekday), hour + minute / 60);
}

/** The same log at each of these times: "Mon 8:00, Wed". */
export const loggedAt = (times: string, value: MethodLog['value']) =>
  times ? times.split(', ').map((time) => logged(timeOf(time), value)) : [];

type Scenario = Partial<Settings> &
  Partial<Pick<Usage, 'logs' | 'periodStarts' | 'unprotectedSex' | 'isAnswered'>> & {
    emergencyPills?: Hours[];
    isUlipristal?: boolean;
    earlier?: Partial<Earlier>;
    /** Settings that were saved later. */
    later?: Partial<Settings>;
  };

/** A change from condoms on day 15 of a tracked cycle. */
export const MID_CYCLE = { earlier: { isKnown: true }, periodStarts: [MONDAY - 14] };

/** The usage of a method, with default settings unless they are given. */
export function usageOf(
  method: MethodKey,
  {
    logs = [],
    periodStarts = [],
    emergencyPills,
    isUlipristal,
    unprotectedSex,
    earlier,
    isAnswered,
    later,
    ...settings
  }: Scenario = {},
): Usage {
  const { pattern = { active: 1, off: 0 } } = METHODS[method];
  const first = {
    at: at(0, 0),
    pattern,
    usualTime: EIGHT,
    months: 36,
    isHormonal: true,
    clockShift: 0,
    ...settings,
  };
  const timesOf = (code: MethodLog['value']) =>
    logs.filter(({ value }) => value === code).map((log) => log.at);
  return {
    method,
    settings: applyCorrections(later ? [first, { ...first, ...later }] : [first]),
    logs: logs.toSorted((a, b) => a.at - b.at),
    periodStarts: [...periodStarts],
    earlier: { ...earlierOf([]), ...earlier },
    isAnswered,
    emergencyPills: emergencyPillsOf(
      (emergencyPills ?? timesOf('ACTIVITY_LOG_PLAN_B')).map((taken) => ({
        at: taken,
        isUlipristal,
      })),
      timesOf('ACTIVITY_LOG_VOMITED'),
    ),
    unprotectedSex: unprotectedSex ?? timesOf('ACTIVITY_LOG_UNPROTECTED_SEX'),
  };
}
