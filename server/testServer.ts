import { createServer } from './app';
import { clock } from './clock';
import { openData } from './data';
import { SEED_PASSWORD } from './seeds/accounts';

const MAIN = '/main/1.9.1/api/v1';

type Answer<T> = { status: number; data: T; message: string; paginator?: { nextPage: number } };

/** A server with the first accounts, on a day that the test chooses, and one of them signed in. */
export async function openServer(email: string, { now, zone = 'Asia/Singapore' } = { now: '' }) {
  clock.set(now || null);
  const server = await createServer({ store: await openData(undefined) });
  let token = '';

  async function ask<T = Record<string, unknown>>(
    method: 'GET' | 'POST' | 'PUT' | 'DELETE',
    path: string,
    payload?: object,
  ): Promise<Answer<T>> {
    const headers = { authorization: `Bearer ${token}`, 'timezone-id': zone };
    const answer = await server.inject({ method, url: `${MAIN}${path}`, payload, headers });
    return { ...answer.json(), status: answer.statusCode };
  }

  async function signIn(who: string) {
    const credentials = { username: who, password: SEED_PASSWORD };
    token = (await ask<{ token: string }>('POST', '/auth/login', credentials)).data.token;
  }

  await signIn(email);
  return {
    ask,
    signIn,
    /** For what is no API: the pages that links open. */
    inject: server.inject.bind(server),
    async close() {
      clock.set(null);
      await server.close();
    },
  };
}
