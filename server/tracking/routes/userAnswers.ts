import { isDeepStrictEqual } from 'node:util';
import { and, eq, gt, gte, inArray } from 'drizzle-orm';
import { z } from 'zod';
import { PATCH_ANSWERS } from '#/constants/calendarPatterns';
import { isPill } from '#/constants/methods';
import { MAX_PERIOD_DAYS, PERIOD_CYCLE_RANGE } from '#/constants/trackers';
import type { PeriodAnswers, TrackingAnswers } from '#/records/users';
import { toUser, updateAccount, updateProfile } from '../../accounts/accounts';
import type { Api, Call, WriteCall } from '../../http/api';
import { invalid } from '../../http/errors';
import { dayOrInstant, instant, optional, text, toPastDay } from '../../http/schemas';
import { announceChange } from '../../notifications/settleReminders';
import { dayText, midnight, timeInWords, toDay } from '../../time/days';
import { clockTime, instantOf, localDayOf } from '../../time/zones';
import { loadRecords, nextPeriodId, saveAnswers } from '../records';
import { isMethodKey, METHODS, type MethodKey, methodRecordOf } from '../rules/methods';
import { activityLogs, checkIns, enteredPeriods } from '../tables';
import { loadTracking } from '../tracking';
import { userAnswerOf } from '../userAnswer';
import { MAX_MONTHS } from './activityLogs';
import { recordsOf } from './cycles';

const NO_METHOD = 'Choose what you want to track';
const BAD_PERIOD_START = 'Choose a day that has come for your last period';
const BAD_METHOD_START = 'Choose a start between the year 2000 and today';

/** An entered period that starts this close to another one replaces it. */
const SAME_PERIOD_DAYS = 9;

const methodKey = z.custom<MethodKey>(isMethodKey, NO_METHOD);
const choices = optional(z.array(text(100)).max(50));
const wholeNumber = (min: number, max: number, message: string) =>
  optional(z.number(message).min(min, message).max(max, message).transform(Math.round));

const periodForm = z.object({
  contraceptiveMethodKey: optional(methodKey),
  startDate: optional(dayOrInstant(BAD_PERIOD_START)),
  averageCycle: wholeNumber(
    ...PERIOD_CYCLE_RANGE,
    `A cycle takes between ${PERIOD_CYCLE_RANGE.join(' and ')} days`,
  ),
  duration: wholeNumber(1, MAX_PERIOD_DAYS, `A period takes between 1 and ${MAX_PERIOD_DAYS} days`),
});

const answersForm = z.object({
  contraceptiveMethodKey: optional(methodKey),
  selectedCalendarPattern: optional(text(50)),
  startDate: optional(dayOrInstant(BAD_METHOD_START)),
  dailyAt: optional(instant('That is no time of day')),
  duration: wholeNumber(1, MAX_MONTHS, `It lasts between 1 month and ${MAX_MONTHS / 12} years`),
  isHormonal: optional(z.boolean()),
  periodTracker: optional(periodForm),
  purpose: choices,
  insight: choices,
  topicsInterested: choices,
  autofill: optional(z.boolean()),
  keepBoth: optional(z.boolean()),
});

const setUpBody = z.object({
  contraceptiveMethodKey: optional(methodKey),
  isChangedMethod: optional(z.boolean()),
  data: answersForm.prefault({}),
});

type SetUpBody = z.infer<typeof setUpBody>;

const methodKeyIn = (body: SetUpBody) =>
  body.contraceptiveMethodKey ?? body.data.contraceptiveMethodKey;

/** Undefined when the period questions were not asked. */
function toPeriodAnswers(
  call: Call,
  form: z.infer<typeof periodForm> = {},
): PeriodAnswers | undefined {
  if (Object.keys(form).length === 0) return undefined;
  const { startDate, averageCycle = null, duration = null } = form;
  return {
    contraceptiveMethodKey: 'PERIOD_TRACKER',
    startDate: startDate ? dayText(toPastDay(startDate, call, BAD_PERIOD_START)) : null,
    averageCycle,
    duration,
  };
}

/** The answers about the method, without the blank ones. */
function toMethodAnswers(call: Call, key: MethodKey, form: SetUpBody['data']): TrackingAnswers {
  const { selectedCalendarPattern: pattern, startDate, dailyAt, duration } = form;
  // The app may still send the pattern of a method that was chosen before.
  const isOwnPattern = pattern && Object.hasOwn(METHODS[key].patterns ?? {}, pattern);
  return {
    ...(isOwnPattern && { selectedCalendarPattern: pattern }),
    ...(startDate && { startDate: dayText(toPastDay(startDate, call, BAD_METHOD_START)) }),
    ...(dailyAt && { dailyAt }),
    // `isHormonal` is asked together with the duration; without one it is only the form's default.
    ...(duration && { duration, isHormonal: form.isHormonal !== false }),
  };
}

/**
 * Stores the last period from the set-up like any other, as the basis of the forecast. It replaces an
 * earlier answer that it corrects: one given when the new date had already come.
 */
