import { readdir, readFile } from 'node:fs/promises';
import { dirname, join } from 'node:path';
import { eq, sql } from 'drizzle-orm';
import { UserFeedbackType } from '#/records/community';
import { topics } from '../community/tables';
import { log } from '../dev/log';
import { API_BASES, type ApiBase } from '../http/api';
import { type Method, openServer, type TestServer } from '../testServer';
import { testUpload } from '../uploads/testUpload';

const EMAIL = 'pill@nolu.test';
/** In every text that she enters, so that any copy of one can be found. */
const MARK = 'Zephyrine';
/** With her address and her display name in the seeds. */
const TRACES = [MARK, EMAIL, 'MorningMoon'];

let server: TestServer;
beforeEach(async () => {
  server = await openServer(EMAIL);
});
afterEach(() => server.close());

type Saved = { id: number; medical: { id: number } };

/** Sends requests that must succeed. */
const requestsOf =
  (client: Pick<TestServer, 'on'>, base: ApiBase) =>
  async (method: Method, path: string, body = {}) => {
    const { status, message, data } = await client.on(base)<Saved>(method, path, body);
    if (status !== 200) throw new Error(`${method} ${path}: ${message}`);
    return data;
  };

const upload = async (token: string, type: string) => {
  const url = `${API_BASES.community}/uploads/images`;
  return (await testUpload(server, { type }, { url, token })).data;
};

async function useTracking() {
  const main = requestsOf(server, 'main');
  const { data: photo } = await testUpload(server, { module: 'FEEDBACK' });
  await main('PUT', '/user/me', { firstName: MARK, drugAllergies: MARK });
  await main('PUT', '/user/device-tokens', { deviceToken: MARK, deviceType: 2 });
  await main('POST', '/auth/forgot-password', { email: EMAIL });
  await main('POST', '/user/feedback', { content: MARK, type: 1, images: [photo.url] });
  await main('POST', '/user-action-plans', { params: { type: 'MISSED_PILL' } });
  await main('POST', '/user-benefit-log/mass-store', { benefitIds: [1] });
  await main('PUT', '/contraceptive-method-symptom/visibility', {
    data: [{ contraceptiveMethodSymptomId: 1, isHidden: true }],
  });
  await main('PUT', '/user/notification-settings/1', { isActivated: false });
  await main('POST', '/student-ads-campaign-logs', { batchName: MARK, actionType: 'opened' });
  await server.desk('push', { email: EMAIL, title: MARK });
  await server.desk('calls', { service: 'marketing', call: 'setUserName', args: [MARK] });
}

async function useCare() {
  const { data: photo } = await testUpload(server, { module: 'PHOTO_ID' });
  const user = {
    fullName: MARK,
    dateOfBirth: '1994-05-17',
    sex: 'Female',
    drugAllergies: MARK,
    photoIDType: 'NRIC',
    idNumber: MARK,
    photoIDURL: photo.url,
  };
  const { medical } = await requestsOf(server, 'questionnaire')(
    'POST',
    '/users/medical-questionnaires',
    {
      methodKey: 'ACNE_TELECONSULTATION',
      data: { PROFILE: { index: 1, data: { user } } },
    },
  );
  await requestsOf(server, 'appointment')('POST', '/bookings/appointments', {
    userQuestionnaireId: medical.id,
    startTime: '2026-03-21T01:00:00.000Z',
  });
  await server.inject(`/shop/my-cart?add-to-cart=31021&jwt=${server.wpToken}`);

  const answers = { feelThisFeature: MARK, howOften: MARK, howMuchMoneyPay: 5 };
  const texts = { name: MARK, email: EMAIL, improveExperience: MARK, likeMostThisFeature: MARK };
  const chat = requestsOf(server, 'doctorChat');
  await chat('POST', '/chats/messages', { message: { text: MARK } });
  await chat('POST', '/chats/survey', { data: { ...answers, ...texts, country: 'SG' } });
  await chat('POST', '/notify-me', { country: 'US' });
  await chat('POST', '/messages/charges', {
    paymentMethod: 'card',
    products: [{ id: 2, quantity: 1 }],
  });
}

