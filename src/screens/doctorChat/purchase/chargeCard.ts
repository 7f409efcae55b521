import type { CardError, CardPayments } from '#/platform/cardPayments.types';

/** "unknown": the confirmation failed and the look-up did not rule out that she is charged. */
export type ChargeOutcome =
  { status: 'paid' } | { status: 'refused' | 'unknown'; message?: string };

const INCOMPLETE = 'Card details not complete';
/** Android closes the bank's page if she comes back to Nolu by its icon. */
const NOT_CONFIRMED =
  "Your bank's page was closed before you confirmed the payment. Please try again, and come back from your bank's app with the app switcher.";

const textOf = ({ message, localizedMessage }: CardError) =>
  [message, localizedMessage].includes(INCOMPLETE)
    ? 'Input information is incorrect'
    : message || localizedMessage;

/** Confirms a payment. An error can follow a successful charge, so the service is asked again. */
export async function chargeCard(
  service: Pick<CardPayments, 'confirmPayment' | 'retrievePayment'>,
  clientSecret: string,
): Promise<ChargeOutcome> {
  const { error, paymentIntent } = await service.confirmPayment(clientSecret);
  if (!error) return { status: paymentIntent ? 'paid' : 'unknown' };
  const message = textOf(error);
  if (error.stripeErrorCode === 'resource_missing') return { status: 'refused', message };

  const retrieved = (await service.retrievePayment(clientSecret)).paymentIntent;
  if (retrieved?.status === 'Succeeded') return { status: 'paid' };
  const isUndecided = !retrieved || retrieved.status === 'Processing';
  if (isUndecided) return { status: 'unknown', message };
  return { status: 'refused', message: message ?? NOT_CONFIRMED };
}
