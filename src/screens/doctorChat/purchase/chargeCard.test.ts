import type { CardResult } from '#/platform/cardPayments.types';
import { type ChargeOutcome, chargeCard } from './chargeCard';

const succeeded = { paymentIntent: { status: 'Succeeded' } };
const unpaid = { paymentIntent: { status: 'RequiresPaymentMethod' } };
const processing = { paymentIntent: { status: 'Processing' } };
const failed = { error: { message: 'Failed' } };

test.each<[string, CardResult, CardResult, ChargeOutcome]>([
  ['an error after the charge', failed, succeeded, { status: 'paid' }],
  ['a refusal', failed, unpaid, { status: 'refused', message: 'Failed' }],
  [
    "a bank's page that she closed",
    { error: {} },
    unpaid,
    { status: 'refused', message: expect.stringContaining('try again') },
  ],
  ['a charge still in progress', failed, processing, { status: 'unknown', message: 'Failed' }],
  ['no answer to the look-up', failed, failed, { status: 'unknown', message: 'Failed' }],
  [
    'a missing payment, which is not looked up',
    { error: { stripeErrorCode: 'resource_missing', localizedMessage: 'No such payment' } },
    succeeded,
    { status: 'refused', message: 'No such payment' },
  ],
  [
    'an incomplete card',
    { error: { message: 'Failed', localizedMessage: 'Card details not complete' } },
    unpaid,
    { status: 'refused', message: 'Input information is incorrect' },
  ],
])('%s', async (_, confirmed, retrieved, outcome) => {
  const service = { confirmPayment: async () => confirmed, retrievePayment: async () => retrieved };
  expect(await chargeCard(service, 'secret')).toEqual(outcome);
});
