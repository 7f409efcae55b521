/*
 * Takes in the answers to the set-up questions and keeps them on the account. Posted values are
 * read and checked first, then merged with or put in place of the saved answers, and only then is
 * rememberUse told. The routes differ mainly in which saved answers survive: going on with a
 * method keeps its details, while changing or stopping it drops them.
 */
import type { PeriodAnswers, TrackingAnswers } from '#/store/entities/users/types';
import { toUser } from '../accounts';
import { refuse } from '../answers';
import type { Api, Call } from '../api';
import type { Account, Data } from '../data';
import { type Body, textsIn, toInstant, toPastDay, toRecord } from '../input';
import { nextId } from '../nextId';
import { isMethodKey, METHODS, type MethodKey, methodRecordOf } from '../rules/methods';
import { dayText, toDay } from '../rules/time';
import { rememberUse } from '../tracking';
import { userAnswerOf } from '../userAnswer';

/**
 * Zero and false count as filled, so they reach the checks instead of passing for a question left
 * open.
 */
const isFilled = (value: unknown) => value !== undefined && value !== null && value !== '';

/** Reads one answer, or refuses what it can't be; left open it is nothing. */
function read<T>(value: unknown, as: (value: unknown) => T | undefined, problem: string) {
  if (!isFilled(value)) return undefined;
  const answer = as(value);
  // The reader signals a value it can't take by returning undefined, so a new reader has to do the
  // same rather than return null.
  if (answer === undefined) throw refuse(problem);
  return answer;
}

/**
 * The range is checked before rounding: with 10 to 60, 28.4 becomes 28, but 60.3 is refused
 * although it would round to 60. A number sent as text is refused too, and NaN fails both
 * comparisons.
 */
const wholeNumber = (least: number, most: number) => (value: unknown) =>
  typeof value === 'number' && value >= least && value <= most ? Math.round(value) : undefined;

const pastDay = (call: Call) => (value: unknown) => {
  const day = toPastDay(call, value);
  return day === undefined ? undefined : dayText(day);
};

function periodAnswers(call: Call, posted: Body): PeriodAnswers | undefined {
  // An empty object means that she wasn't asked, and saveAnswers then keeps the saved period
  // answers. One with blank fields yields nulls instead, which replace them.
  if (Object.keys(posted).length === 0) return undefined;
  const day = pastDay(call);
  return {
    contraceptiveMethodKey: 'PERIOD_TRACKER',
    startDate:
      read(posted.startDate, day, 'Choose a day that has come for your last period') ?? null,
    averageCycle:
      read(posted.averageCycle, wholeNumber(10, 60), 'A cycle takes between 10 and 60 days') ??
      null,
    duration:
      read(posted.duration, wholeNumber(1, 20), 'A period takes between 1 and 20 days') ?? null,
  };
}

/** What she answered about her method; what is blank is left out. */
function methodAnswers(call: Call, key: MethodKey, posted: Body) {
  // Methods without patterns fall back to an empty table, so whatever pattern was posted for them
  // finds no match.
  const { patterns = {} } = METHODS[key];
  const duration = read(posted.duration, wholeNumber(1, 120), 'It lasts between 1 and 120 months');
  const answers: TrackingAnswers = {
    // A pattern that belongs to another method was left over and says nothing.
    selectedCalendarPattern: Object.keys(patterns).find(
      (pattern) => pattern === posted.selectedCalendarPattern,
    ),
    startDate: read(
      posted.startDate,
      pastDay(call),
      'Choose a start between the year 2000 and today',
    ),
    dailyAt: read(posted.dailyAt, toInstant, 'That is no time of day'),
    duration,
    // Asked together with how long it lasts; without that it is only the preset.
    isHormonal: duration !== undefined ? posted.isHormonal !== false : undefined,
  };
  // Blank entries have to go, because saveAnswers spreads this over the saved answers and an
  // undefined dailyAt would wipe the saved one.
  return Object.fromEntries(Object.entries(answers).filter(([, value]) => isFilled(value)));
}

/** Keeps her last period as a period like any other, so that the predictions have something to go by. */
function rememberPeriod(data: Data, account: Account, { startDate, duration }: PeriodAnswers) {
  const first = toDay(startDate);
  if (!startDate || first === undefined) return;
  // Starts fewer than 10 days apart count as the same period, so a corrected date replaces the old
  // entry. Against a period begun on the 3rd, an answer of the 12th replaces it, while one of the
  // 13th is added beside it.
  const isSame = (known: string) => Math.abs((toDay(known) ?? 0) - first) < 10;
  data.periods = data.periods.filter(
    (period) => period.accountId !== account.id || !isSame(period.startDate),
  );
  data.periods.push({
    id: nextId(data),
    accountId: account.id,
    startDate,
    duration: duration ?? null,
  });
}

