/*
 * Builds the calendar of a range of days and the statistics beside it. For each day, markingsOf
 * says how it is marked and the function from diaryOf what was logged, both drawing on one
 * tracking that is worked out once per call. The markings of the whole range are also gathered,
 * since the legend is made from them. Calls that ask for periods see the cycle alone, others the
 * method together with real bleeding.
 */
import type { Journey, JourneyDay, JourneyStat } from '#/store/entities/journeys/types';
import { refuse } from '../answers';
import type { Api, Call } from '../api';
import { toDayIn } from '../input';
import {
  type Marking,
  markCycleDay,
  markMethodDay,
  toChartItems,
  toDayLabel,
  toLegend,
} from '../rules/calendar';
import { MEDICINES } from '../rules/medicines';
import { ACTIVITIES } from '../rules/methods';
import { cycleStatistics, methodStatistics } from '../rules/statistics';
import { BENEFITS, SYMPTOMS } from '../rules/symptoms';
import { addMonths, type Day, dayOf, dayText, toDay } from '../rules/time';
import { asksForPeriods, methodOn, ownLogs, type Tracking, trackingOf } from '../tracking';

/** More than any calendar shows at once. */
const MOST_DAYS = 366;

/** The days asked for: a range, a month, or this month. */
function daysIn({ query }: Call, today: Day): [Day, Day] {
  const { startDate, endDate, month, year } = query;
  // One end alone is not enough: as soon as either is given, both must be readable, in order and
  // at most MOST_DAYS apart.
  if (startDate || endDate) {
    const from = toDay(startDate);
    const to = toDay(endDate);
    if (from === undefined || to === undefined || to < from || to - from > MOST_DAYS) {
      throw refuse('Choose a first and a last day, at most a year apart');
    }
    return [from, to];
  }
  const thisMonth = dayText(today).slice(0, 7);
  // Month 3 of 2024 becomes "2024-03"; the padding lets the month be sent with one digit or two.
  const asked = month || year ? `${year}-${month?.padStart(2, '0')}` : thisMonth;
  const first = toDay(`${asked}-01`);
  if (first === undefined) throw refuse('There is no such month');
  // The day before the next month begins, which gets the length of each month right: February 2024
  // ends on the 29th.
  return [first, addMonths(first, 1) - 1];
}

/**
 * Sorts records into the days of her own clock, so a log made late in the evening stays on the day
 * she lived it. Within a day the records keep their order.
 */
function groupByDay<T extends { activityAt: string }>(records: T[], { clock }: Tracking) {
  const byDay = new Map<Day, T[]>();
  for (const record of records) {
    const day = dayOf(clock(record.activityAt));
    byDay.set(day, [...(byDay.get(day) ?? []), record]);
  }
  return byDay;
}

const named = (names: string[]) => names.map((name) => ({ name }));

/** All that she logged, day by day. */
function diaryOf({ data, account }: Call, tracking: Tracking) {
  const own = <T extends { accountId: number; activityAt: string }>(records: T[]) =>
    groupByDay(
      records.filter(({ accountId }) => accountId === account.id),
      tracking,
    );
  const logs = groupByDay(ownLogs(data, account), tracking);
  const symptoms = own(data.symptomLogs);
  const benefits = own(data.benefitLogs);
  const medications = own(data.medicationLogs);

  return (day: Day): Pick<JourneyDay, 'logs' | 'symptoms' | 'benefits'> => ({
    logs: [
      ...(logs.get(day) ?? []).map(({ value, measures }) => {
        const [label, icon] = ACTIVITIES[value];
        return { label, icon, data: named(measures) };
      }),
      ...(medications.get(day) ?? []).map(({ medicationIds, customMedications }) => {
        // Known medicines come in the order of MEDICINES, not in the order she chose them, and ids
        // that aren't in it are dropped. Her own entries follow.
        const known = MEDICINES.filter(({ id }) => medicationIds.includes(id));
        const names = [...known.map(({ name }) => name), ...customMedications];
        return { label: 'Medication', icon: 'medication', data: named(names) };
      }),
    ],
    symptoms: (symptoms.get(day) ?? []).flatMap(({ symptomId }) =>
      SYMPTOMS.filter(({ id }) => id === symptomId).map((symptom) => ({ symptom })),
    ),
    benefits: (benefits.get(day) ?? []).flatMap(({ benefitId }) =>
      BENEFITS.filter(({ id }) => id === benefitId).map((benefit) => ({ benefit })),
    ),
  });
}

function markingsOf(day: Day, tracking: Tracking, isAboutPeriods: boolean): Marking[] {
  const { today, periods, expected, hormones } = tracking;
  // Without an expected cycle there is nothing to mark, and the result is undefined.
  const cycleDay = expected && markCycleDay(day, today, periods, expected, hormones !== undefined);
  if (isAboutPeriods) return cycleDay ? [cycleDay] : [];
  const current = methodOn(tracking, day);
  const methodDay = current && markMethodDay(current.method, current.assessment, day, today);
  // Beside a method, a period shows when it has happened; one that is merely expected is left out.
  const bleeds = cycleDay?.key === 'PERIOD' && !cycleDay.isExpected;
  // The method comes first because the calendar takes its label from the first marking. If there
  // is no method that day, the bleeding moves up.
  return [methodDay, bleeds && cycleDay].filter((marking) => !!marking);
}

function statistics(call: Call): JourneyStat[] {
  const { startDate } = call.query;
  // Without a start date it counts from minus infinity, so no day is too early. A date that can't
  // be read is refused and not taken for "from the beginning".
  const from = startDate ? toDayIn(call.zone, startDate) : Number.NEGATIVE_INFINITY;
  if (from === undefined) throw refuse('Choose a day to count from');
  const tracking = trackingOf(call);
  if (asksForPeriods(call)) return cycleStatistics(tracking.periods, from);
  // Counts the latest method and not those before it; without any method the list is empty.
  const current = tracking.methods.at(-1);
  return current ? methodStatistics(current.method, current.assessment.days, from) : [];
}

export function journey(api: Api) {
  api.get('/journey/stats', statistics);

  api.get('/journey', (call): Journey => {
    const tracking = trackingOf(call);
    const isAboutPeriods = asksForPeriods(call);
    const [from, to] = daysIn(call, tracking.today);
    const diary = diaryOf(call, tracking);
    const shown: Marking[] = [];
    const dates: Record<string, JourneyDay> = {};
    // Runs through the last day too, and gives days without any logs an entry as well, so the
    // dates have no gaps.
    for (let day = from; day <= to; day++) {
      const markings = markingsOf(day, tracking, isAboutPeriods);
      shown.push(...markings);
      const key = dayText(day);
      dates[key] = {
        key,
        isFuture: day > tracking.today,
        journeyCalendarLabel: toDayLabel(markings[0]),
        chartItems: toChartItems(markings),
        showChart: markings.length > 1,
        ...diary(day),
      };
    }
    return { calendar: { dates, journeyCalendarLabels: toLegend(shown) } };
  });
}
