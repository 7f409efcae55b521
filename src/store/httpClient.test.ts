import { network } from '#/platform/network';
import { HttpError, sendRequest } from './httpClient';

const SECOND = 1_000;

let sentAt: number | undefined;

beforeEach(() => {
  jest.useFakeTimers({ now: 0 });
  sentAt = undefined;
  jest.spyOn(globalThis, 'fetch').mockImplementation(async () => {
    sentAt = Date.now();
    return new Response('{ "data": [] }');
  });
});
afterEach(() => jest.useRealTimers());

/** Asks while the internet is away until that time; unknown counts as away. */
async function askWhileAwayUntil(backAt: number) {
  jest.spyOn(console, 'log').mockImplementation();
  jest.spyOn(network, 'fetchState').mockImplementation(async () => ({
    isConnected: true,
    isInternetReachable: Date.now() >= backAt || null,
  }));
  const asked = sendRequest({ method: 'GET', url: '/' }).catch((error) => error);
  await jest.advanceTimersByTimeAsync(10 * SECOND);
  return asked;
}

test.each([
  ['at once while the internet is there', 0, 0],
  ['as soon as the internet is back', 1.5 * SECOND, 2 * SECOND],
  ['at the last moment', 3 * SECOND, 3 * SECOND],
])('a request goes out %s', async (_, backAt, expected) => {
  expect(await askWhileAwayUntil(backAt)).toEqual({ data: [] });
  expect(sentAt).toBe(expected);
});

test('a request that waits in vain is never sent, and fails without words', async () => {
  const failure = await askWhileAwayUntil(5 * SECOND);
  expect(failure).toBeInstanceOf(HttpError);
  expect(failure).toMatchObject({ message: '', response: undefined });
  expect(sentAt).toBeUndefined();
});
