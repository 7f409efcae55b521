import { bookingTypeOf, noSlotMessage } from './bookingTypes';

test.each([
  [{ type: '5' }, 'up to 5 minutes'],
  [{ type: '5', methodKey: 'BIRTH_CONTROL_REFILL' }, '12 months or more'],
  [{ type: '10', methodKey: 'BIRTH_CONTROL_REFILL' }, 'costs $20'],
  [{ type: '0' }, '12 months or more'],
] as const)('%j is the booking with "%s"', (params, text) => {
  expect(bookingTypeOf(params).descriptions[0]).toContain(text);
});

const PILLS = { key: 1, label: 'Birth Control Pills', methodKey: 'BIRTH_CONTROL_REQUEST' };

test.each([
  ['BIRTH_CONTROL_REQUEST', PILLS, 'want (Birth Control Pills) (P)'],
  ['BIRTH_CONTROL_REFILL', { ...PILLS, isRefill: true }, 'want (Birth Control Pills) (P)'],
  ['BIRTH_CONTROL_REFILL', PILLS, 'want  (P)'],
  ['STI_TELECONSULTATION', PILLS, 'want  (P)'],
  ['BIRTH_CONTROL_REQUEST', null, 'want  (P)'],
] as const)('no slot of %s suits her, who comes from %j', (methodKey, product, end) => {
  const message = noSlotMessage(bookingTypeOf({ type: '30' }), methodKey, product);
  expect(message.slice(-end.length)).toBe(end);
});
