import type { FastifyRequest } from 'fastify';
import { invalid } from './errors';

/** JSON's escapes for half an emoji and for NUL. */
const ILL_FORMED = /\\u(d[89a-f]|0000)/;

function isWellFormed(input: unknown) {
  try {
    return !ILL_FORMED.test(JSON.stringify(input).replaceAll('\\\\', ''));
  } catch {
    // Nested too deeply.
    return false;
  }
}

/** The database's library cuts a text at a NUL, and can end the process over half an emoji. */
export async function requireWellFormed({ body, query, params }: FastifyRequest) {
  if (!isWellFormed([body, query, params])) throw invalid('That could not be read');
}
