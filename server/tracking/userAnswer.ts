import type { UserAnswer } from '#/store/entities/users/types';
import type { Account } from '../accounts/tables';
import { isMethodKey, methodRecordOf } from './rules/methods';

/** The set-up answers as the user record carries them; undefined until the set-up is done. */
export function userAnswerOf({ answers }: Account): UserAnswer | undefined {
  if (!answers) return undefined;
  const key = answers.contraceptiveMethodKey;
  const tracksPeriods = key === 'PERIOD_TRACKER' || answers.hasPeriodTracker === true;
  return {
    data: answers,
    ...(isMethodKey(key) && { contraceptiveMethod: methodRecordOf(key, tracksPeriods) }),
  };
}
