import type { FastifyInstance } from 'fastify';
import { AL_PILL_TAKEN } from '#/constants/activityLogs';
import { SHOW_PERIOD_KEY } from '#/constants/storageKeys';
import { savedValues } from '#/platform/savedValues';
import { createStore } from '#/store';
import {
  get3RecentActivityLogs,
  getChartLogsData,
  setDateLogAt,
} from '#/store/entities/activityLogs/activityLogs';
import { getSelectedDateLabels } from '#/store/entities/journeys/journeyCalendar';
import {
  getIsPeriodView,
  selectJourneys,
  setIsShowPeriodJourney,
  setJourneyMonthYear,
} from '#/store/entities/journeys/journeys';
import {
  getIsStatusStale,
  getProtectionStatus,
  selectProtectionStatuses,
} from '#/store/entities/protectionStatuses/protectionStatuses';
import { setCurrentUser } from '#/store/entities/users/auth';
import { loginByEmail } from '#/store/entities/users/authRequests';
import { fetchCurrentUserInfo } from '#/store/entities/users/users';
import { setTokenRequestHeader } from '#/store/httpClient';
import { refreshRegistry } from '#/store/refreshRegistry';
import { requestOK } from '#/store/results';
import { getFlashMessage } from '#/store/ui';
import { addDays, formatIOString, getCurrentTimeWithDate, monthOf, today } from '#/utils/dates';
import { sleep } from '#/utils/sleep';
import { SEED_PASSWORD } from '../../../server/accounts/seeds';
import { createServer } from '../../../server/app';
import { addFault, endFaults } from '../../../server/dev/faults';
import { log } from '../../../server/dev/log';
import { switchTrackerView } from './refreshTracker';
import {
  loadBelowMonth,
  loadMonth,
  loadStats,
  loadStatus,
  loadStatusOfDay,
} from './trackerRequests';
import { addUserActivityLogMisc, deleteUserActivityLogMisc } from './trackingChanges';

let server: FastifyInstance;

beforeAll(async () => {
  // Only the date is fixed: the requests need real timers.
  jest.useFakeTimers({
    now: new Date(2026, 2, 20, 10),
    doNotFake: [
      'setTimeout',
      'clearTimeout',
      'setInterval',
      'clearInterval',
      'setImmediate',
      'clearImmediate',
      'nextTick',
      'queueMicrotask',
      'performance',
      'requestAnimationFrame',
      'hrtime',
    ],
  });
  jest.spyOn(console, 'log').mockImplementation();
  server = await createServer();
  const address = await server.listen({ port: 0, host: '127.0.0.1' });
  const send = globalThis.fetch;
  jest.spyOn(globalThis, 'fetch').mockImplementation((url, options) => {
    const { pathname, search } = new URL(String(url));
    return send(`${address}${pathname}${search}`, options);
  });
});
afterEach(() => {
  refreshRegistry.forgetAll();
  endFaults();
});
afterAll(() => server.close());

async function signIn(username: string) {
  const store = createStore();
  const signedIn = await store.dispatch(
    loginByEmail({ data: { username, password: SEED_PASSWORD } }),
  );
  if (!requestOK(signedIn, loginByEmail)) throw new Error('No sign-in');
  const [user] = [signedIn.payload.apiResponseData].flat();
  setTokenRequestHeader(user?.token ?? '');
  await store.dispatch(fetchCurrentUserInfo());
  store.dispatch(setCurrentUser({ token: user?.token }));
  log.clear();
  return store;
}

/** A change resolves with the status; this waits for the follow-up requests. */
async function refreshed() {
  while (!requestNames().at(-1)?.endsWith('/protection-status/upper')) await sleep(1);
}

const requestNames = () =>
  log.requests.map(({ method, path }) => `${method} ${path.split('/v1')[1]}`);
const takePill = () =>
  addUserActivityLogMisc({
    data: { value: AL_PILL_TAKEN, activityAt: getCurrentTimeWithDate() },
  });

