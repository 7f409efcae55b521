import type { FastifyRequest } from 'fastify';
import { HttpError } from '../http/errors';

const MAX_ATTEMPTS = 20;
const PERIOD_MS = 15 * 60_000;

const attempts = new Map<string, { count: number; until: number }>();

export const isThisMachine = (ip: string) => /^(::ffff:)?127\.|^::1$/.test(ip);

/** Limits how many passwords and mails other devices can try while the server is open to the network. */
export function limitAttempts({ ip }: FastifyRequest) {
  if (isThisMachine(ip)) return;
  const now = Date.now();
  for (const [key, { until }] of attempts) if (until < now) attempts.delete(key);
  const { count, until } = attempts.get(ip) ?? { count: 0, until: now + PERIOD_MS };
  if (count >= MAX_ATTEMPTS) {
    throw new HttpError(429, 'Too many attempts. Please try again in 15 minutes', 'too_many');
  }
  attempts.set(ip, { count: count + 1, until });
}
