import { createHash, randomBytes, scrypt, timingSafeEqual } from 'node:crypto';
import { promisify } from 'node:util';

const HASH_LENGTH = 32;

const derive = promisify<string, string, number, Buffer>(scrypt);

export const randomToken = () => randomBytes(32).toString('base64url');

/** Tokens are random and long, so a fast unsalted hash is enough. */
export const hashToken = (token: string) => createHash('sha256').update(token).digest('base64url');

/** Slow on purpose: call it in an endpoint's `prepare`, not in its transaction. */
export async function hashPassword(password: string) {
  const salt = randomBytes(16).toString('base64url');
  const hash = await derive(password, salt, HASH_LENGTH);
  return `${salt}:${hash.toString('base64url')}`;
}

export async function verifyPassword(password: string, passwordHash: string) {
  const [salt = '', hash = ''] = passwordHash.split(':');
  return timingSafeEqual(await derive(password, salt, HASH_LENGTH), Buffer.from(hash, 'base64url'));
}