test('logging and deleting a pill each refresh all derived data', async () => {
  const { dispatch, getState } = await signIn('pill@nolu.test');
  const headline = () => getProtectionStatus(getState())?.upperStatus;
  dispatch(setDateLogAt(formatIOString(today())));
  dispatch(setJourneyMonthYear(monthOf(today())));
  await dispatch(loadStatus());
  const untaken = headline();
  log.clear();
  await dispatch(takePill());
  await refreshed();

  expect(requestNames().slice(0, 5)).toEqual([
    'POST /activity-logs',
    'GET /protection-status',
    'GET /action-plans',
    'GET /journey',
    'GET /journey',
  ]);
  expect(headline()).toBe('Pill taken');
  expect(getSelectedDateLabels(getState())).toContainEqual(
    expect.objectContaining({ label: 'Pill Taken', icon: 'pill-taken' }),
  );
  expect(getChartLogsData(getState()).at(-1)).toMatchObject({ isActive: true });

  const [pill] = get3RecentActivityLogs(getState());
  await dispatch(deleteUserActivityLogMisc({ id: pill?.id ?? 0 }));
  await refreshed();
  expect(get3RecentActivityLogs(getState())).toEqual([]);
  expect(headline()).toBe(untaken);
});

test('a rejected log keeps its error message through the refresh', async () => {
  const { dispatch, getState } = await signIn('pill@nolu.test');
  addFault({ method: 'POST', path: '/activity-logs', status: 500, body: { message: 'Not now' } });
  const result = await dispatch(takePill());
  await refreshed();

  expect(requestOK(result, addUserActivityLogMisc)).toBe(false);
  expect(selectProtectionStatuses(getState()).data.protectionStatus).toBeDefined();
  expect(getFlashMessage(getState())?.message).toContain('Not now');
});

test('a saved log shows no error message when the refresh fails, as Today says so', async () => {
  const { dispatch, getState } = await signIn('pill@nolu.test');
  addFault({ method: 'GET', status: 500 });
  const result = await dispatch(takePill());
  // Journey is reloaded last.
  while (!getState().ui.requests[loadStats.typePrefix]?.error) await sleep(1);

  expect(requestOK(result, addUserActivityLogMisc)).toBe(true);
  expect(getIsStatusStale(getState())).toBe(true);
  expect(getFlashMessage(getState())?.message).toBeFalsy();
});

test('the ring shows the last selected day, whichever response arrives first', async () => {
  const { dispatch, getState } = await signIn('pill@nolu.test');
  await dispatch(loadStatusOfDay());
  const ofToday = getProtectionStatus(getState());
  addFault({ path: '/protection-status/upper', delayMs: 100, times: 1 });
  dispatch(setDateLogAt(formatIOString(addDays(today(), -1))));
  const slow = dispatch(loadStatusOfDay());
  dispatch(setDateLogAt(formatIOString(today())));
  await dispatch(loadStatusOfDay());
  await slow;
  expect(getProtectionStatus(getState())).toEqual(ofToday);
});

test('the view choice of a user who tracks both survives a restart', async () => {
  const { dispatch, getState } = await signIn('both@nolu.test');
  await dispatch(switchTrackerView());
  expect(getIsPeriodView(getState())).toBe(true);
  const ofView = log.requests.filter(({ path }) => !path.endsWith('/cycle-history'));
  expect(ofView.every(({ query }) => query.methodKey === 'PERIOD_TRACKER')).toBe(true);
  expect(await savedValues.get(SHOW_PERIOD_KEY)).toBe(true);

  await dispatch(switchTrackerView());
  expect(getIsPeriodView(getState())).toBe(false);
  expect(log.requests.at(-1)?.query).not.toHaveProperty('methodKey');
});

test('pill data never appears in the period view', async () => {
  const { dispatch, getState } = await signIn('both@nolu.test');
  await Promise.all([dispatch(loadMonth()), dispatch(loadBelowMonth())]);
  addFault({ path: '/journey', status: 500 });
  await dispatch(switchTrackerView());

  const { byMonthData, progress, statsAllTime } = selectJourneys(getState());
  expect([byMonthData, progress, statsAllTime]).toEqual([{}, {}, undefined]);
});

test('a stale view flag is ignored for a user who does not track periods', async () => {
  const { dispatch, getState } = await signIn('pill@nolu.test');
  dispatch(setIsShowPeriodJourney({ value: true }));
  expect(getIsPeriodView(getState())).toBe(false);
});
