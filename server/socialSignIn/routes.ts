import { and, eq, gte, lt } from 'drizzle-orm';
import type { FastifyInstance } from 'fastify';
import { z } from 'zod';
import { SOCIAL_LOGIN_PLATFORMS } from '#/constants/accounts';
import { createAccount, findAccountByEmail, splitName, updateAccount } from '../accounts/accounts';
import { hashPassword, hashToken, randomToken } from '../accounts/secrets';
import { startSession } from '../accounts/sessions';
import type { Api } from '../http/api';
import { invalid } from '../http/errors';
import { optional, parse, text } from '../http/schemas';
import { addMinutes } from '../time/days';
import { socialTokens } from './tables';

const TOKEN_MINUTES = 10;

const provider = z.enum(SOCIAL_LOGIN_PLATFORMS);

const loginForm = z.object({
  provider,
  token: text(4_096),
  name: optional(text(100)),
  preferredName: optional(text(100)),
});

/** The stand-in checks nobody's identity, so each provider has one fixed test account. */
const emailAt = (platform: string) => `${platform.toLowerCase()}@nolu.test`;

/** Simulates the providers' servers for the app's stand-in dialog. */
export async function standInProvider(server: FastifyInstance) {
  server.post('/account/social-token', async ({ body }) => {
    const form = parse(z.object({ provider }), body ?? {});
    const token = randomToken();
    await server.store.write(async ({ db, now }) => {
      await db.delete(socialTokens).where(lt(socialTokens.expiresAt, now.toISOString()));
      const expiresAt = addMinutes(now, TOKEN_MINUTES).toISOString();
      await db.insert(socialTokens).values({ ...form, tokenHash: hashToken(token), expiresAt });
    });
    return { token };
  });
}

export function socialSignInRoutes(api: Api) {
  api.open.post(
    '/auth/social/login',
    // The account gets a password that nobody knows; "Forgot Password?" can replace it.
    { body: loginForm, prepare: () => hashPassword(randomToken()) },
    async (call) => {
      const { db, body, now, prepared: passwordHash } = call;
      const [used] = await db
        .delete(socialTokens)
        .where(
          and(
            eq(socialTokens.tokenHash, hashToken(body.token)),
            eq(socialTokens.provider, body.provider),
            gte(socialTokens.expiresAt, now.toISOString()),
          ),
        )
        .returning();
      if (!used) throw invalid('That sign-in could not be confirmed. Please try again');

      const email = emailAt(body.provider);
      const account =
        (await findAccountByEmail(db, email)) ??
        (await createAccount(call, {
          email,
          passwordHash,
          isVerified: true,
          profile: {
            ...(body.name && splitName(body.name)),
            preferredName: body.preferredName,
            needUpdateProfile: true,
          },
        }));
      // Whoever registered this address without confirming it must not share the account.
      if (!account.isVerified) await updateAccount(db, account, { isVerified: true, passwordHash });

      const user = { email, needUpdateProfile: account.profile.needUpdateProfile };
      return { ...(await startSession(call, account.id)), user };
    },
  );
}
