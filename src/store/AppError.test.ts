import { Linking } from 'react-native';
import { errorReporting } from '#/platform/errorReporting';
import { closeDialog, openDialogs } from '#/utils/dialogs';
import { AppError } from './AppError';
import { setSentryUser } from './errorReports';
import { HttpError } from './httpClient';
import { openLink } from './openLink';

const reported: unknown[] = [];
const reports = jest.spyOn(errorReporting, 'capture').mockImplementation((error) => {
  reported.push(error);
});

beforeEach(() => {
  reported.length = 0;
  reports.mockClear();
  for (const { id } of openDialogs.get()) closeDialog(id);
  jest.spyOn(errorReporting, 'isReady').mockReturnValue(true);
  jest.spyOn(errorReporting, 'setExtra').mockImplementation((...extra) => reported.push(extra));
  jest.spyOn(errorReporting, 'setUser').mockImplementation((user) => reported.push(user));
});

const request = {
  method: 'POST',
  url: 'https://api.nolu.test/methods/THE_PILL/password?id=7',
  path: 'https://api.nolu.test/methods/:method/password',
  body: { password: 'Secret1!', note: 'bleeding since Monday' },
} as const;
const refusal = { message: 'Too short', statusCode: 'short', fields: { password: ['Too short'] } };

const headers = new Headers({ 'x-request-id': 'r-17', 'set-cookie': 'session=hers' });

const httpError = (status: number, data: object) =>
  new HttpError('No luck', request, { status, headers, data });

test.each([
  ['a refusal', httpError(422, refusal), 'Too short', 422, false],
  ['an expired session', httpError(401, { message: 'Sign in again' }), 'Sign in again', 401, false],
  ['a server error', httpError(500, {}), 'No luck', 500, true],
  ['no connection', new HttpError('Network Error', request), '', undefined, false],
  ['a fault of the app', new TypeError('x is no function'), 'x is no function', 500, true],
  ['a text', 'Not today', 'Not today', 500, true],
  ['anything else that was thrown', Symbol('odd'), 'Symbol(odd)', 500, true],
])('%s', (_, thrown, userMsg, statusCode, isReported) => {
  expect(new AppError(thrown)).toMatchObject({ userMsg, statusCode });
  expect(reports).toHaveBeenCalledTimes(isReported ? 1 : 0);
});

test('field errors are kept, and the caller can override the message', () => {
  const error = new AppError(httpError(422, refusal), 'Please try another one');
  expect(error).toMatchObject({
    userMsg: 'Please try another one',
    customErrCode: 'short',
    contexts: refusal.fields,
  });
});

test('several offline failures show one dialog', () => {
  new AppError(new HttpError('', request));
  new AppError(new HttpError('', request));
  expect(openDialogs.get()).toHaveLength(1);
});

test('a report has field names but no values, and identifies the user by id only', () => {
  setSentryUser(7);
  new AppError(httpError(500, refusal));
  const text = JSON.stringify(reported);
  expect(reported).toContainEqual({ id: '7' });
  expect(text).toContain('password');
  expect(text).toContain('r-17');
  expect(text).not.toMatch(/Secret1!|bleeding|THE_PILL|id=7|hers/);
});

test('a link that fails to open is reported only by its host', async () => {
  const link = 'https://meet.nolu.test/her-room?key=hers';
  jest.spyOn(Linking, 'openURL').mockRejectedValue(new Error(`Unable to open URL: ${link}`));
  expect(await openLink(link, 'Could not open the waiting room')).toBe(false);
  expect(reports).toHaveBeenCalledTimes(1);
  const text = `${reported.join()} ${JSON.stringify(reported)}`;
  expect(text).toContain('Could not open the waiting room meet.nolu.test');
  expect(text).not.toMatch(/her-room|hers/);
});
