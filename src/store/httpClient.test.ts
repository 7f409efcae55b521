import { network } from '#/platform/network';
import {
  HttpError,
  removeTokenRequestHeader,
  sendRequest,
  setTokenRequestHeader,
} from './httpClient';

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

/** Sends a request while the network is unreachable (or unknown) until the given time. */
async function sendWhileOfflineUntil(backAt: number, outlivesSignOut = false) {
  jest.spyOn(network, 'fetchState').mockImplementation(async () => ({
    isConnected: true,
    isInternetReachable: Date.now() >= backAt || null,
  }));
  const result = sendRequest({ method: 'GET', url: '/', outlivesSignOut }).catch((error) => error);
  await jest.advanceTimersByTimeAsync(10 * SECOND);
  return result;
}

test.each([
  ['at once while the internet is there', 0, 0],
  ['as soon as the internet is back', 1.5 * SECOND, 2 * SECOND],
  ['at the last moment', 3 * SECOND, 3 * SECOND],
])('a request is sent %s', async (_, backAt, expected) => {
  expect(await sendWhileOfflineUntil(backAt)).toEqual({ data: [] });
  expect(sentAt).toBe(expected);
});

test('a request is never sent while offline, and fails without a message', async () => {
  const failure = await sendWhileOfflineUntil(5 * SECOND);
  expect(failure).toBeInstanceOf(HttpError);
  expect(failure).toMatchObject({ message: '', response: undefined });
  expect(sentAt).toBeUndefined();
});

test('requests carry the token from sign-in until sign-out', async () => {
  const headersSent = async () => {
    await sendWhileOfflineUntil(0);
    const { accept, ...others } = Object.fromEntries(
      new Headers(jest.mocked(fetch).mock.lastCall?.[1]?.headers),
    );
    expect(accept).toContain('application/json');
    return others;
  };
  const ofDevice = { 'timezone-id': expect.any(String), 'app-version': expect.any(String) };

  expect(await headersSent()).toEqual({});
  setTokenRequestHeader('hers');
  expect(await headersSent()).toEqual({ ...ofDevice, authorization: 'Bearer hers' });
  removeTokenRequestHeader();
  expect(await headersSent()).toEqual({ ...ofDevice, authorization: '' });
});

test('a request times out after a minute', async () => {
  jest
    .mocked(fetch)
    .mockImplementation(
      (_, options) =>
        new Promise((_, reject) => options?.signal?.addEventListener('abort', reject)),
    );
  const result = sendWhileOfflineUntil(0);
  await jest.advanceTimersByTimeAsync(60 * SECOND);
  expect(await result).toMatchObject({ name: 'HttpError', response: undefined });
});

test.each([
  ['a web page', 200, '<html>Sign in to this Wi-Fi</html>', false],
  ['an empty body', 200, '', false],
  ['"no content"', 204, null, true],
])('a response with %s and status %d', async (_, status, body, isSuccess) => {
  jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response(body, { status }));
  expect((await sendWhileOfflineUntil(0)) instanceof HttpError).toBe(!isSuccess);
});

test.each([
  ['is cancelled', false, []],
  ['keeps its token if it outlives the sign-out', true, ['Bearer first']],
])('a request that waits while the user changes %s', async (_, outlivesSignOut, tokens) => {
  jest.mocked(fetch).mockClear();
  setTokenRequestHeader('first');
  setTimeout(() => {
    removeTokenRequestHeader();
    setTokenRequestHeader('second');
  }, SECOND / 2);
  await sendWhileOfflineUntil(SECOND, outlivesSignOut);
  const sent = jest.mocked(fetch).mock.calls.map(([, init]) => new Headers(init?.headers));
  expect(sent.map((headers) => headers.get('authorization'))).toEqual(tokens);
});
