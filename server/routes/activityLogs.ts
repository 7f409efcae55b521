/*
 * Lists, adds, moves and deletes the logs of an account, and tells before sending what she should
 * be warned of. The handlers write straight to data.activityLogs, and trackingOf works out packs,
 * periods and methods from the data again whenever they are needed. A log goes out through toSent,
 * which needs the ids from currentStartsOf to tell the running pack or period from earlier ones.
 * readMoment and readMeasure read the input and throw a refusal before a log is stored or changed.
 */
import type { ActivityLog as SentLog } from '#/store/entities/activityLogs/types';
import { missing, pageOf, refuse } from '../answers';
import type { Api, Call } from '../api';
import type { ActivityLog } from '../data';
import { searchHistory } from '../history';
import { type Body, textOf, textsIn, toInstant, toRecord } from '../input';
import { nextId } from '../nextId';
import { ACTIVITIES, type ActivityCode, isActivityCode, PERIOD_CODES } from '../rules/methods';
import { noticesFor } from '../rules/notices';
import { dayOf } from '../rules/time';
import { currentUse, ownLogs, type Tracking, trackingOf } from '../tracking';
import { clockTime } from '../zones';

/** Clocks differ a little: what lies further ahead can't have happened. */
const CLOCK_ERROR = 5 * 60_000;

/** What the logs of her health are measured in, and the most that is believed. */
const MEASURES: Partial<Record<ActivityCode, { unit: string; most: number; ask: string }>> = {
  ACTIVITY_LOG_WEIGHT: { unit: 'kg', most: 500, ask: 'Enter your weight in kilograms, like 58.5' },
  ACTIVITY_LOG_WATER: { unit: 'l', most: 20, ask: 'Enter how much you drank in litres, like 1.5' },
};

/**
 * Sleep has no entry in MEASURES because it is read as hours and minutes, so it is added by hand.
 * addLog files these codes under the period tracker.
 */
const HEALTH_CODES: readonly string[] = [...Object.keys(MEASURES), 'ACTIVITY_LOG_SLEEP'];

/**
 * Returns the texts stored with a log, or none for an activity that isn't measured. Numbers and
 * strings are both accepted, and a number is turned into text first so that one path checks both.
 */
function readMeasure(value: ActivityCode, body: Body): string[] {
  const sent = toRecord(body.data);
  const isNumber = typeof sent.inputValue === 'number';
  const input = isNumber ? `${sent.inputValue}` : textOf(sent, 'inputValue').trim();
  if (value === 'ACTIVITY_LOG_SLEEP') {
    // "7:05" becomes "7 h 5 min". Hours run from 0 to 23, and text that doesn't match leaves hours
    // undefined and is refused.
    const [, hours, minutes] = input.match(/^([01]?\d|2[0-3]):([0-5]\d)$/) ?? [];
    if (!hours) throw refuse('Choose how long you slept');
    return [`${Number(hours)} h ${Number(minutes)} min`];
  }
  const measure = MEASURES[value];
  if (!measure) return [];
  // A decimal comma counts as a point, so "58,5" is stored as "58.5 kg". Empty text gives 0 and
  // other text NaN, and the test below is written so that both fail it.
  const amount = Number(input.replace(',', '.'));
  if (!(amount > 0 && amount <= measure.most)) throw refuse(measure.ask);
  return [`${amount} ${measure.unit}`];
}

/** When it happened; now unless she says so, and never later. */
function readMoment({ body, now }: Call, otherwise = now.toISOString()) {
  if (!body.activityAt) return otherwise;
  const at = toInstant(body.activityAt);
  if (!at) throw refuse('Choose when it happened');
  const ahead = Date.parse(at) - now.getTime();
  if (ahead > CLOCK_ERROR) throw refuse("That is still to come. Log it once it's done");
  // A moment slightly ahead is pulled back to now: at 10:00, 10:03 is stored as 10:00, while 10:06
  // was refused above.
  return ahead > 0 ? now.toISOString() : at;
}

/** Only the pack or period that she is in can be moved; earlier ones can be deleted like any log. */
function toSent(log: ActivityLog, currentStarts: number[]): Omit<SentLog, '$activityAtText'> {
  const [label, icon] = ACTIVITIES[log.value];
  const isCurrentStart = currentStarts.includes(log.id);
  return {
    id: log.id,
    value: log.value,
    label,
    icon,
    data: log.measures.map((name) => ({ name })),
    activityAt: log.activityAt,
    updatedAt: log.updatedAt,
    note: log.note,
    isNewPack: log.isNewPack || isCurrentStart,
    contraceptiveMethodKey: log.contraceptiveMethodKey,
    notAllowedPermissions: log.isNewPack && !isCurrentStart ? ['EDIT'] : [],
  };
}

/**
 * Ids of the logs that begin the newest pack and the newest period. The filter makes a new array,
 * so the sort leaves the order of the caller's logs alone. Either id may be missing and is then
 * left out.
 */
function currentStartsOf(logs: ActivityLog[], { periods }: Tracking) {
  const pack = logs
    .filter(({ isNewPack }) => isNewPack)
    .sort((one, two) => two.activityAt.localeCompare(one.activityAt))[0];
  return [pack?.id, periods.at(-1)?.id].filter((id) => id !== undefined);
}

const sendOne = (call: Call, log: ActivityLog) =>
  toSent(log, currentStartsOf(ownLogs(call.data, call.account), trackingOf(call)));

/**
 * Filters by activity, then searches the label, note and measures within the dates asked for.
 * Without values in the query, no activity is filtered out.
 */