async function saveLastPeriod(call: WriteCall, { startDate, duration }: PeriodAnswers) {
  const { db, account } = call;
  const tracking = await loadTracking(call);
  const givenOn = dayText(tracking.today);
  const first = toDay(startDate);
  const replaced = tracking.periods.flatMap((period) => {
    const { entries, logs } = recordsOf(tracking, period);
    return entries.filter((entry) => {
      const day = toDay(entry.startDate);
      const isNearby = first && day && Math.abs(day - first) <= SAME_PERIOD_DAYS;
      // "Not sure" takes back only what she gave today.
      const isCorrected = entry.givenOn !== null && entry.givenOn >= (startDate ?? givenOn);
      return isNearby || (isCorrected && logs.length === 0);
    });
  });
  const ids = replaced.map(({ id }) => id);
  await db.delete(enteredPeriods).where(inArray(enteredPeriods.id, ids));
  if (!startDate) return;
  const id = await nextPeriodId(db);
  await db
    .insert(enteredPeriods)
    .values({ id, accountId: account.id, startDate, duration, givenOn });
}

/** After how many days the days for a new patch repeat. */
const patchRhythm = (pattern?: string | null) =>
  pattern === PATCH_ANSWERS.WEEK_ONCE_BREAK_0.value ? 7 : 28;

/**
 * A check-in about patches asks for the changes that follow from the start that she has entered. If she corrects
 * that, it asks her again, and her earlier answers no longer count.
 */
async function takeBackCheckIns({ db, account, zone }: WriteCall, answers: TrackingAnswers) {
  const { startDate, selectedCalendarPattern: pattern, contraceptiveMethodKey: method } = answers;
  if (method !== 'THE_PATCH' || !startDate) return;
  // She may have changed to another method by mistake, and now back.
  const uses = (await loadRecords(db, account)).uses.filter((use) => use.method === method);
  const saved = uses.at(-1);
  const start = toDay(startDate) ?? 0;
  const isSameRhythm = (start - (toDay(saved?.startDate) ?? 0)) % patchRhythm(pattern) === 0;
  if (isSameRhythm && (pattern ?? null) === saved?.pattern) return;
  const entered = uses.find((use) => use.startDate === saved?.startDate);
  const wasWrong = entered && start <= localDayOf(entered.savedAt, zone);
  const from = Math.min(start, (wasWrong && toDay(entered.startDate)) || start);
  const isAbout = and(eq(checkIns.method, method), gt(checkIns.day, dayText(from)));
  await db.delete(checkIns).where(and(eq(checkIns.accountId, account.id), isAbout));
  const since = instantOf(midnight(from), zone).toISOString();
  const isAnswer = and(
    eq(activityLogs.value, 'ACTIVITY_LOG_PATCH_APPLIED'),
    eq(activityLogs.isFromCheckIn, true),
    gte(activityLogs.activityAt, since),
  );
  await db.delete(activityLogs).where(and(eq(activityLogs.accountId, account.id), isAnswer));
}

/** A check-in logs each day at her usual time. If she corrects that on the day of her set-up, the logs follow. */
async function moveCheckInLogs(call: WriteCall, answers: TrackingAnswers) {
  const { db, account, now, zone } = call;
  const { contraceptiveMethodKey: method, startDate, dailyAt } = answers;
  const before = account.answers;
  // She may have named the wrong kind of pill. The time of another method says nothing about when she took this one.
  const isCorrection =
    method === before?.contraceptiveMethodKey ||
    (isPill(method) && isPill(before?.contraceptiveMethodKey) && startDate === before?.startDate);
  if (!isCorrection || !dailyAt || dailyAt === before?.dailyAt) return;
  const { uses, logs } = await loadRecords(db, account);
  const setUp = uses.findLast(({ method }, index) => method !== uses[index - 1]?.method);
  if (!setUp || localDayOf(setUp.savedAt, zone) !== localDayOf(now, zone)) return;
  for (const { id, activityAt, isFromCheckIn, updatedAt } of logs) {
    if (!isFromCheckIn || updatedAt < setUp.savedAt) continue;
    const usualAt = midnight(localDayOf(activityAt, zone)) + (clockTime(dailyAt, zone) % 24);
    const movedTo = instantOf(usualAt, zone);
    const isLog = eq(activityLogs.id, id);
    // A dose that is still to come isn't taken yet.
    if (movedTo > now) await db.delete(activityLogs).where(isLog);
    else await db.update(activityLogs).set({ activityAt: movedTo.toISOString() }).where(isLog);
  }
}

/** The app sends her usual time as it was shown to her. If she hasn't changed it, it stays that of her home. */
async function keepUsualTime(call: WriteCall, answers: TrackingAnswers): Promise<TrackingAnswers> {
  if (!answers.dailyAt) return answers;
  const { contraceptiveMethodKey: method, dailyAt } = call.account.answers ?? {};
  const { dailyAt: shown } = await loadTracking(call);
  const inLocalWords = (instant: string) => timeInWords(clockTime(instant, call.zone));
  const isSame =
    answers.contraceptiveMethodKey === method &&
    shown &&
    inLocalWords(answers.dailyAt) === inLocalWords(shown);
  return isSame ? { ...answers, dailyAt } : answers;
}

