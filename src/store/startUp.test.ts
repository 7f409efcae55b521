import { updates } from '#/platform/updates';
import { createStore } from '.';
import { restoreSignIn, updateScripts } from './startUp';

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
