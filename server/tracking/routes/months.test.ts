import type { Journey, JourneyStat } from '#/records/journeys';
import type { ProtectionStatusAnswer } from '#/records/protectionStatuses';
import { tookEveryPill } from '../../checkIn/testCheckIn';
import { openServer, type TestServer } from '../../testServer';
import { clock } from '../../time/clock';
import { addDays } from '../../time/days';

let server: TestServer;
afterEach(() => server.close());

const PILL = { value: 'ACTIVITY_LOG_PILL_TAKEN' };
const PATCH = { value: 'ACTIVITY_LOG_PATCH_APPLIED' };

/** What she logs on each day until the given one, and her status that evening. */
type Stretch = [what: string, until: string, log: object | undefined, status: string, ring: string];

const P = 'PROTECTED';
const A = 'PROTECTION_AFFECTED';
const N = 'NOT_PROTECTED';

const ON_THE_PILL: Stretch[] = [
  ['the last pills of a pack', '03-01', PILL, P, 'Pill taken'],
  ['the break', '03-08', undefined, P, 'Break, day 7 of 7'],
  ['two days late', '03-10', undefined, A, 'Start your new pack'],
  ['the new pack, logged like any other pill', '03-16', PILL, N, 'Use condoms'],
  ['the seventh pill', '03-17', PILL, P, 'Pill taken'],
  ['all the others of the 21', '03-31', PILL, P, 'Pill taken'],
  ['a full break', '04-07', undefined, P, 'Break, day 7 of 7'],
  ['the next pack', '04-15', PILL, P, 'Pill taken'],
  ['a missed week', '04-22', undefined, N, 'Take your pill now'],
];
const ON_THE_PATCH: Stretch[] = [
  ['a first patch', '04-23', PATCH, N, 'Use condoms'],
  ['six days with it', '04-29', undefined, N, 'Use condoms'],
  ['the second patch', '04-30', PATCH, P, 'Patch on'],
  ['a week with it', '05-06', undefined, P, 'Patch on'],
];
const BACK_ON_THE_PILL: Stretch[] = [
  ['a new pack', '05-12', PILL, A, 'Use condoms'],
  ['its seventh pill', '05-13', PILL, P, 'Pill taken'],
];

test('two months with a late pack, a missed week, and a change to the patch and back', async () => {
  server = await openServer('new@nolu.test', { now: '2026-02-27T12:00:00Z' });
  let now = new Date('2026-02-27T13:00:00Z');

  async function use(contraceptiveMethodKey: string, startDate: string, stretches: Stretch[]) {
    const data = { contraceptiveMethodKey, startDate, dailyAt: '2026-02-27T13:00:00Z' };
    await server.request('POST', '/user-answers', { isChangedMethod: true, data });
    await tookEveryPill(server, contraceptiveMethodKey);
    for (const [what, until, log, status, ring] of stretches) {
      for (; now.toISOString().slice(5, 10) <= until; now = addDays(now, 1)) {
        clock.set(now.toISOString());
        if (log) await server.request('POST', '/activity-logs', { ...log, activityAt: now });
      }
      const { data: today } = await server.request<ProtectionStatusAnswer>(
        'GET',
        '/protection-status',
      );
      const { status: protection, upperStatus } = today.protectionStatus ?? {};
      expect([what, protection?.value, upperStatus]).toEqual([what, status, ring]);
    }
    clock.set(addDays(now, -0.1).toISOString());
  }
  await use('THE_PILL', '2026-02-09', ON_THE_PILL);
  await use('THE_PATCH', '2026-04-23', ON_THE_PATCH);
  await use('THE_PILL', '2026-05-07', BACK_ON_THE_PILL);

  const { data: journey } = await server.request<Journey>('GET', '/journey?month=4&year=2026');
  const { dates = {}, journeyCalendarLabels: legend = {} } = journey.calendar ?? {};
  const labelOn = (day: string) => legend[dates[day]?.journeyCalendarLabel?.value ?? '']?.label;
  expect(['2026-04-10', '2026-04-20', '2026-04-26'].map(labelOn)).toEqual([
    'Pill taken',
    'Pill missed',
    'Patch on',
  ]);
  const { data: stats } = await server.request<JourneyStat[]>('GET', '/journey/stats');
  expect(stats.map(({ label, data }) => [label, data?.value])).toEqual([
    ['Pill taken', 57],
    ['Pill missed', 8],
    ['Patch on', 14],
    ['Patch missing', 0],
    ['Protected', 61],
  ]);
}, 60_000);
