import { randomInt } from 'node:crypto';
import { MAX_LENGTH_OTP } from '#/constants/doctorChat';
import { hashToken } from '../accounts/secrets';
import type { Db } from '../db/store';
import { log } from '../dev/log';
import type { WriteCall } from '../http/api';
import { invalid } from '../http/errors';
import { addMinutes } from '../time/days';
import { updateOrder } from './orders';
import type { MessageOrder } from './tables';

const CODE_MINUTES = 5;
const MAX_CODES = 5;
const MAX_TRIES_PER_CODE = 5;

/** The phone of the stand-in wallet. Its text messages go to the dev desk. */
export const MASKED_PHONE_NUMBER = '+639*****0142';

const hashCode = (order: MessageOrder, code: string) => hashToken(order.secretHash + code);

function requireOpen({ status, wallet }: MessageOrder) {
  if (status !== 'pending' || !wallet) {
    throw invalid('This payment is not waiting for a code', 'PAYMENT_CLOSED');
  }
}

/** Sends a new code, which replaces the last one. */
export function sendCode(call: WriteCall, order: MessageOrder, transactionId: string) {
  requireOpen(order);
  if (order.codesSent >= MAX_CODES) {
    throw invalid('Too many codes were requested. Please start again', 'TOO_MANY_CODES');
  }
  const code = String(randomInt(10 ** MAX_LENGTH_OTP)).padStart(MAX_LENGTH_OTP, '0');
  const expiresAt = addMinutes(call.now, CODE_MINUTES).toISOString();
  call.afterCommit(() =>
    log.addMail({
      to: call.account.email,
      subject: `Text message: your code for order #${order.id} is ${code}`,
    }),
  );
  return updateOrder(call.db, order, {
    transactionId,
    code: { hash: hashCode(order, code), expiresAt },
    codesSent: order.codesSent + 1,
    codeTries: 0,
  });
}

/** Counts a try. The same code again is none, because it is sent again after a lost response. */
export async function countTry(db: Db, order: MessageOrder, code: string) {
  const lastTry = hashCode(order, code);
  if (!order.code || order.code.lastTry === lastTry) return;
  await updateOrder(db, order, {
    code: { ...order.code, lastTry },
    codeTries: order.codeTries + 1,
  });
}

/** Throws unless this code pays the order. `order.codeTries` includes this try. */
export function checkCode(order: MessageOrder, code: string, now: Date) {
  requireOpen(order);
  if (order.codeTries > MAX_TRIES_PER_CODE) {
    throw invalid('Too many wrong codes. Please start again', 'TOO_MANY_TRIES');
  }
  if (order.code && order.code.expiresAt <= now.toISOString()) {
    throw invalid('That code has expired. Please ask for a new one', 'EXPIRED_OTP_ERROR');
  }
  if (order.code?.hash !== hashCode(order, code)) {
    throw invalid('That code is not right. Please try again', 'INVALID_OTP_ERROR');
  }
  if (order.wallet === 'empty') {
    throw invalid('There is not enough money in your wallet', 'INSUFFICIENT_BALANCE');
  }
}
