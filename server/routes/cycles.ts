/*
 * Shows the history of her cycles and lets her correct or delete one. Cycles aren't stored as
 * such: trackingOf derives them from data.periods and the logged period days. A correction
 * therefore removes the records behind a period with forget, adds one that states the new days,
 * and derives everything again for its answer.
 */
import type { Cycle } from '#/store/entities/cycles/types';
import { missing, pageOf, refuse } from '../answers';
import type { Api, Call } from '../api';
import { toPastDay } from '../input';
import { nextId } from '../nextId';
import { areOnePeriod, type Period, type Span } from '../rules/cycles';
import { PERIOD_CODES } from '../rules/methods';
import { type Day, dayOf, dayText, inWords, toDay } from '../rules/time';
import { type Tracking, trackingOf } from '../tracking';

const LONGEST_PERIOD = 20;

/**
 * With first on day 100, last on day 104 and a cycle of 28, the cycle ends on day 127 and the
 * period length is 5. The running cycle has no length yet, so it ends today and is sent as 0.
 */
function toCycle({ id, first, last, cycle }: Period, { today }: Tracking): Cycle {
  return {
    id,
    periodStartId: id,
    periodStartAt: dayText(first),
    // A cycle lasts until the day before the next one.
    periodEndAt: dayText(cycle === undefined ? today : first + cycle - 1),
    isCurrentPeriod: cycle === undefined,
    cycleLength: cycle ?? 0,
    periodLength: last - first + 1,
  };
}

function periodIn(call: Call, { periods }: Tracking) {
  const period = periods.find(({ id }) => id === Number(call.params.periodStartId));
  if (!period) throw missing('This cycle');
  return period;
}

/**
 * Both ends count, and a day that couldn't be read lies in no span.
 */
const isWithin = (day: Day | undefined, { first, last }: Span) =>
  day !== undefined && day >= first && day <= last;

/** Takes a period out of the records: what was told of it, and its logged days but for those to be kept. */
function forget({ data, account }: Call, period: Period, { clock }: Tracking, kept?: Span) {
  data.periods = data.periods.filter(
    ({ accountId, startDate }) => accountId !== account.id || !isWithin(toDay(startDate), period),
  );
  data.activityLogs = data.activityLogs.filter(({ accountId, value, activityAt }) => {
    const day = dayOf(clock(activityAt));
    const isOfPeriod = accountId === account.id && PERIOD_CODES.includes(value);
    // Logs stay if they belong to someone else, are of another kind, or lie outside the period.
    // When a period from the 10th to the 14th becomes the 12th to the 16th, the logs from the 12th
    // to the 14th stay too.
    return !isOfPeriod || !isWithin(day, period) || (kept && isWithin(day, kept));
  });
}

export function cycles(api: Api) {
  api.get('/period-trackers/cycle-history', (call) => {
    const { query } = call;
    const tracking = trackingOf(call);
    const found = tracking.periods
      .filter(({ cycle }) => cycle !== undefined || query.includeCurrentPeriod === 'true')
      .map((period) => toCycle(period, tracking))
      .reverse();
    // The page is cut while the newest cycles come first. Reversing before this would put the
    // oldest ones on the first page.
    const page = pageOf(found, query);
    // The chart asks for her latest cycles, and draws them from the oldest to the newest.
    if (query.sortBy === 'asc') page.items.reverse();
    return page;
  });

  api.put('/period-trackers/cycles/:periodStartId', (call) => {
    const { data, account, body } = call;
    const tracking = trackingOf(call);
    const period = periodIn(call, tracking);
    const first = toPastDay(call, body.startDate);
    // Fractions are rounded, so 4.6 becomes 5. What isn't a number becomes NaN and fails the range
    // check below.
    const duration = Math.round(Number(body.duration));
    if (first === undefined) throw refuse('Choose a day that has come');
    if (!(duration >= 1 && duration <= LONGEST_PERIOD)) {
      throw refuse(`Choose between 1 and ${LONGEST_PERIOD} days`);
    }
    // The first day counts as well: 5 days from day 100 end on day 104.
    const corrected = { first, last: first + duration - 1 };
    // Looks for another period so near that the two would count as one. This has to be settled
    // before forget, so that a refusal leaves her records as they were.
    const close = tracking.periods.find(
      (other) => other !== period && areOnePeriod(other, corrected),
    );
    if (close) {
      throw refuse(
        `Another period began on ${inWords(close.first)}. Choose a day further away, or delete that one first`,
      );
    }
    forget(call, period, tracking, corrected);
    // The cycle keeps the id by which the app knows it, so a log that had it needs another.
    const begun = data.activityLogs.find(({ id }) => id === period.id);
    if (begun) begun.id = nextId(data);
    data.periods.push({
      id: period.id,
      accountId: account.id,
      startDate: dayText(first),
      duration,
    });

    // The earlier tracking still describes the old records. The new one finds the period under the
    // same id, because the record just added carries it.
    const changed = trackingOf(call);
    return toCycle(periodIn(call, changed), changed);
  });

  api.delete('/period-trackers/cycles/:periodStartId', (call) => {
    const tracking = trackingOf(call);
    // The period is looked up first, so an unknown id throws before anything is removed. No span
    // is kept here, so every logged period day in it goes.
    forget(call, periodIn(call, tracking), tracking);
    return {};
  });
}
