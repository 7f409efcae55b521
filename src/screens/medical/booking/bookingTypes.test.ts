import { bookingTypeOf } from './bookingTypes';

test.each([
  [{ type: '5' }, 'up to 5 minutes'],
  [{ type: '5', methodKey: 'BIRTH_CONTROL_REFILL' }, '12 months or more'],
  [{ type: '10', methodKey: 'BIRTH_CONTROL_REFILL' }, 'costs $20'],
  [{ type: '0' }, '12 months or more'],
] as const)('%j is the booking with "%s"', (params, text) => {
  expect(bookingTypeOf(params).descriptions[0]).toContain(text);
});