/**
 * The app is told how long the IUD or implant lasts that she logged last, and may send that with the start of the one
 * before. That one keeps its own duration.
 */
async function keepDuration(call: WriteCall, answers: TrackingAnswers): Promise<TrackingAnswers> {
  const { startDate, duration } = call.account.answers ?? {};
  if (answers.startDate !== startDate || answers.duration === duration) return answers;
  const told = userAnswerOf(await loadTracking(call))?.data?.duration;
  return told === duration ? answers : { ...answers, duration };
}

async function changeAnswers(call: WriteCall, given: TrackingAnswers) {
  const { db, account, now, zone } = call;
  const answers = await keepUsualTime(call, given);
  await takeBackCheckIns(call, answers);
  await moveCheckInLogs(call, answers);
  await saveAnswers(db, account, answers, now, zone);
  return announceChange(call);
}

/** Merges the posted answers into the saved ones. */
async function saveSetUp(call: WriteCall & { body: SetUpBody }) {
  const { db, account, body } = call;
  const { data: form, isChangedMethod = false } = body;
  const key = methodKeyIn(body);
  if (!key) throw invalid(NO_METHOD);

  const saved = account.answers ?? {};
  const savedKey = saved.contraceptiveMethodKey;
  const period = toPeriodAnswers(call, form.periodTracker);
  const common: TrackingAnswers = {
    periodTracker: period ?? saved.periodTracker,
    purpose: form.purpose ?? saved.purpose,
    insight: form.insight ?? saved.insight,
    topicsInterested: form.topicsInterested ?? saved.topicsInterested,
    autofill: form.autofill ?? false,
  };

  let answers: TrackingAnswers;
  if (key !== 'PERIOD_TRACKER') {
    const isSameUse = key === savedKey && !isChangedMethod;
    const given = toMethodAnswers(call, key, form);
    answers = {
      ...(isSameUse && saved),
      ...common,
      ...(isSameUse ? await keepDuration(call, given) : given),
      contraceptiveMethodKey: key,
      hasPeriodTracker: form.keepBoth || (period !== undefined && !isChangedMethod),
    };
  } else if (form.keepBoth && savedKey && savedKey !== 'PERIOD_TRACKER') {
    answers = { ...saved, ...common, hasPeriodTracker: true };
  } else {
    answers = { ...common, contraceptiveMethodKey: key, hasPeriodTracker: false };
  }

  // A tracker change resends the saved answers, which must not undo her later edits of that cycle.
  if (period && !isDeepStrictEqual(period, saved.periodTracker)) await saveLastPeriod(call, period);
  const tracking = await changeAnswers(call, answers);
  await updateProfile(db, account, { showPeriodOnboarding: false });
  return userAnswerOf(tracking);
}

export function userAnswerRoutes(api: Api) {
  api.post('/user-answers', { body: setUpBody }, saveSetUp);

  // An employee's onboarding, in which the method is optional.
  api.post('/user-onboardings', { body: setUpBody }, async (call) => {
    const { db, account, body } = call;
    if (methodKeyIn(body)) {
      await saveSetUp(call);
    } else {
      const { purpose, topicsInterested } = body.data;
      await updateAccount(db, account, {
        answers: { ...account.answers, purpose, topicsInterested },
      });
    }
    await updateProfile(db, account, { showOnboarding: false });
    return userAnswerOf(await loadTracking(call));
  });

  // Switches tracking off. The period answers stay, in case it is switched on again.
  api.delete('/user-answers/deactive/all', async (call) => {
    const { periodTracker, purpose, insight, topicsInterested } = call.account.answers ?? {};
    return userAnswerOf(
      await changeAnswers(call, { periodTracker, purpose, insight, topicsInterested }),
    );
  });

  api.put(
    '/user-answers/active',
    { body: z.object({ key: z.literal('dailyAt'), value: instant('Choose a time of day') }) },
    async (call) => {
      await changeAnswers(call, { ...call.account.answers, dailyAt: call.body.value });
      return toUser(call);
    },
  );

  api.put(
    '/contraceptive-methods',
    { body: z.object({ contMethodKey: methodKey }) },
    async (call) => {
      const { contMethodKey: key } = call.body;
      if (key === 'PERIOD_TRACKER') throw invalid('Choose a method');
      const { periodTracker, purpose, insight, hasPeriodTracker } = call.account.answers ?? {};
      const kept = { periodTracker, purpose, insight, hasPeriodTracker };
      await changeAnswers(call, { ...kept, contraceptiveMethodKey: key });
      return { id: key, ...methodRecordOf(key, hasPeriodTracker === true) };
    },
  );
}
