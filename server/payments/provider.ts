// Stands in for the payment providers: a card service, and a web checkout. No money moves.
import { and, eq } from 'drizzle-orm';
import type { FastifyInstance } from 'fastify';
import { z } from 'zod';
import { hashToken } from '../accounts/secrets';
import type { Db } from '../db/store';
import type { Api } from '../http/api';
import { appLink } from '../http/appLinks';
import { html, sendPage } from '../http/html';
import { parse, text } from '../http/schemas';
import { isPaid, markPaid, updateOrder } from './orders';
import { type MessageOrder, messageOrders } from './tables';

const findBySecret = (db: Db, channel: MessageOrder['channel'], secret: string) =>
  db
    .select()
    .from(messageOrders)
    .where(and(eq(messageOrders.secretHash, hashToken(secret)), eq(messageOrders.channel, channel)))
    .get();

const cardPayment = z.object({ clientSecret: text(100) });
const cardCharge = cardPayment.extend({
  outcome: z.enum(['succeeds', 'declined', 'errorAfterCharge']),
});

const SUCCEEDED = { paymentIntent: { status: 'Succeeded' } };
const MISSING = { error: { stripeErrorCode: 'resource_missing', message: 'No such payment' } };

export function cardProviderRoutes({ open }: Api) {
  open.post('/test-cards/confirm', { body: cardCharge }, async (call) => {
    const { db, body } = call;
    const order = await findBySecret(db, 'card', body.clientSecret);
    if (!order || order.status === 'failed') return MISSING;
    if (isPaid(order)) return SUCCEEDED;
    if (body.outcome === 'declined') return { error: { message: 'Your card was declined.' } };
    await markPaid(call, order);
    return body.outcome === 'succeeds' ? SUCCEEDED : { error: { message: 'Connection lost' } };
  });

  open.post('/test-cards/retrieve', { body: cardPayment }, async ({ db, body }) => {
    const order = await findBySecret(db, 'card', body.clientSecret);
    if (!order) return MISSING;
    return isPaid(order) ? SUCCEEDED : { paymentIntent: { status: 'RequiresPaymentMethod' } };
  });
}

type Outcome = {
  key: string;
  label: string;
  returnTo: string;
  pays?: true;
  wallet?: MessageOrder['wallet'];
};

const OUTCOMES: Outcome[] = [
  { key: 'code', label: 'Pay with a code', returnTo: 'otpConfirm', wallet: 'funded' },
  { key: 'paid', label: 'Pay at once', returnTo: 'paymentStatus', pays: true },
  { key: 'home', label: 'Pay and return to Dr Chat', returnTo: 'doctorChatMain', pays: true },
  {
    key: 'empty',
    label: 'Try a code with an empty wallet',
    returnTo: 'otpConfirm',
    wallet: 'empty',
  },
  { key: 'failed', label: 'Let the payment fail', returnTo: 'paymentFailed' },
  { key: 'cancel', label: 'Cancel', returnTo: 'purchaseCredits' },
];

export const checkoutPath = (secret: string) => `/site/pay/${secret}`;

const checkoutParams = z.object({ secret: text(100), outcome: text(100).optional() });

/** An order that is settled has only one way back, whichever link is pressed. */
function returnPathOf(order: MessageOrder, outcome: Outcome) {
  if (isPaid(order)) return 'paymentStatus';
  return order.status === 'failed' ? 'paymentFailed' : outcome.returnTo;
}

export function serveWebCheckout(server: FastifyInstance) {
  server.get(`${checkoutPath(':secret')}/:outcome?`, async (request, reply) => {
    const { secret, outcome: key } = parse(checkoutParams, request.params);
    const outcome = OUTCOMES.find((candidate) => candidate.key === key);
    const order = await server.store.write(async (context) => {
      const found = await findBySecret(context.db, 'web', secret);
      if (found?.status !== 'pending') return found;
      if (outcome?.pays) await markPaid(context, found);
      if (outcome?.wallet) await updateOrder(context.db, found, { wallet: outcome.wallet });
      return found;
    });

    if (!order) {
      const content = html`<p>Please go back and check out again.</p>`;
      return sendPage(reply.status(404), 'This payment was not found', content);
    }
    if (outcome) {
      const query = `orderId=${order.id}&transactionId=${order.transactionId}`;
      return reply.redirect(appLink(`${returnPathOf(order, outcome)}?${query}`));
    }
    const links = OUTCOMES.map(
      ({ key, label }) =>
        html`<a class="button" href="${checkoutPath(secret)}/${key}">${label}</a>`,
    );
    return sendPage(
      reply,
      `Pay ${order.total}`,
      html`<style>
          svg { margin-bottom: 24px; }
          .button + .button { margin-top: 8px; padding: 11px; border: 1px solid; background: none; color: #457672; }
        </style>
        <p>This test checkout takes no money. Choose how order #${order.id} ends. Codes arrive on the dev desk, beside the mails.</p>
        ${links}`,
    );
  });
}