function listLogs(call: Call) {
  const { data, account, query } = call;
  const { values = [] } = query.lists;
  const logs = ownLogs(data, account);
  const asked = { q: query.q, from: query.startDateTime, to: query.endDateTime };
  const found = searchHistory(
    logs.filter(({ value }) => values.length === 0 || values.includes(value)),
    asked,
    ({ activityAt, value, note, measures }) => ({
      at: activityAt,
      words: [ACTIVITIES[value][0], note, ...measures],
    }),
  );
  // Taken from the whole list and not from what was found, or else a search that misses the newest
  // pack would make an older one look like the current one.
  const starts = currentStartsOf(logs, trackingOf(call));
  return pageOf(
    found.map((log) => toSent(log, starts)),
    query,
  );
}

function addLog(call: Call) {
  const { data, account, body, query, now } = call;
  const { value } = body;
  if (!isActivityCode(value)) throw refuse('Choose what you want to log');
  // Decides which method the log belongs to. Period and health logs go to the period tracker
  // whatever she uses, other logs to her current method, or to the tracker too if she has none.
  const isPeriodData =
    query.methodKey === 'PERIOD_TRACKER' ||
    PERIOD_CODES.includes(value) ||
    HEALTH_CODES.includes(value);
  const { isFirstDayPeriod, duration } = body;
  const log: ActivityLog = {
    id: nextId(data),
    accountId: account.id,
    value,
    contraceptiveMethodKey: isPeriodData
      ? 'PERIOD_TRACKER'
      : (currentUse(data, account)?.method ?? 'PERIOD_TRACKER'),
    activityAt: readMoment(call),
    updatedAt: now.toISOString(),
    isNewPack: body.isNewPack === true,
    isFirstDayPeriod:
      isFirstDayPeriod === 1 || isFirstDayPeriod === 2 || isFirstDayPeriod === 3
        ? isFirstDayPeriod
        : null,
    duration: typeof duration === 'number' && duration > 0 ? duration : 0,
    note: textOf(body, 'note'),
    measures: readMeasure(value, body),
  };
  // A refusal thrown while the log was being built has left the list as it was. The push has to
  // come before sendOne, which looks through the stored logs to see whether this one begins the
  // current pack.
  data.activityLogs.push(log);
  return sendOne(call, log);
}

/**
 * An id that isn't a number becomes NaN, which equals nothing, so it ends in the same answer as an
 * unknown id.
 */
function ownLog({ data, account, params }: Call) {
  const id = Number(params.id);
  const log = ownLogs(data, account).find((candidate) => candidate.id === id);
  if (!log) throw missing('This log');
  return log;
}

/** The log that begins her period moves only to where the period then begins too. */
function checkPeriodStart(call: Call, log: ActivityLog, activityAt: string) {
  const { data } = call;
  if (trackingOf(call).periods.at(-1)?.id !== log.id) return;
  // Tries the move on a copy: the tracking is worked out anew with this one log shifted, while the
  // stored data stays untouched.
  const activityLogs = data.activityLogs.map((one) => (one === log ? { ...log, activityAt } : one));
  const { periods, clock } = trackingOf({ ...call, data: { ...data, activityLogs } });
  // If her period was logged on the 10th, 11th and 12th and the first log is moved to the 14th, a
  // period that now begins on the 11th no longer matches, and the move is refused.
  if (periods.at(-1)?.first !== dayOf(clock(activityAt))) {
    throw refuse(
      "That doesn't fit the other days of your period. Correct the whole cycle under Period Cycle",
    );
  }
}

function changeLog(call: Call) {
  const { data, body, now } = call;
  const log = ownLog(call);
  // Without a new moment the old one stays, so a change of the note alone doesn't move the log.
  const activityAt = readMoment(call, log.activityAt);
  checkPeriodStart(call, log, activityAt);
  // Days are compared in the caller's zone, so an earlier hour on the same day leaves no second
  // log behind.
  const dayAt = (moment: string) => dayOf(clockTime(moment, call.zone));
  if (log.isNewPack && dayAt(activityAt) < dayAt(log.activityAt)) {
    // The pack began earlier, but what she took on this day she took all the same.
    data.activityLogs.push({ ...log, id: nextId(data), isNewPack: false, isFirstDayPeriod: null });
  }
  // Has to follow the copy above, which needs the old moment: a pack moved from the 10th to the
  // 8th leaves a plain log on the 10th. The activity and its measures can't be changed here.
  Object.assign(log, { activityAt, updatedAt: now.toISOString() });
  if (typeof body.note === 'string') log.note = body.note;
  return sendOne(call, log);
}

/**
 * Stores nothing. It passes on what she is about to log, with her current method and its
 * assessment, and gives no notices if she has no method.
 */
function askBefore(call: Call) {
  const { data, account, body } = call;
  const selected = textsIn(body.selectedOptions) ?? [];
  const tracking = trackingOf(call);
  const current = tracking.methods.at(-1);
  if (!current) return [];
  // Put on the same clock as tracking.now, so that the day compared below for repeated logs is her
  // day.
  const at = tracking.clock(readMoment(call));
  return noticesFor({
    selected,
    at,
    now: tracking.now,
    method: current.method,
    assessment: current.assessment,
    isRepeated: ownLogs(data, account).some(
      ({ value, activityAt }) =>
        selected.includes(value) && dayOf(tracking.clock(activityAt)) === dayOf(at),
    ),
  });
}

export function activityLogs(api: Api) {
  api.get('/activity-logs', listLogs);
  api.post('/activity-logs/notification-on-submitting', askBefore);
  api.post('/activity-logs', addLog);
  api.put('/activity-logs/:id', changeLog);
  api.delete('/activity-logs/:id', (call) => {
    const log = ownLog(call);
    // Compares the objects themselves, so ownLogs has to hand out the stored logs and not copies.
    call.data.activityLogs = call.data.activityLogs.filter((other) => other !== log);
    return {};
  });
}
