import { AppState } from 'react-native';
import { followTimeZone } from './followTimeZone';

const PERIOD_MS = 19 * 24 * 60 * 60_000;

test('after a flight, dates have the offset of the new time zone', () => {
  let offset = -480;
  // Like the phones' engine, which asks the system only about periods that it hasn't cached.
  const cache = new Map<number, number>();
  jest.spyOn(Date.prototype, 'getTimezoneOffset').mockImplementation(function (this: Date) {
    const period = Math.floor(this.getTime() / PERIOD_MS);
    const known = cache.get(period) ?? offset;
    cache.delete(period);
    cache.set(period, known);
    const [oldest] = cache.keys();
    if (cache.size > 32 && oldest !== undefined) cache.delete(oldest);
    return known;
  });
  const listen = jest.spyOn(AppState, 'addEventListener');
  followTimeZone();
  const [, returnToApp] = listen.mock.calls[0] ?? [];

  expect(new Date().getTimezoneOffset()).toBe(-480);
  offset = 300;
  expect(new Date().getTimezoneOffset()).toBe(-480);
  returnToApp?.('active');
  expect(new Date().getTimezoneOffset()).toBe(300);
});
