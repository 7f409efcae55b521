import type { UserAnswer } from '#/store/entities/users/types';
import type { Account } from '../accounts/tables';
import type { Context } from '../db/store';
import { midnight } from '../time/days';
import { instantOf, localDayOf } from '../time/zones';
import { coursesOf } from './courses';
import { loadRecords } from './records';
import { isMethodKey, methodRecordOf } from './rules/methods';

type LocalCall = Context & { account: Account; zone: string };

/** Her usual time as an instant of today: since she chose it, the clocks may have changed where she is now. */
export async function usualTimeToday({ db, account, zone, now }: LocalCall) {
  if (!account.answers?.dailyAt) return undefined;
  const course = coursesOf(await loadRecords(db, account), zone, now).at(-1);
  const { usualTime } = course?.settings.at(-1) ?? {};
  if (usualTime === undefined) return undefined;
  return instantOf(midnight(localDayOf(now, zone)) + usualTime, zone).toISOString();
}

/** The set-up answers as the user record carries them; undefined until the set-up is done. */
export async function userAnswerOf(call: LocalCall): Promise<UserAnswer | undefined> {
  const { answers } = call.account;
  if (!answers) return undefined;
  const key = answers.contraceptiveMethodKey;
  const tracksPeriods = key === 'PERIOD_TRACKER' || answers.hasPeriodTracker === true;
  const dailyAt = await usualTimeToday(call);
  return {
    data: { ...answers, ...(dailyAt && { dailyAt }) },
    ...(isMethodKey(key) && { contraceptiveMethod: methodRecordOf(key, tracksPeriods) }),
  };
}
