/*
 * Sets up the routes around the chat: countries, balance, waiting list and survey, with the chat's
 * own routes added by chatRoutes. The survey pays out through addCredits, and a stored answer is
 * what marks it as done.
 */
import { eq } from 'drizzle-orm';
import { z } from 'zod';
import type { Api, Call } from '../http/api';
import { invalid } from '../http/errors';
import { text } from '../http/schemas';
import { chatRoutes } from './chatRoutes';
import { addCredits, getBalance } from './credits';
import { chatSurveys, chatWaitingList } from './tables';

/** The countries that have the doctor chat. */
const COUNTRIES = [{ code: 'SG' }, { code: 'PH' }];

const SURVEY_REWARD = 1;

const notifyMe = z.object({ country: z.string().regex(/^[A-Z]{2}$/) });

/**
 * The two ratings marked min(1) must be filled in, while the free-text answers may be empty.
 */
const survey = z.object({
  data: z.object({
    name: text(200),
    email: text(320),
    country: text(2),
    feelThisFeature: text(100).min(1),
    howMuchMoneyPay: z.number().min(0).max(1_000),
    howOften: text(100).min(1),
    improveExperience: text(),
    likeMostThisFeature: text(),
  }),
});

const hasAnsweredSurvey = async ({ db, account }: Call) =>
  (await db.$count(chatSurveys, eq(chatSurveys.accountId, account.id))) > 0;

export function doctorChatRoutes(api: Api) {
  chatRoutes(api);

  api.get('/countries', () => COUNTRIES);
  api.get('/messages-balances', (call) => getBalance(call, call.account.id));

  // The table's key is the account and the country together, so asking again changes nothing and
  // still succeeds.
  api.post('/notify-me', { body: notifyMe }, async ({ db, account, body }) => {
    await db
      .insert(chatWaitingList)
      .values({ accountId: account.id, country: body.country })
      .onConflictDoNothing();
  });

  api.get('/chats/can-start-survey', async (call) => ({
    canStartSurvey: !(await hasAnsweredSurvey(call)),
  }));

  api.post('/chats/survey', { body: survey }, async (call) => {
    const { db, account, body } = call;
    // The check comes before both writes, so a second answer earns no credit. The table also holds
    // one row per account.
    if (await hasAnsweredSurvey(call)) throw invalid('You have already answered this survey');
    await db.insert(chatSurveys).values({ accountId: account.id, answers: body.data });
    await addCredits(call, account.id, SURVEY_REWARD);
  });
}
