import * as locale from '#/platform/locale';
import { localServer } from '#/platform/localServer';
import { network } from '#/platform/network';
import {
  forgetRequestsAhead,
  HttpError,
  type HttpRequest,
  removeTokenRequestHeader,
  sendAhead,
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

test('null in a response becomes undefined, which still replaces a stored value', async () => {
  jest.mocked(fetch).mockResolvedValue(new Response('{ "data": [{ "id": 1, "name": null }] }'));
  const response = await sendWhileOfflineUntil(0);
  expect(response).toStrictEqual({ data: [{ id: 1, name: undefined }] });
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
    const headers = new Headers(jest.mocked(fetch).mock.lastCall?.[1]?.headers);
    const { accept, 'cache-control': caching, ...others } = Object.fromEntries(headers);
    expect(accept).toContain('application/json');
    expect(caching).toBe('no-store');
    return others;
  };
  const ofDevice = { 'timezone-id': expect.any(String), 'app-version': expect.any(String) };

  expect(await headersSent()).toEqual({});
  setTokenRequestHeader('hers');
  expect(await headersSent()).toEqual({ ...ofDevice, authorization: 'Bearer hers' });
  removeTokenRequestHeader();
  expect(await headersSent()).toEqual({ ...ofDevice, authorization: '' });
});

test('a request names the time zone in which she is now', async () => {
  setTokenRequestHeader('hers');
  jest.spyOn(locale, 'deviceTimeZone').mockReturnValue('Europe/London');
  await sendWhileOfflineUntil(0);
  const { headers } = jest.mocked(fetch).mock.lastCall?.[1] ?? {};
  expect(new Headers(headers).get('timezone-id')).toBe('Europe/London');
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
  ['an empty body', 200, '', true],
  ['"no content"', 204, null, true],
])('a response with %s and status %d', async (_, status, body, isSuccess) => {
  jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response(body, { status }));
  expect((await sendWhileOfflineUntil(0)) instanceof HttpError).toBe(!isSuccess);
});

