import { eq } from 'drizzle-orm';
import { z } from 'zod';
import type { Journey, JourneyDay, JourneyStat } from '#/records/journeys';
import { finishedPlans } from '../../actionPlans/tables';
import type { Api, Call } from '../../http/api';
import { invalid } from '../../http/errors';
import { day, dayOrInstant, optional, toLocalDay } from '../../http/schemas';
import { BENEFITS, SYMPTOMS } from '../../symptoms/catalogue';
import { benefitLogs, symptomLogs } from '../../symptoms/tables';
import { addMonths, type Day, dayText, toDay } from '../../time/days';
import { localDayOf } from '../../time/zones';
import {
  type Marking,
  markCycleDay,
  markMethodDay,
  toChartItems,
  toDayLabel,
  toLegend,
} from '../rules/calendar';
import { activityOf } from '../rules/methods';
import { cycleStatistics, methodStatistics } from '../rules/statistics';
import { isPeriodView, loadTracking, methodOn, type Tracking, viewQuery } from '../tracking';

const MAX_RANGE_DAYS = 366;
const BAD_RANGE = 'Choose a first and a last day, at most a year apart';
const BAD_MONTH = 'There is no such month';

const calendarQuery = viewQuery.extend({
  startDate: optional(day(BAD_RANGE)),
  endDate: optional(day(BAD_RANGE)),
  month: optional(z.string().regex(/^\d\d?$/, BAD_MONTH)),
  year: optional(z.string().regex(/^\d{4}$/, BAD_MONTH)),
});

const statsQuery = viewQuery.extend({
  startDate: optional(dayOrInstant('Choose a day to count from')),
});

/** The requested days: a range, a month, or by default the current month. */
function rangeOf(query: z.infer<typeof calendarQuery>, today: Day): [Day, Day] {
  const { startDate, endDate, month, year } = query;
  if (startDate || endDate) {
    const from = toDay(startDate);
    const to = toDay(endDate);
    if (from === undefined || to === undefined || to < from || to - from > MAX_RANGE_DAYS) {
      throw invalid(BAD_RANGE);
    }
    return [from, to];
  }
  const yearAndMonth =
    month || year ? `${year}-${month?.padStart(2, '0')}` : dayText(today).slice(0, 7);
  const first = toDay(`${yearAndMonth}-01`);
  if (first === undefined) throw invalid(BAD_MONTH);
  return [first, addMonths(first, 1) - 1];
}

function groupByDay<T>(records: T[], dateOf: (record: T) => Day) {
  const byDay = new Map<Day, T[]>();
  for (const record of records) {
    const day = dateOf(record);
    byDay.set(day, [...(byDay.get(day) ?? []), record]);
  }
  return (day: Day) => byDay.get(day) ?? [];
}

const named = (names: string[]) => names.map((name) => ({ name }));

/** Returns a function that lists everything logged on a day. */
async function loadLogsByDay({ db, account, zone: here }: Call, tracking: Tracking) {
  /** Logs keep the date on which she gave them, wherever she has travelled since. */
  const dateOf = ({ activityAt, zone }: { activityAt: string; zone: string | null }) =>
    localDayOf(activityAt, zone ?? here);
  const logsOn = groupByDay(tracking.records.logs, tracking.dateOfLog);
  const plansOn = groupByDay(
    await db.select().from(finishedPlans).where(eq(finishedPlans.accountId, account.id)),
    dateOf,
  );
  const symptomsOn = groupByDay(
    await db.select().from(symptomLogs).where(eq(symptomLogs.accountId, account.id)),
    dateOf,
  );
  const benefitsOn = groupByDay(
    await db.select().from(benefitLogs).where(eq(benefitLogs.accountId, account.id)),
    dateOf,
  );

  return (day: Day): Pick<JourneyDay, 'logs' | 'symptoms' | 'benefits'> => ({
    logs: [
      ...logsOn(day).map((log) => {
        const [label, icon] = activityOf(log);
        return { label, icon, data: named(log.measures) };
      }),
      ...plansOn(day).map(({ label, icon }) => ({ label: `Action plan: ${label}`, icon })),
    ],
    symptoms: symptomsOn(day).flatMap(({ symptomId }) =>
      SYMPTOMS.filter(({ id }) => id === symptomId).map((symptom) => ({ symptom })),
    ),
    benefits: benefitsOn(day).flatMap(({ benefitId }) =>
      BENEFITS.filter(({ id }) => id === benefitId).map((benefit) => ({ benefit })),
    ),
  });
}

function markingsOf(day: Day, tracking: Tracking, isAboutPeriods: boolean): Marking[] {
  const { today, periods, expected } = tracking;
  const isOnHormones = tracking.hormonesOn(day) !== undefined;
  const cycleDay = expected && markCycleDay(day, today, periods, expected, isOnHormones);
  if (isAboutPeriods) return cycleDay ? [cycleDay] : [];
  const use = methodOn(tracking, day);
  const current = tracking.methods.at(-1)?.method;
  const methodDay = use && markMethodDay(use.method, use.assessment, day, today, current);
  const bleeds = cycleDay?.key === 'PERIOD';
  return [methodDay, bleeds && cycleDay].filter((marking) => !!marking);
}

export function journeyRoutes(api: Api) {
  api.get('/journey/stats', { query: statsQuery }, async (call): Promise<JourneyStat[]> => {
    const { startDate } = call.query;
    const from = startDate ? toLocalDay(startDate, call.zone) : Number.NEGATIVE_INFINITY;
    const { periods, days } = await loadTracking(call);
    if (isPeriodView(call)) return cycleStatistics(periods, from);
    return methodStatistics(days.filter(({ day }) => day >= from));
  });

  api.get('/journey', { query: calendarQuery }, async (call): Promise<Journey> => {
    const tracking = await loadTracking(call);
    const isAboutPeriods = isPeriodView(call);
    const [from, to] = rangeOf(call.query, tracking.today);
    const loggedOn = await loadLogsByDay(call, tracking);
    const shown: Marking[] = [];
    const dates: Record<string, JourneyDay> = {};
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
        ...loggedOn(day),
      };
    }
    return { calendar: { dates, journeyCalendarLabels: toLegend(shown) } };
  });
}
