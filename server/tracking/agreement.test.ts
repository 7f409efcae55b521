import type { ActionPlan } from '#/records/actionPlans';
import type { AppNotificationHistory } from '#/records/appNotifications';
import type { CheckIn } from '#/records/checkIn';
import type { ProtectionStatusAnswer } from '#/records/protectionStatuses';
import { openServer, type TestServer } from '../testServer';
import { addHours } from '../time/days';
import type { ActivityCode, MethodKey } from './rules/methods';

let server: TestServer;
afterEach(() => server.close());

const DAYS = 50;
/** In the morning she takes an emergency pill with ulipristal, and does the same as before in the days after it. */
const EMERGENCY_ON = 35;
/** Midnight in Singapore. */
const FIRST = new Date('2026-03-19T16:00:00Z');
const timeOn = (day: number, hour: number) => addHours(FIRST, day * 24 + hour).toISOString();

/** What she logs when the ring asks for a dose, or for a removal. */
const LOGS: Partial<Record<MethodKey, [dose: ActivityCode, removal?: ActivityCode]>> = {
  THE_PILL: ['ACTIVITY_LOG_PILL_TAKEN'],
  MINI_PILL: ['ACTIVITY_LOG_PILL_TAKEN'],
  THE_PATCH: ['ACTIVITY_LOG_PATCH_APPLIED', 'ACTIVITY_LOG_PATCH_OFF'],
  THE_RING: ['ACTIVITY_LOG_RING_INSERTED', 'ACTIVITY_LOG_RING_REMOVED'],
};
const REMOVAL = /^Take it o|out\?$/;
const DATE = /\w{3} \d+ \w{3}/;

async function look(contraceptiveMethodKey: MethodKey) {
  const { data } = await server.request<ProtectionStatusAnswer>('GET', '/protection-status');
  const status = data.protectionStatus ?? {};
  const { upperStatus = '', shortMessage = '', message, border, question } = status;
  const advice = message?.message ?? '';
  const plans = await server.request<ActionPlan[]>('GET', '/action-plans');
  const notices = await server.request<AppNotificationHistory[]>('GET', '/user/notifications');
  const unread = notices.data.filter(({ readAt }) => !readAt);
  const checkIn = { contraceptiveMethodKey };
  const asked = await server.request<CheckIn>('POST', '/user-questionnaires', checkIn);
  return {
    headline: upperStatus,
    note: shortMessage,
    advice,
    hasCheckIn: question === 'CHECK_IN',
    isPending: border === 'dashed',
    isInPlan: plans.data.some(({ questionnaire }) => {
      const steps = questionnaire.flatMap(({ question }) => question.split('\n'));
      return advice.split('\n').every((step) => steps.includes(step));
    }),
    hasReminder: unread.some(({ title }) => title.startsWith('It’s time to')),
    packReminder: unread.find(({ title }) => title === 'Is your next pack ready?')?.body,
    asked: asked.data.options?.map(({ value }) => value) ?? [],
  };
}

/** Where the others contradict the ring. */
function contradictions(seen: Awaited<ReturnType<typeof look>>, isAfterUsualTime: boolean) {
  const {
    headline,
    note,
    advice,
    isPending,
    isInPlan,
    hasReminder,
    packReminder,
    hasCheckIn,
    asked,
  } = seen;
  const newPackOn = note.startsWith('New ') && note.match(DATE)?.[0];
  return [
    !isInPlan && `no plan says "${advice}"`,
    hasReminder && !isPending && 'a reminder asks for more',
    isAfterUsualTime && isPending && !hasReminder && !REMOVAL.test(headline) && 'no reminder',
    packReminder && newPackOn && !packReminder.includes(newPackOn) && packReminder,
    advice.includes('check-in') && asked.length === 0 && 'there is no check-in',
    hasCheckIn !== asked.length > 0 && 'the status and the check-in disagree',
  ].filter(Boolean);
}

/** She logs at 9 PM what the ring asks for, except on the days that she forgets, and answers each check-in. */
test.each<[MethodKey, string, number[]]>([
  ['THE_PILL', '2026-03-09', [6, 7, 8, 27]],
  ['MINI_PILL', '2026-03-09', [6, 20, 21, 22, 23]],
  ['THE_PATCH', '2026-03-16', [3, 4, 5, 6, 17]],
  ['THE_RING', '2026-03-16', [24, 25, 26]],
])(
  '%s: for seven weeks, ring, reminders, check-in and plan agree',
  async (method, startDate, forgotten) => {
    server = await openServer('new@nolu.test', { now: timeOn(0, 9) });
    await server.request('POST', '/user-answers', {
      data: { contraceptiveMethodKey: method, startDate, dailyAt: timeOn(0, 21) },
    });
    const found: string[] = [];
    for (let day = 0; day < DAYS; day++) {
      for (const hour of [9, 21.1]) {
        await server.desk('clock', { now: timeOn(day, hour) });
        const seen = await look(method);
        for (const fault of contradictions(seen, hour > 21)) {
          found.push(`day ${day}, ${hour} h, "${seen.headline}", "${seen.note}": ${fault}`);
        }
        if (hour === 9 && seen.asked.length > 0) {
          const taken = day === 0 ? seen.asked : [];
          const answer = { contraceptiveMethodKey: method, selectedOptions: taken };
          await server.request('POST', '/user-questionnaires/answer', answer);
        }
        if (hour === 9 && day === EMERGENCY_ON) {
          const log = {
            value: 'ACTIVITY_LOG_PLAN_B',
            isUlipristal: true,
            activityAt: timeOn(day, 9),
          };
          await server.request('POST', '/activity-logs', log);
        }
        const hoursSince = (day - EMERGENCY_ON) * 24 + hour - 9;
        if (seen.headline.startsWith('Wait') !== (hoursSince > 0 && day < EMERGENCY_ON + 5)) {
          found.push(`day ${day}, ${hour} h, "${seen.headline}": not the days of the wait`);
        }
        if (hour > 21 && seen.isPending && !forgotten.includes(day)) {
          const [dose, removal] = LOGS[method] ?? [];
          const value = REMOVAL.test(seen.headline) ? removal : dose;
          const isNewPack = /(new|next) pack/i.test(seen.headline);
          // On the hour, so that no look falls on the limit of 48 hours.
          const activityAt = timeOn(day, 21);
          await server.request('POST', '/activity-logs', { value, isNewPack, activityAt });
        }
      }
    }
    expect(found).toEqual([]);
  },
  120_000,
);
