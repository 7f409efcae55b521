import parseForms from '@fastify/formbody';
import { eq } from 'drizzle-orm';
import type { FastifyInstance, FastifyReply } from 'fastify';
import { z } from 'zod';
import { ActionType } from '#/constants/feedback';
import { email } from '../accounts/schemas';
import type { Account } from '../accounts/tables';
import type { WriteContext } from '../db/store';
import type { Api } from '../http/api';
import { formError, html, sendPage } from '../http/html';
import { text } from '../http/schemas';
import { campaignLogs, studentRegistrations } from './tables';

const LOGS_PATH = '/student-ads-campaign-logs';
const PAGE_PATH = '/site/students-at-nolu';

const campaignLog = z.object({ batchName: text(200).min(1), actionType: z.enum(ActionType) });

export function campaignRoutes(api: Api) {
  api.post(LOGS_PATH, { body: campaignLog }, ({ db, account, body, now }) =>
    db
      .insert(campaignLogs)
      .values({ ...body, accountId: account.id, createdAt: now.toISOString() })
      .returning()
      .get(),
  );

  api.get(LOGS_PATH, ({ db, account }) =>
    db.select().from(campaignLogs).where(eq(campaignLogs.accountId, account.id)),
  );
}

/** The page is open to anyone, so a registration is only hers if it has her address. */
export const forgetStudent = ({ db }: WriteContext, { email: address }: Account) =>
  db.delete(studentRegistrations).where(eq(studentRegistrations.schoolEmail, address));

const registration = z.object({ schoolEmail: email.pipe(z.email().endsWith('.edu.sg')) });

const sendForm = (reply: FastifyReply, error?: string) =>
  sendPage(
    reply,
    'Student@Nolu',
    html`
      <p>Student prices on teleconsultations, STI tests and wellness products, for students at a university, polytechnic or college in Singapore.</p>
      <form method="post">
        <label>School email address <input name="schoolEmail" type="email" required /></label>
        ${formError(error)}
        <button>Register</button>
      </form>`,
  );

/** The registration page that the app shows in its web view. */
export async function studentPages(server: FastifyInstance) {
  server.register(parseForms);
  server.get(PAGE_PATH, (_, reply) => sendForm(reply));

  server.post(PAGE_PATH, async ({ body }, reply) => {
    const { data: student } = registration.safeParse(body);
    if (!student) return sendForm(reply.status(422), 'Please use an address that ends in .edu.sg');
    await server.store.write(({ db, now }) =>
      db
        .insert(studentRegistrations)
        .values({ ...student, createdAt: now.toISOString() })
        .onConflictDoNothing(),
    );
    return sendPage(
      reply,
      'Thank you for registering',
      html`<p>We have saved ${student.schoolEmail}. This copy of Nolu does not verify students, so its prices stay the same.</p>`,
    );
  });
}