test.each([
  ["the API's own message", '{ "message": "This log is gone" }', 404],
  ['an empty body', '', 404],
  ["a gateway's page", '<html>404 Not Found</html>', 502],
])('a 404 with %s counts as %d', async (_, body, expected) => {
  jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response(body, { status: 404 }));
  const failure = await sendWhileOfflineUntil(0);
  expect(failure).toMatchObject({ response: { status: expected } });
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

describe('a request sent ahead', () => {
  const STATUS: HttpRequest = { method: 'GET', url: '/status' };
  const lose = () => {
    throw new TypeError('Failed to fetch');
  };

  beforeEach(() => {
    jest.spyOn(network, 'fetchState').mockResolvedValue({
      isConnected: true,
      isInternetReachable: true,
    });
    jest.mocked(fetch).mockClear();
    setTokenRequestHeader('hers');
  });
  afterEach(() => removeTokenRequestHeader());

  test.each<[string, number, () => void]>([
    ['gives its response to the flow that needs it', 1, () => undefined],
    ['is sent again for another user', 2, () => setTokenRequestHeader('another')],
    ['is sent again after a change', 2, forgetRequestsAhead],
    ['is sent again later', 2, () => jest.advanceTimersByTime(10 * SECOND)],
  ])('%s', async (_, timesSent, happen) => {
    await sendAhead(STATUS, 'hers');
    happen();
    expect(await sendRequest(STATUS)).toEqual({ data: [] });
    expect(fetch).toHaveBeenCalledTimes(timesSent);
    // Each response is used once.
    await sendRequest(STATUS);
    expect(fetch).toHaveBeenCalledTimes(timesSent + 1);
  });

  test.each<[string, number, { isLost?: boolean; ageMs?: number }]>([
    ['its response', 1, {}],
    ['the next response, if its own was lost,', 2, { isLost: true }],
    ['the next response, if its own is too old,', 2, { ageMs: 10 * SECOND }],
  ])('gives %s to as many requests as it was sent for', async (_, timesSent, { isLost, ageMs }) => {
    if (isLost) jest.mocked(fetch).mockImplementationOnce(lose);
    await sendAhead(STATUS, 'hers', 2);
    jest.advanceTimersByTime(ageMs ?? 0);
    for (const expected of [timesSent, timesSent, timesSent + 1]) {
      await sendRequest(STATUS);
      expect(fetch).toHaveBeenCalledTimes(expected);
    }
  });

  test('is sent again if there was no connection, even if it still hangs', async () => {
    const offline = { isConnected: false, isInternetReachable: false };
    jest.mocked(network.fetchState).mockResolvedValueOnce(offline);
    jest.mocked(fetch).mockReturnValueOnce(new Promise(() => undefined));
    sendAhead(STATUS, 'hers');
    await network.fetchState();
    expect(await sendRequest(STATUS)).toEqual({ data: [] });
  });

  test('is sent again if its response was lost, but not after a sign-out', async () => {
    jest.mocked(fetch).mockImplementationOnce(lose);
    await sendAhead(STATUS, 'hers');
    expect(await sendRequest(STATUS)).toEqual({ data: [] });

    jest.mocked(fetch).mockImplementationOnce(lose);
    sendAhead(STATUS, 'hers');
    const response = sendRequest(STATUS);
    removeTokenRequestHeader();
    await expect(response).rejects.toBeInstanceOf(HttpError);
    expect(fetch).toHaveBeenCalledTimes(3);
  });
});

describe('a write', () => {
  const LOG: HttpRequest = { method: 'POST', url: `${localServer}/logs`, body: { value: 'PILL' } };
  const answer = () => new Response('{ "data": {} }');
  const gatewayError = () => new Response('{}', { status: 502 });
  const loginPage = () => new Response('<html>Sign in to this Wi-Fi</html>');
  const noResponse = () => {
    throw new TypeError('Failed to fetch');
  };

  /** Sends a request whose tries get these replies, then repeats of the last one. */
  async function send(request: HttpRequest, ...replies: (() => Response)[]) {
    const fetched = jest.mocked(fetch).mockReset();
    for (const reply of replies) fetched.mockImplementationOnce(async () => reply());
    fetched.mockImplementation(async () => (replies.at(-1) ?? answer)());
    jest.spyOn(network, 'fetchState').mockResolvedValue({
      isConnected: true,
      isInternetReachable: true,
    });
    const result = sendRequest(request).catch((error) => error);
    await jest.advanceTimersByTimeAsync(5 * SECOND);
    const tries = fetched.mock.calls.map(([, init]) => ({
      key: new Headers(init?.headers).get('idempotency-key'),
      body: init?.body,
    }));
    return { hasFailed: (await result) instanceof HttpError, tries, key: tries[0]?.key };
  }

  const otherServer = 'https://api.nolu.example.com/logs';

  test.each<[string, Partial<HttpRequest>, (() => Response)[], number, boolean]>([
    ['whose response is lost is repeated', {}, [noResponse, gatewayError, answer], 3, false],
    ['without a response is repeated twice', {}, [noResponse], 3, true],
    ['that meets a login page is repeated', {}, [loginPage, answer], 2, false],
    ['that is refused is not', {}, [() => new Response('{}', { status: 422 })], 1, true],
    ['to another server is not', { url: otherServer }, [noResponse], 1, true],
  ])('%s', async (_, request, replies, count, hasFailed) => {
    const result = await send({ ...LOG, ...request }, ...replies);
    expect(result.hasFailed).toBe(hasFailed);
    expect(result.key).toBeTruthy();
    expect(result.tries).toEqual(Array(count).fill({ key: result.key, body: '{"value":"PILL"}' }));
  });

  test('keeps its key until it is answered, changed, undone or the user signs out', async () => {
    const { key } = await send(LOG, noResponse);
    expect((await send({ ...LOG, url: `${localServer}/notes` })).key).not.toBe(key);
    expect((await send(LOG)).key).toBe(key);

    const keys = [key];
    const expectNewKey = async (request: HttpRequest, ...replies: (() => Response)[]) => {
      const sent = await send(request, ...replies);
      expect(keys).not.toContain(sent.key);
      keys.push(sent.key);
    };
    await expectNewKey(LOG, noResponse);
    await expectNewKey({ ...LOG, body: { value: 'PATCH' } }, noResponse);
    await expectNewKey({ method: 'DELETE', url: LOG.url }, noResponse);
    await expectNewKey(LOG, noResponse);
    removeTokenRequestHeader();
    await expectNewKey(LOG);
    const created = () => new Response('{}', { status: 201 });
    for (const _ of [1, 2]) await expectNewKey(LOG, created);
    for (const _ of [1, 2]) await expectNewKey({ ...LOG, body: new FormData() }, noResponse);
    for (const _ of [1, 2]) await expectNewKey({ ...LOG, isIdempotent: true }, noResponse);
  });

  test('keeps its key for the second half of a double press', async () => {
    const fetched = jest.mocked(fetch).mockReset();
    fetched.mockImplementation(async () => answer());
    await sendRequest(LOG);
    await sendRequest(LOG);
    await jest.advanceTimersByTimeAsync(SECOND);
    await sendRequest(LOG);
    const [first, second, later] = fetched.mock.calls.map(([, init]) =>
      new Headers(init?.headers).get('idempotency-key'),
    );
    expect(second).toBe(first);
    expect(later).not.toBe(first);
  });

  test('of a draft keeps its key through corrections and other writes, until it is accepted', async () => {
    const draft = { ...LOG, draftId: 'draft' };
    const corrected = { ...draft, body: { value: 'PATCH' } };
    const { key } = await send(draft, noResponse);
    expect((await send(LOG)).key).not.toBe(key);
    expect((await send(corrected, () => new Response('{}', { status: 422 }))).key).toBe(key);
    expect((await send(corrected)).key).toBe(key);
    expect((await send(corrected)).key).not.toBe(key);

    const elsewhere = await send({ ...draft, url: otherServer }, noResponse);
    expect((await send({ ...corrected, url: otherServer })).key).not.toBe(elsewhere.key);
  });

  test.each([
    ['the sign-out', removeTokenRequestHeader],
    ['its time limit', () => jest.advanceTimersByTimeAsync(60 * SECOND)],
  ])('is not repeated after %s', async (_, end) => {
    jest
      .mocked(fetch)
      .mockReset()
      .mockImplementation(
        (_url, init) =>
          new Promise((_resolve, reject) => init?.signal?.addEventListener('abort', reject)),
      );
    const result = sendRequest(LOG).catch((error) => error);
    await jest.advanceTimersByTimeAsync(SECOND);
    await end();
    await jest.advanceTimersByTimeAsync(5 * SECOND);
    expect(await result).toBeInstanceOf(HttpError);
    expect(fetch).toHaveBeenCalledTimes(1);
  });
});
