import { ACCESS_TOKEN_KEY } from '#/constants/storageKeys';
import { push } from '#/platform/push';
import { storage } from '#/platform/storage';
import { createStore } from '#/store';
import { sendRequest, setTokenRequestHeader } from '#/store/httpClient';
import { logout } from './logout';

jest.mock('#/store/httpClient', () => ({
  ...jest.requireActual('#/store/httpClient'),
  sendRequest: jest.fn(async () => ({ data: {} })),
}));
jest.mock('#/platform/protectedStorage', () =>
  jest.requireActual('#/platform/protectedStorage.web'),
);

test.each([
  ['pushes are allowed', true, async () => 'device', { deviceToken: 'device' }],
  ['pushes are not allowed', false, async () => 'device', {}],
  ['the push service fails', true, () => Promise.reject(new Error('No service')), {}],
])('logout ends the sign-in and clears pushes when %s', async (_, isAllowed, getToken, body) => {
  jest.clearAllMocks();
  jest.spyOn(push, 'isAllowed').mockResolvedValue(isAllowed);
  jest.spyOn(push, 'getDeviceToken').mockImplementation(getToken);
  const dismissAll = jest.spyOn(push, 'dismissAll').mockResolvedValue();
  await createStore().dispatch(logout());
  expect(dismissAll).toHaveBeenCalledTimes(1);
  const sent = jest.mocked(sendRequest).mock.calls.map(([request]) => [request.url, request.body]);
  expect(sent).toEqual([[expect.stringContaining('/auth/logout'), body]]);
});

test.each([
  ['forgets her stored sign-in', 'hers', null],
  ["keeps another user's later sign-in", 'of another', 'of another'],
])('logout while her sign-in is being restored %s', async (_, saved, kept) => {
  setTokenRequestHeader('hers');
  await storage.set(ACCESS_TOKEN_KEY, saved);
  await createStore().dispatch(logout());
  expect(await storage.get(ACCESS_TOKEN_KEY)).toBe(kept);
});
