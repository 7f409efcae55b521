import { push } from '#/platform/push';
import { createStore } from '#/store';
import { sendRequest } from '#/store/httpClient';
import { logout } from './logout';

jest.mock('#/store/httpClient', () => ({
  ...jest.requireActual('#/store/httpClient'),
  sendRequest: jest.fn(async () => ({ data: {} })),
}));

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
