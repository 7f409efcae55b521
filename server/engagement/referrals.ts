import { randomBytes } from 'node:crypto';
import parseForms from '@fastify/formbody';
import { and, count, eq } from 'drizzle-orm';
import type { FastifyInstance, FastifyReply } from 'fastify';
import { z } from 'zod';
import type { UserReferral } from '#/records/referrals';
import { findAccountByEmail } from '../accounts/accounts';
import { email } from '../accounts/schemas';
import { type SeedContext, seedEmail } from '../accounts/seeds';
import { type Account, accounts } from '../accounts/tables';
import type { Db, WriteContext } from '../db/store';
import type { Api } from '../http/api';
import { notFound } from '../http/errors';
import { formError, html, sendPage } from '../http/html';
import { type PictureRow, picturePath } from '../media/picturePath';
import { invitations, referralCodes } from './tables';

const INVITE_PATH = '/site/invite';

const MILESTONES: [point: number, name: string, picture: PictureRow][] = [
  [5, 'Nolu tote bag', ['ph:tote', 'warm']],
  [10, 'Self-care gift box', ['ph:gift', 'rose']],
  [20, 'Free teleconsultation', ['ph:stethoscope', 'jade']],
];

const newCode = ({ id }: Account) => ({
  accountId: id,
  code: randomBytes(9).toString('base64url'),
});

export const addReferralCode = ({ db }: WriteContext, account: Account) =>
  db.insert(referralCodes).values(newCode(account));

export const forgetInvitation = ({ db }: WriteContext, account: Account) =>
  db.delete(invitations).where(eq(invitations.email, account.email));

export async function seedReferrals({ db, accounts: seeded }: SeedContext) {
  await db.insert(referralCodes).values(Object.values(seeded).map(newCode));
  const friends = ['both', 'period', 'ph', 'us', 'invited', 'patch', 'demo'];
  await db
    .insert(invitations)
    .values(friends.map((name) => ({ email: seedEmail(name), accountId: seeded.pill.id })));
}

async function countFriends(db: Db, { id }: Account) {
  const joined = await db
    .select({ total: count() })
    .from(invitations)
    .innerJoin(accounts, eq(accounts.email, invitations.email))
    .where(and(eq(invitations.accountId, id), eq(accounts.isVerified, true)))
    .get();
  return joined?.total ?? 0;
}

export function referralRoutes(api: Api) {
  api.get('/users/referral', async ({ db, account, origin }): Promise<UserReferral> => {
    const own = await db
      .select()
      .from(referralCodes)
      .where(eq(referralCodes.accountId, account.id))
      .get();
    if (!own) throw notFound('Your referral link');
    const totalRefer = await countFriends(db, account);
    return {
      linkRefer: `${origin}${INVITE_PATH}/${own.code}`,
      description: 'I use Nolu to look after my health, and I think you’d like it too: ',
      milestonesProgress: MILESTONES.map(([point, name, picture], index) => ({
        id: index + 1,
        totalRefer,
        point,
        name,
        image: origin + picturePath('cutout', picture),
        isActive: totalRefer >= point,
      })),
    };
  });
}

const NOT_AN_EMAIL = 'Please enter a valid email address';
const acceptance = z.object({ email: email.pipe(z.email()) });

const sendInvitation = (reply: FastifyReply, error?: string) =>
  sendPage(
    reply,
    'A friend has invited you to Nolu',
    html`
      <p>Enter the email address that you will sign up with, so that it counts towards her rewards. She only sees how many friends have joined.</p>
      <form method="post">
        <label>Email address <input name="email" type="email" autocomplete="email" required /></label>
        ${formError(error)}
        <button>Continue to sign up</button>
      </form>`,
  );

const sendUnknown = (reply: FastifyReply) =>
  sendPage(
    reply.status(404),
    'This invitation no longer works',
    html`<p>You can join Nolu without one.</p><a class="button" href="/signup">Sign up</a>`,
  );

/** The page behind a referral link. */
export async function invitationPages(server: FastifyInstance) {
  const { store } = server;
  type WithCode = { Params: { code: string } };
  const findInviter = (db: Db, code: string) =>
    db.select().from(referralCodes).where(eq(referralCodes.code, code)).get();
  server.register(parseForms);

  server.get<WithCode>(`${INVITE_PATH}/:code`, async ({ params }, reply) =>
    (await findInviter(store.read().db, params.code)) ? sendInvitation(reply) : sendUnknown(reply),
  );

  server.post<WithCode>(`${INVITE_PATH}/:code`, async ({ params, body }, reply) => {
    const { data: friend } = acceptance.safeParse(body);
    if (!friend) return sendInvitation(reply.status(422), NOT_AN_EMAIL);
    const isKnown = await store.write(async ({ db }) => {
      const inviter = await findInviter(db, params.code);
      // An existing user doesn't count, and the page doesn't reveal that she is one.
      if (inviter && !(await findAccountByEmail(db, friend.email))) {
        const invitation = { ...friend, accountId: inviter.accountId };
        await db.insert(invitations).values(invitation).onConflictDoNothing();
      }
      return inviter !== undefined;
    });
    const address = new URLSearchParams(friend);
    return isKnown ? reply.redirect(`/signup?${address}`, 303) : sendUnknown(reply);
  });
}
