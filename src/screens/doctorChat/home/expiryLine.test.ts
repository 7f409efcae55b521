import { expiryLine } from './expiryLine';

beforeAll(() => jest.useFakeTimers({ now: new Date(2026, 2, 20, 10) }));
afterAll(() => jest.useRealTimers());

test.each([
  [5, 0, 50, undefined],
  [5, 2, 50, '2 free messages expires in 2 days'],
  [5, 1, 24, '1 free message expires in 1 day'],
  [2, 2, 23, ' Expires in 23 hours'],
  [2, 2, 0.5, ' Expires in 30 minutes'],
  [2, 2, -2, ' Expires 2 hours ago'],
  [0, 0, -48, 'Your free messages expired on 18 Mar 2026. To start a conversation, buy more.'],
])('a balance of %d, %d of them free for %d hours', (messageBalance, total, hours, line) => {
  const expiredAt = new Date(Date.now() + hours * 3_600_000).toISOString();
  expect(expiryLine({ messageBalance, expirationMessage: { total, expiredAt } })).toBe(line);
});
