/*
 * Tells how she stands, today or on a chosen day, and how far along she is. The routes derive a
 * tracking from the call and pass it to statusOn and progressOf, which store nothing. Both take
 * one of two paths: her period and expected cycle if the call asks for periods, otherwise the
 * assessment of her method.
 */
import type { ProtectionStatusAnswer } from '#/store/entities/protectionStatuses/types';
import { refuse } from '../answers';
import type { Api } from '../api';
import { toDayIn } from '../input';
import { markLabel } from '../rules/calendar';
import { LONG_ABSENCE } from '../rules/cycles';
import { toPeriodStatus } from '../rules/periodStatus';
import { toProtectionStatus } from '../rules/protection';
import type { Day } from '../rules/time';
import { asksForPeriods, methodOn, type Tracking, trackingOf } from '../tracking';

const NOTHING = { status: { value: 'NONE' } } as const;

/** How she stood on a day; today says what to do, an earlier day only what was. */
function statusOn(day: Day, tracking: Tracking, isAboutPeriods: boolean) {
  const { periods, expected, hormones, today } = tracking;
  if (isAboutPeriods) {
    // NOTHING stands in both when no cycle can be expected and when toPeriodStatus has no answer
    // for the day.
    return (expected && toPeriodStatus(day, periods, expected, hormones)) ?? NOTHING;
  }
  const current = methodOn(tracking, day);
  if (!current || tracking.method === undefined) return NOTHING;
  const { method, assessment } = current;
  // Days ahead get today's verdict as well, because there are no logs yet that could tell them
  // apart.
  if (day >= today) return toProtectionStatus(assessment.verdict, method);
  // A day the assessment doesn't hold is no error: it is shown with protection NONE and "Nothing
  // logged".
  const found = assessment.days.find((candidate) => candidate.day === day);
  const verdict = {
    protection: found?.protection ?? 'NONE',
    headline: (found && markLabel(method, found)) ?? 'Nothing logged',
    advice:
      'This is how you stood on that day. Something is missing or wrong? Log it for this day, and everything after it is worked out anew.',
  };
  return toProtectionStatus(verdict, method);
}

function progressOf({ methods, periods, expected, today }: Tracking, isAboutPeriods: boolean) {
  if (!isAboutPeriods) return methods.at(-1)?.assessment.progress ?? { days: 0, totalDays: 0 };
  const latest = periods.at(-1);
  if (!latest || !expected) return { days: 0, totalDays: 0 };
  // The first day counts as day 1: a period that began on day 100 puts day 104 at 5.
  const days = today - latest.first + 1;
  if (days > LONG_ABSENCE) return { days: 0, totalDays: 0 };
  // The total grows when her period is late: on day 31 of an expected 28 it gives 31 of 31, so the
  // days never exceed the total.
  return { days, totalDays: Math.max(days, expected.cycle) };
}

export function protectionStatus(api: Api) {
  api.get('/protection-status', (call): ProtectionStatusAnswer => {
    const tracking = trackingOf(call);
    const isAboutPeriods = asksForPeriods(call);
    return {
      protectionStatus: statusOn(tracking.today, tracking, isAboutPeriods),
      myProgress: progressOf(tracking, isAboutPeriods),
    };
  });

  api.get('/protection-status/upper', (call): ProtectionStatusAnswer => {
    const day = toDayIn(call.zone, call.query.date);
    if (day === undefined) throw refuse('Choose a day');
    return { protectionStatus: statusOn(day, trackingOf(call), asksForPeriods(call)) };
  });

  api.get('/journey/progress', (call) => {
    // The same figures as myProgress above, under other names.
    const { days, totalDays } = progressOf(trackingOf(call), asksForPeriods(call));
    return { current: days, total: totalDays };
  });
}
