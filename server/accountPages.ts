import { readFile } from 'node:fs/promises';
import { dirname, join } from 'node:path';
import serveFolder from '@fastify/static';
import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';
import { checkNewPassword, endLink, findByLink, hashPassword } from './accounts';
import { Refusal } from './answers';
import { clock } from './clock';
import type { Store } from './data';
import { textOf } from './input';

const OPEN_NOLU = '<a class="button" href="/signin?isNormarUser=true">Open Nolu</a>';

const FORM = `
<p>Use at least 6 characters, with a number, a lowercase and an uppercase letter, and a special character.</p>
<form method="post">
  <label>
    New password
    <input name="password" type="password" autocomplete="new-password" required autofocus />
  </label>
  <label>
    Confirm password
    <input name="confirmPassword" type="password" autocomplete="new-password" required />
  </label>
  {{problem}}
  <button>Save password</button>
</form>`;

const formWith = (problem = '') =>
  FORM.replace('{{problem}}', problem && `<p role="alert">${problem}</p>`);

const keyOf = (request: FastifyRequest) => (request.params as { key: string }).key;

/** The small pages that the links in mails open. */
export async function accountPages(server: FastifyInstance, { store }: { store: Store }) {
  const page = await readFile(join(__dirname, 'accountPage.html'), 'utf8');
  const show = (reply: FastifyReply, title: string, content: string) =>
    reply
      .type('text/html')
      .header('cache-control', 'no-store')
      .send(page.replaceAll('{{title}}', title).replace('{{content}}', content));
  const showEnded = (reply: FastifyReply) =>
    show(
      reply.status(404),
      'This link no longer works',
      `<p>Links work for two days, and only the latest one does. Nolu can send you a new one.</p>${OPEN_NOLU}`,
    );

  server.register(serveFolder, {
    root: dirname(require.resolve('@expo-google-fonts/inter/package.json')),
    prefix: '/fonts/',
    decorateReply: false,
  });
  server.addContentTypeParser(
    'application/x-www-form-urlencoded',
    { parseAs: 'string' },
    async (_: FastifyRequest, body: string) => Object.fromEntries(new URLSearchParams(body)),
  );

  // The link stays good for its time, since mail programs open links before their readers do.
  server.get('/confirm/:key', async (request, reply) => {
    const account = findByLink(store.data, keyOf(request), 'confirm', clock.now());
    if (!account) return showEnded(reply);
    account.isVerified = true;
    store.changed();
    const text = '<p>Thank you. You can now sign in to Nolu with your password.</p>';
    return show(reply, 'Your email address is confirmed', text + OPEN_NOLU);
  });

  server.get('/new-password/:key', async (request, reply) => {
    const account = findByLink(store.data, keyOf(request), 'new-password', clock.now());
    return account ? show(reply, 'Choose a new password', formWith()) : showEnded(reply);
  });

  server.post('/new-password/:key', async (request, reply) => {
    const key = keyOf(request);
    const account = findByLink(store.data, key, 'new-password', clock.now());
    if (!account) return showEnded(reply);
    const body = request.body as Record<string, unknown>;
    const password = textOf(body, 'password');
    try {
      checkNewPassword(password, textOf(body, 'confirmPassword'));
    } catch (error) {
      if (!(error instanceof Refusal)) throw error;
      return show(reply.status(422), 'Choose a new password', formWith(error.message));
    }
    account.password = await hashPassword(password);
    // She has shown that the address is hers, and whoever knew the old password is out.
    account.isVerified = true;
    account.profile.needChangeNewPassword = false;
    endLink(store.data, key);
    store.data.sessions = store.data.sessions.filter(({ accountId }) => accountId !== account.id);
    store.changed();
    const text = '<p>You can now sign in to Nolu with it.</p>';
    return show(reply, 'Your new password is set', text + OPEN_NOLU);
  });
}
