import type { UserAnswer } from '#/records/users';
import { isMethodKey, methodRecordOf } from './rules/methods';
import { PLACED } from './rules/placements';
import type { Tracking } from './tracking';

/** The set-up answers as the user record carries them; undefined until the set-up is done. */
export function userAnswerOf({ records, dailyAt }: Tracking): UserAnswer | undefined {
  const { answers } = records;
  if (!answers) return undefined;
  const key = answers.contraceptiveMethodKey;
  const tracksPeriods = key === 'PERIOD_TRACKER' || answers.hasPeriodTracker === true;
  const { savedAt = '' } = records.uses.at(-1) ?? {};
  // An implant or IUD that she has logged since may last longer or shorter than the one before it.
  const replacements = records.logs
    .filter((log) => log.contraceptiveMethodKey === key && PLACED.includes(log.value))
    .filter((log) => log.activityAt > savedAt && log.duration > 0)
    .sort((a, b) => a.activityAt.localeCompare(b.activityAt));
  const { duration = answers.duration } = replacements.at(-1) ?? {};
  return {
    data: { ...answers, duration, ...(dailyAt && { dailyAt }) },
    ...(isMethodKey(key) && { contraceptiveMethod: methodRecordOf(key, tracksPeriods) }),
  };
}
