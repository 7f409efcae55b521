import { getCardState } from './cardState';

const sentAt = '2026-03-15T02:00:00Z';
const FIVE_DAYS_LATER = Date.parse('2026-03-20T02:00:00Z');

test.each([
  ['a reminder at exactly five days', { category: 2, target: 7 }, 0, false, false],
  ['a reminder after five days', { category: 2, target: 8 }, 1, true, true],
  ['an old notification', { category: 1, target: 0 }, 1, false, false],
  ['a read notification', { category: 1, target: 0, readAt: sentAt }, 0, true, true],
  ['an old message of conversation 7', { category: 4, target: 7 }, 1, false, false],
  ['a read message', { category: 4, target: 7, readAt: sentAt }, 0, true, false],
])('%s', (_, fields, extraMs, isGreyed, isDisabled) => {
  const entry = { id: 1, title: '', body: '', sentAt, ...fields };
  expect(getCardState(entry, FIVE_DAYS_LATER + extraMs)).toEqual({ isGreyed, isDisabled });
});
