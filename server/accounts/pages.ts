import parseForms from '@fastify/formbody';
import { eq } from 'drizzle-orm';
import type { FastifyInstance, FastifyReply } from 'fastify';
import { formError, html, sendPage } from '../http/html';
import { updateAccount } from './accounts';
import { deleteLink, findAccountByLink } from './mailLinks';
import { newPasswordForm } from './schemas';
import { hashPassword } from './secrets';
import { endAllSessions } from './sessions';
import { devices } from './tables';

type WithKey = { Params: { key: string } };

const OPEN_NOLU = html`<a class="button" href="/signin?isNormarUser=true">Open Nolu</a>`;

const sendMessage = (reply: FastifyReply, title: string, message: string) =>
  sendPage(reply, title, html`<p>${message}</p>${OPEN_NOLU}`);

const sendExpired = (reply: FastifyReply) =>
  sendMessage(
    reply.status(404),
    'This link no longer works',
    'Links work for two days, and only the latest one does. Nolu can send you a new one.',
  );

const sendPasswordForm = (reply: FastifyReply, error?: string) =>
  sendPage(
    reply,
    'Choose a new password',
    html`
      <p>Use at least 6 characters without spaces, with a number, a lowercase and an uppercase letter, and a special character.</p>
      <form method="post">
        <label>
          New password
          <input name="password" type="password" autocomplete="new-password" required autofocus />
        </label>
        <label>
          Confirm password
          <input name="confirmPassword" type="password" autocomplete="new-password" required />
        </label>
        ${formError(error)}
        <button>Save password</button>
      </form>`,
  );

/** The pages that the links in mails open. */
export async function accountPages(server: FastifyInstance) {
  const { store } = server;
  server.register(parseForms);

  // The link stays valid after use, because mail programs prefetch links.
  server.get<WithKey>('/account/confirm/:key', async ({ params }, reply) => {
    const isConfirmed = await store.write(async (context) => {
      const account = await findAccountByLink(context, params.key, 'confirm');
      if (account) await updateAccount(context.db, account, { isVerified: true });
      return account !== undefined;
    });
    if (!isConfirmed) return sendExpired(reply);
    const message = 'Thank you. You can now sign in to Nolu with your password.';
    return sendMessage(reply, 'Your email address is confirmed', message);
  });

  server.get<WithKey>('/account/new-password/:key', async ({ params }, reply) => {
    const account = await findAccountByLink(store.read(), params.key, 'new-password');
    return account ? sendPasswordForm(reply) : sendExpired(reply);
  });

  server.post<WithKey>('/account/new-password/:key', async ({ params, body }, reply) => {
    const form = newPasswordForm.safeParse(body);
    if (form.error) return sendPasswordForm(reply.status(422), form.error.issues[0]?.message);
    const passwordHash = await hashPassword(form.data.password);

    const isSaved = await store.write(async (context) => {
      const { db } = context;
      const account = await findAccountByLink(context, params.key, 'new-password');
      if (!account) return false;
      // Opening the link also proves the address.
      const profile = { ...account.profile, needChangeNewPassword: false };
      await updateAccount(db, account, { passwordHash, isVerified: true, profile });
      await deleteLink(db, params.key);
      await endAllSessions(db, account.id);
      await db.delete(devices).where(eq(devices.accountId, account.id));
      return true;
    });
    if (!isSaved) return sendExpired(reply);
    return sendMessage(reply, 'Your new password is set', 'You can now sign in to Nolu with it.');
  });
}
