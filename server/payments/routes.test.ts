import type { MessageBalance, PaymentResult } from '#/records/doctorChats';
import { log } from '../dev/log';
import { openServer, type TestServer } from '../testServer';
import { AUTOMATIC_CREDIT_DELAY_MS } from './orders';

let server: TestServer;

async function open(email: string) {
  server = await openServer(email, { base: 'doctorChat' });
}
afterEach(() => server.close());

const getBalance = async () =>
  (await server.request<MessageBalance>('GET', '/messages-balances')).data.messageBalance;

const charge = (paymentMethod: string, id: number) =>
  server.request<PaymentResult>('POST', '/messages/charges', {
    paymentMethod,
    products: [{ id, quantity: 1 }],
  });

const complete = async (orderId: number) =>
  (await server.request('POST', `/messages/${orderId}/after-checkout`, {})).status;

describe('by card', () => {
  beforeEach(() => open('pill@nolu.test'));

  async function payOrder(outcome: string) {
    const { id, payment } = (await charge('card', 2)).data;
    const clientSecret = payment?.transaction?.clientSecret;
    await server.request('POST', '/test-cards/confirm', { clientSecret, outcome });
    return { id, transactionId: payment?.transaction?.id };
  }

  test('an unpaid order gives no credit', async () => {
    expect(await complete((await payOrder('declined')).id)).toBe(422);
    expect(await getBalance()).toBe(5);
  });

  test('a paid order is credited once, and can no longer fail', async () => {
    const { id, transactionId } = await payOrder('succeeds');
    const failed = await server.request('PUT', `/messages/${id}/payment-failed`, { transactionId });
    expect(failed.status).toBe(422);
    expect(await Promise.all([complete(id), complete(id)])).toEqual([200, 200]);
    expect(await getBalance()).toBe(8);
  });

  test('a paid order is credited although the app never asks, and not again if it does', async () => {
    jest.useFakeTimers({ advanceTimers: true });
    await payOrder('declined');
    const { id } = await payOrder('errorAfterCharge');
    jest.advanceTimersByTime(AUTOMATIC_CREDIT_DELAY_MS);
    jest.useRealTimers();
    // Writes run in turn, so this one ends after the credit.
    await charge('card', 2);
    expect(await getBalance()).toBe(8);
    expect(await complete(id)).toBe(200);
    expect(await getBalance()).toBe(8);
  });

  test.each([
    ['GET', ''],
    ['POST', '/after-checkout'],
    ['POST', '/confirm-payment'],
    ['PUT', '/confirm-payment'],
    ['PUT', '/resend-otp'],
    ['PUT', '/payment-failed'],
  ] as const)("%s order%s does not find another user's order", async (method, path) => {
    const { id, transactionId } = await payOrder('succeeds');
    const { request } = await server.signIn('both@nolu.test');
    const body = { transactionId, otpCode: '123456' };
    expect((await request(method, `/messages/${id}${path}`, body)).status).toBe(404);
    expect((await request('GET', '/messages-balances')).data.messageBalance).toBe(2);
  });

  test("another country's package or method is refused", async () => {
    expect((await charge('card', 4)).status).toBe(422);
    expect((await charge('wallet', 2)).status).toBe(422);
  });
});

describe('with a one-time code', () => {
  beforeEach(() => open('ph@nolu.test'));

  const lastCode = () => log.mails.at(-1)?.subject.slice(-6);

  async function startOrder(outcome = 'code') {
    const { id, payment } = (await charge('wallet', 4)).data;
    const transactionId = payment?.transaction?.id;
    await server.inject(`${payment?.transaction?.mobile_web_checkout_url}/${outcome}`);
    const path = `/messages/${id}/confirm-payment`;
    await server.request('POST', path, { transactionId });
    const submit = async (otpCode = lastCode(), transaction = transactionId) =>
      (await server.request('PUT', path, { transactionId: transaction, otpCode })).statusCode;
    return { id, transactionId, submit };
  }

  test('a code expires, and a new one replaces the transaction', async () => {
    const { id, transactionId, submit } = await startOrder();
    await server.desk('clock', { now: '2026-03-20T02:06:00Z' });
    expect(await submit()).toBe('EXPIRED_OTP_ERROR');
    expect(await complete(id)).toBe(422);

    const { data } = await server.request<PaymentResult>('PUT', `/messages/${id}/resend-otp`, {
      transactionId,
    });
    expect(await submit()).toBe('not_found');
    expect(await submit(lastCode(), data.payment?.transaction?.id)).toBeUndefined();
    await complete(id);
    expect(await getBalance()).toBe(8);
  });

  test('five wrong tries use the code up', async () => {
    const { id, submit } = await startOrder();
    for (let count = 0; count < 5; count += 1) {
      for (const repeat of ['first', 'after a lost response']) {
        expect([repeat, await submit(`wrong ${count}`)]).toEqual([repeat, 'INVALID_OTP_ERROR']);
      }
    }
    expect(await submit()).toBe('TOO_MANY_TRIES');
    expect(await complete(id)).toBe(422);
  });

  test('the right code does not pay from an empty wallet', async () => {
    const { id, submit } = await startOrder('empty');
    expect(await submit()).toBe('INSUFFICIENT_BALANCE');
    expect(await complete(id)).toBe(422);
  });
});