/** Returns another member's topic that mentions her. */
async function useCommunity(id: number) {
  const other = await server.signIn('ph@nolu.test');
  const own = requestsOf(server, 'community');
  const foreign = requestsOf(other, 'community');

  const images = [(await upload(server.token, 'community_topic')).id];
  const topic = await own('POST', '/groups/1/topics', { title: MARK, description: MARK, images });
  const mentions = `m/[${MARK}](${id}) asked this in t/[${MARK}](${topic.id})`;
  const theirs = await foreign('POST', '/groups/1/topics', {
    title: 'Hello',
    description: mentions,
  });
  const reply = await foreign('POST', `/topics/${theirs.id}/comments`, { content: mentions });
  await foreign('POST', `/topics/${topic.id}/comments`, {
    content: 'Me too',
    images: [(await upload(other.token, 'community_comment')).id],
  });
  await foreign('POST', `/users/${id}/reports`, { key: 6, content: `${MARK} was rude` });

  await own('POST', `/topics/${theirs.id}/comments`, { content: MARK });
  await own('POST', `/topics/${theirs.id}/likes`);
  await own('POST', `/comments/${reply.id}/likes`);
  await own('POST', `/topics/${theirs.id}/reports`, { key: 6, content: MARK });
  await own('POST', '/users/feedbacks', { type: UserFeedbackType.Topic, topicId: theirs.id });
  await own('PUT', '/topics/language-settings', { codes: ['en'] });
  await own('POST', '/tagging/notify-me', { email: EMAIL, country: 'US', productKey: 'pills' });
  return theirs;
}

/** Every table with a column that holds account ids, and whether it has a row with this one. */
async function findRows(id: number) {
  const { db } = server.store.read();
  const columns = await db.all<{ owner: string; name: string }>(sql`
    SELECT t.name AS owner, c.name AS name
    FROM sqlite_schema t, pragma_table_info(t.name) c
    WHERE t.type = 'table' AND (
      c.name IN ('account_id', 'user_id', 'author_id') OR
      c.name IN (SELECT "from" FROM pragma_foreign_key_list(t.name) WHERE "table" = 'accounts'))`);
  const used = new Set<string>();
  for (const { owner, name } of columns) {
    const rows = await db.all(
      sql`SELECT 1 FROM ${sql.identifier(owner)} WHERE ${sql.identifier(name)} = ${id}`,
    );
    if (rows.length > 0) used.add(owner);
  }
  const unused = new Set(columns.map(({ owner }) => owner).filter((table) => !used.has(table)));
  return { used: [...used], unused: [...unused].sort() };
}

/** Searches the desk's lists and the raw database files, so any table and any deleted row. */
async function findTraces() {
  const folder = dirname(server.store.read().filesFolder);
  const places = { desk: JSON.stringify(log), database: '' };
  for (const entry of await readdir(folder, { withFileTypes: true })) {
    if (entry.isFile()) places.database += await readFile(join(folder, entry.name), 'latin1');
  }
  return Object.entries(places).flatMap(([place, content]) =>
    TRACES.filter((trace) => content.includes(trace)).map((trace) => `${trace} in the ${place}`),
  );
}

test('deleting an account that has used every feature leaves nothing of it', async () => {
  const { db, filesFolder } = server.store.read();
  const { id } = await requestsOf(server, 'main')('POST', '/auth');
  await useTracking();
  await useCare();
  const theirs = await useCommunity(id);

  // A new table shows up here until the steps above fill it. These four are for other accounts.
  expect((await findRows(id)).unused).toEqual([
    'article_marks',
    'care_appointments',
    'check_ins',
    'entered_periods',
  ]);
  expect(await findTraces()).toHaveLength(TRACES.length * 2);

  await requestsOf(server, 'main')('DELETE', `/user/me?id=${id}`);
  expect(await findTraces()).toEqual([]);
  expect((await findRows(id)).used).toEqual([]);
  expect(await readdir(filesFolder)).toEqual([]);
  expect(await db.select().from(topics).where(eq(topics.id, theirs.id)).get()).toMatchObject({
    description: `m/[Anonymous](${id}) asked this in Deleted topic`,
    engagement: 1,
  });
});

test.each(['employee', 'both', 'patch'])('deleting %s@ removes all her rows', async (name) => {
  const client = await server.signIn(`${name}@nolu.test`);
  const { id } = await requestsOf(client, 'main')('POST', '/auth');
  await requestsOf(client, 'main')('DELETE', `/user/me?id=${id}`);
  expect((await findRows(id)).used).toEqual([]);
});
