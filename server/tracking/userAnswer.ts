import type { UserAnswer } from '#/store/entities/users/types';
import { isMethodKey, methodRecordOf } from './rules/methods';
import type { Tracking } from './tracking';

/** The set-up answers as the user record carries them; undefined until the set-up is done. */
export function userAnswerOf({ records, dailyAt }: Tracking): UserAnswer | undefined {
  const { answers } = records;
  if (!answers) return undefined;
  const key = answers.contraceptiveMethodKey;
  const tracksPeriods = key === 'PERIOD_TRACKER' || answers.hasPeriodTracker === true;
  return {
    data: { ...answers, ...(dailyAt && { dailyAt }) },
    ...(isMethodKey(key) && { contraceptiveMethod: methodRecordOf(key, tracksPeriods) }),
  };
}
