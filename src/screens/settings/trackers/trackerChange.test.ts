import type { TrackingAnswers } from '#/records/users';
import { planTrackerChange, type Track } from './trackerChange';

const periodTracker = { startDate: '2026-03-01', averageCycle: 30, duration: 5 };
const pill = {
  contraceptiveMethodKey: 'THE_PILL',
  selectedCalendarPattern: 'DAYS_28',
  startDate: '2026-02-10',
  dailyAt: '2026-02-10T13:00:00.000Z',
};
const iud = { contraceptiveMethodKey: 'IUD', isHormonal: false, duration: 60 };
const periods = { contraceptiveMethodKey: 'PERIOD_TRACKER', periodTracker };
const withPeriods = { periodTracker, hasPeriodTracker: true };

const PERIOD: Track[] = ['PERIOD_TRACKER'];
const METHOD: Track[] = ['CONTRACEPTION'];
const BOTH = [...PERIOD, ...METHOD];

const saves = (data: object) => ({ record: { isChangedMethod: false, data } });
const asksMethod = { firstQuestion: 'SCREEN_QUESTIONNAIRE_3' };
const asksPeriods = { firstQuestion: 'SCREEN_LAST_PERIOD_QUESTIONNAIRE' };

test.each<[string, TrackingAnswers, Track[], object]>([
  ['pill to periods', pill, PERIOD, { ...asksPeriods, isCombinationTracking: false }],
  [
    'pill with a period history to periods',
    { ...pill, periodTracker },
    PERIOD,
    saves({ contraceptiveMethodKey: 'PERIOD_TRACKER', startDate: '2026-03-01', duration: 5 }),
  ],
  ['periods to a method', periods, METHOD, { ...asksMethod, answers: {} }],
  ['both to the pill keeps the usual time', { ...pill, ...withPeriods }, METHOD, saves(pill)],
  ['both to an IUD keeps its type', { ...iud, ...withPeriods }, METHOD, saves(iud)],
  ['periods to both', periods, BOTH, { ...asksMethod, isCombinationTracking: false }],
  ['nothing to both', {}, BOTH, { ...asksMethod, isCombinationTracking: true }],
  [
    'pill to both keeps the pill answers',
    pill,
    BOTH,
    { ...asksPeriods, isCombinationTracking: true, answers: { ...pill, keepBoth: true } },
  ],
  [
    'pill with a period history to both',
    { ...pill, periodTracker },
    BOTH,
    saves({ ...pill, periodTracker, keepBoth: true }),
  ],
])('%s', (_, saved, chosen, plan) => expect(planTrackerChange(chosen, saved)).toMatchObject(plan));
