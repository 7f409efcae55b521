import {
  createCipheriv,
  createDecipheriv,
  createHash,
  randomBytes,
  scrypt,
  timingSafeEqual,
} from 'node:crypto';
import { promisify } from 'node:util';

const HASH_LENGTH = 32;
const CIPHER = 'aes-256-gcm';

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

/** Encrypts with a key of 32 bytes. */
export function encrypt(text: string, key: Buffer) {
  const iv = randomBytes(12);
  const cipher = createCipheriv(CIPHER, key, iv);
  const content = Buffer.concat([cipher.update(text, 'utf8'), cipher.final()]);
  return [iv, cipher.getAuthTag(), content].map((part) => part.toString('base64url')).join('.');
}

export function decrypt(encrypted: string, key: Buffer) {
  const [iv, tag, content] = encrypted.split('.').map((part) => Buffer.from(part, 'base64url'));
  if (!iv || !tag || !content) throw new Error('Not an encrypted text');
  const decipher = createDecipheriv(CIPHER, key, iv, { authTagLength: 16 }).setAuthTag(tag);
  return decipher.update(content, undefined, 'utf8') + decipher.final('utf8');
}