/** Takes in what the set-up questions brought, by what she tracked before. */
function saveAnswers(call: Call) {
  const { data, account, body, now } = call;
  const posted = toRecord(body.data);
  // The key may stand beside the data or inside it; the outer one wins.
  const key = body.contraceptiveMethodKey ?? posted.contraceptiveMethodKey;
  if (!isMethodKey(key)) throw refuse('Choose what you want to track');

  const saved = account.answers ?? {};
  const savedKey = isMethodKey(saved.contraceptiveMethodKey)
    ? saved.contraceptiveMethodKey
    : undefined;
  const hasMethod = savedKey !== undefined && savedKey !== 'PERIOD_TRACKER';
  // Everything that can be refused is read before account.answers is assigned, so a bad answer
  // leaves the account as it was.
  const told = periodAnswers(call, toRecord(posted.periodTracker));
  // Period, purpose and insight fall back to what was saved; autofill doesn't, and is false unless
  // sent as true.
  const common: TrackingAnswers = {
    periodTracker: told ?? saved.periodTracker,
    purpose: textsIn(posted.purpose) ?? saved.purpose,
    insight: textsIn(posted.insight) ?? saved.insight,
    autofill: posted.autofill === true,
  };

  if (key === 'PERIOD_TRACKER') {
    // With keepBoth and an earlier method, saved brings its key and details along and the tracker
    // is only added. Otherwise the method's details are dropped and the tracker becomes the
    // method.
    account.answers =
      posted.keepBoth === true && hasMethod
        ? { ...saved, ...common, hasPeriodTracker: true }
        : { ...common, contraceptiveMethodKey: key, hasPeriodTracker: false };
  } else {
    // Saved details carry over only for the same method that isn't reported as changed. A pill
    // user who posts THE_PILL without dailyAt keeps her time; with isChangedMethod it is gone.
    const goesOn = key === savedKey && body.isChangedMethod !== true;
    account.answers = {
      ...(goesOn && saved),
      ...common,
      ...methodAnswers(call, key, posted),
      contraceptiveMethodKey: key,
      hasPeriodTracker:
        posted.keepBoth === true || (told !== undefined && body.isChangedMethod !== true),
    };
  }
  if (told) rememberPeriod(data, account, told);
  rememberUse(data, account, now);
  account.profile.showPeriodOnboarding = false;
  return userAnswerOf(account);
}

export function userAnswers(api: Api) {
  api.post('/user-answers', saveAnswers);

  // An employee's first questions; the method may be left out.
  api.post('/user-onboardings', (call) => {
    const { account, body } = call;
    const key = body.contraceptiveMethodKey ?? toRecord(body.data).contraceptiveMethodKey;
    // saveAnswers may throw, and then showOnboarding stays as it was. Without a key only the
    // purpose is replaced, with no fallback to the saved one.
    if (isFilled(key)) saveAnswers(call);
    else account.answers = { ...account.answers, purpose: textsIn(toRecord(body.data).purpose) };
    account.profile.showOnboarding = false;
    return userAnswerOf(account);
  });

  // She tracks nothing any more; her periods stay known for when she comes back.
  api.delete('/user-answers/deactive/all', ({ data, account, now }) => {
    const { periodTracker, purpose, insight } = account.answers ?? {};
    // Leaving out the method key is what ends the tracking; the periods in data.periods aren't
    // touched.
    account.answers = { periodTracker, purpose, insight };
    rememberUse(data, account, now);
    return userAnswerOf(account);
  });

  api.put('/user-answers/active', ({ data, account, body, now }) => {
    const dailyAt = toInstant(body.value);
    if (body.key !== 'dailyAt' || !dailyAt) throw refuse('Choose a time of day');
    account.answers = { ...account.answers, dailyAt };
    rememberUse(data, account, now);
    return toUser(account);
  });

  api.put('/contraceptive-methods', ({ data, account, body, now }) => {
    const key = body.contMethodKey;
    if (!isMethodKey(key) || key === 'PERIOD_TRACKER') throw refuse('Choose a method');
    const { periodTracker, purpose, insight, hasPeriodTracker } = account.answers ?? {};
    // Start, duration, pattern and time of day belonged to the former method and are left behind,
    // even if the same key is chosen again.
    account.answers = {
      contraceptiveMethodKey: key,
      periodTracker,
      purpose,
      insight,
      hasPeriodTracker,
    };
    rememberUse(data, account, now);
    return { id: key, ...methodRecordOf(key, hasPeriodTracker === true) };
  });
}
