import { updates } from '#/platform/updates';
import { createStore } from '.';
import { selectProtectionStatuses } from './entities/protectionStatuses/protectionStatuses';
import * as savedSignIn from './entities/users/savedSignIn';
import { restoreSignIn, sendFirstRequests, updateScripts } from './startUp';

const failed = async () => {
  throw new Error('It failed');
};
const json = (status: number, body: unknown) => async () => Response.json(body, { status });

afterEach(() => jest.restoreAllMocks());

test.each<[string, () => void]>([
  ['cannot be checked', () => jest.spyOn(updates, 'check').mockImplementation(failed)],
  [
    'cannot be installed',
    () => {
      jest.spyOn(updates, 'check').mockResolvedValue('v2');
      jest.spyOn(updates, 'install').mockImplementation(failed);
    },
  ],
])('an update that %s does not keep the app from starting', async (_, prepare) => {
  prepare();
  const { dispatch, getState } = createStore();
  await updateScripts(dispatch, jest.fn());
  expect(getState().ui.isInitCodePushDone).toBe(true);
});

test.each<[string, typeof fetch]>([
  ['a server that cannot be reached', failed],
  ['a server in trouble', json(500, { message: 'Oops' })],
  ['a response without the settings', json(200, null)],
])('%s does not keep the app from starting', async (_, respond) => {
  jest.spyOn(globalThis, 'fetch').mockImplementation(respond);
  const { dispatch, getState } = createStore();
  await restoreSignIn(dispatch, new AbortController().signal);
  expect(getState().ui).toMatchObject({ isInitAppDone: true, isOutdated: false });
});

test.each([
  ['stores her status before Today requests it', 200, 'Protected'],
  ['stores no status if it cannot restore the sign-in', 500, undefined],
])('the start %s', async (_, userStatus, upperStatus) => {
  const saved = { token: 'hers', wpToken: '' };
  jest.spyOn(savedSignIn, 'lookupSavedCredential').mockResolvedValue(saved);
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (url) => {
    const status = String(url).includes('/auth') ? userStatus : 200;
    const data = { roles: [], protectionStatus: { upperStatus: 'Protected' } };
    return Response.json({ data }, { status });
  });
  const { dispatch, getState } = createStore();
  await sendFirstRequests();
  await restoreSignIn(dispatch, new AbortController().signal);
  await new Promise(setImmediate);
  const { data } = selectProtectionStatuses(getState());
  expect(data.protectionStatus?.upperStatus).toBe(upperStatus);
});
