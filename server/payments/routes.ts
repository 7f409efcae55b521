import { z } from 'zod';
import { CURRENCY_SYMBOL_KEY } from '#/constants/doctorChat';
import type { MessagePackage, PaymentMethod, PaymentResult } from '#/records/doctorChats';
import { hashToken, randomToken } from '../accounts/secrets';
import type { Api, WriteCall } from '../http/api';
import { invalid, notFound } from '../http/errors';
import { id, idParams, optional, text } from '../http/schemas';
import { findShop, priceOrder } from './catalogue';
import { checkCode, countTry, MASKED_PHONE_NUMBER, sendCode } from './codes';
import {
  creditPaidOrders,
  isPaid,
  markPaid,
  newTransactionId,
  requireOwnOrder,
  updateOrder,
} from './orders';
import { cardProviderRoutes, checkoutPath } from './provider';
import { type MessageOrder, messageOrders } from './tables';

const packageQuery = z.object({ country: optional(text(2)) });
const cartBody = z.object({ products: z.tuple([z.object({ id, quantity: z.literal(1) })]) });
const chargeBody = cartBody.extend({ paymentMethod: text(50) });
const transactionBody = z.object({ transactionId: z.union([text(50), z.int()]).transform(String) });
const codeBody = transactionBody.extend({ otpCode: text(20) });
const withTransaction = { params: idParams, body: transactionBody };

const toPaymentResult = (order: MessageOrder, transaction: object): PaymentResult => ({
  id: order.id,
  payment: { orderId: order.id, transaction: { id: order.transactionId, ...transaction } },
});

const toCodeResult = (order: MessageOrder) =>
  toPaymentResult(order, { otp_mobile_number: MASKED_PHONE_NUMBER });

async function requireTransaction(
  call: WriteCall & { params: { id: number }; body: { transactionId: string } },
) {
  const order = await requireOwnOrder(call, call.params.id);
  if (order.transactionId !== call.body.transactionId) throw notFound('Payment');
  return order;
}

export function paymentRoutes(api: Api) {
  cardProviderRoutes(api);

  api.get('/messages/packages', { query: packageQuery }, ({ account, query }): MessagePackage[] => {
    const shop = findShop(query.country ?? account.profile.country);
    if (!shop) return [];
    return shop.packages.map(({ messageCount, ...item }) => ({
      ...item,
      perPackPrice: item.price / messageCount,
      meta: [{ key: CURRENCY_SYMBOL_KEY, value: shop.currencySymbol }],
    }));
  });

  api.get('/messages/payment-methods', ({ account, origin }): PaymentMethod[] =>
    (findShop(account.profile.country)?.methods ?? []).map(({ icon, ...method }) => ({
      ...method,
      iconUrl: origin + icon,
    })),
  );

  api.post(
    '/messages/credit-checkout',
    { body: cartBody },
    ({ account, body }) => priceOrder(account.profile.country, body.products[0].id).cart,
  );

  api.post('/messages/charges', { body: chargeBody }, async ({ db, account, body, origin }) => {
    const { shop, cart, messageCount } = priceOrder(account.profile.country, body.products[0].id);
    if (!shop.methods.some(({ key }) => key === body.paymentMethod)) {
      throw invalid('Please choose a payment method');
    }
    const secret = randomToken();
    const order = await db
      .insert(messageOrders)
      .values({
        accountId: account.id,
        messageCount,
        total: cart.currencySymbol + cart.total,
        channel: shop.channel,
        secretHash: hashToken(secret),
        transactionId: newTransactionId(),
      })
      .returning()
      .get();
    return toPaymentResult(
      order,
      shop.channel === 'card'
        ? { clientSecret: secret }
        : { mobile_web_checkout_url: origin + checkoutPath(secret) },
    );
  });

  api.get('/messages/:id', { params: idParams }, async (call) => {
    const order = await requireOwnOrder(call, call.params.id);
    return { ...toCodeResult(order), isPaid: isPaid(order) };
  });

  api.post('/messages/:id/after-checkout', { params: idParams }, async (call) => {
    const order = await requireOwnOrder(call, call.params.id);
    if (!isPaid(order)) throw invalid('We have not received this payment', 'not_paid');
    await creditPaidOrders(call, order.id);
  });

  api.post('/messages/:id/confirm-payment', withTransaction, async (call) => {
    const order = await requireTransaction(call);
    return toCodeResult(await sendCode(call, order, order.transactionId));
  });

  api.put('/messages/:id/resend-otp', withTransaction, async (call) =>
    toCodeResult(await sendCode(call, await requireTransaction(call), newTransactionId())),
  );

  api.put(
    '/messages/:id/confirm-payment',
    {
      params: idParams,
      body: codeBody,
      // A refusal rolls the endpoint's transaction back, so the try is counted in one of its own.
      prepare: ({ request, account, params, body }) =>
        request.server.store.write(async ({ db }) =>
          countTry(db, await requireOwnOrder({ db, account }, params.id), body.otpCode),
        ),
    },
    async (call) => {
      const order = await requireTransaction(call);
      if (!isPaid(order)) {
        checkCode(order, call.body.otpCode, call.now);
        await markPaid(call, order);
      }
      return toCodeResult(order);
    },
  );

  api.put('/messages/:id/payment-failed', withTransaction, async (call) => {
    const order = await requireTransaction(call);
    if (isPaid(order)) throw invalid('This order has already been paid');
    await updateOrder(call.db, order, { status: 'failed', code: null });
  });
}
