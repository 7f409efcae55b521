import type {
  BlockedUserRecord,
  CommunityGroup,
  CommunityNotification,
  CommunityPost,
  CommunityUser,
  LanguageSettings,
  Topic,
} from '#/records/community';
import type { User } from '#/records/users';
import { requireAccountByEmail, updateProfile } from '../accounts/accounts';
import { log } from '../dev/log';
import { API_BASES } from '../http/api';
import { type Method, openServer, type TestServer } from '../testServer';
import { testUpload } from '../uploads/testUpload';
import { detectLanguage } from './languages';

type Client = Pick<TestServer, 'request'>;

const HISTORIES = '/users/notification-histories';
const TEXT = { title: 'A question of mine', description: 'What do you think of this idea?' };

let author: TestServer;
let reader: Client;

beforeEach(async () => {
  author = await openServer('period@nolu.test', { base: 'community' });
  reader = await author.signIn('us@nolu.test');
});
afterEach(() => author.close());

const get = async <Data>(client: Client, path: string) =>
  (await client.request<Data>('GET', path)).data;
const post = async (body: object = TEXT) =>
  (await author.request<Topic>('POST', '/groups/1/topics', body)).data;
const reply = async (client: Client, { id }: Topic, content = 'A reply') =>
  (await client.request<CommunityPost>('POST', `/topics/${id}/comments`, { content })).data;
const explore = (client: Client, query = '') =>
  get<Topic[]>(client, `/topics/explore?limit=100&${query}`);
const idsOf = (items: { id: number }[]) => items.map(({ id }) => id);
const notificationsOf = async (client: Client) =>
  (await get<CommunityNotification[]>(client, HISTORIES)).map(({ content }) =>
    content.map(({ value }) => value).join(''),
  );

describe('feeds', () => {
  test('Home has the joined groups, and Explore has all', async () => {
    const groupsIn = (topics: Topic[]) => new Set(topics.map(({ groupId }) => groupId));
    const joined = idsOf(await get<CommunityGroup[]>(reader, '/groups'));
    const home = await get<Topic[]>(reader, '/topics/home?limit=100');
    expect(groupsIn(home.filter(({ isPinned }) => !isPinned))).toEqual(new Set(joined));
    expect(groupsIn(await explore(reader)).size).toBeGreaterThan(joined.length);
  });

  test('before she has joined a group, Home has the welcome topic alone, and a search finds all', async () => {
    const newcomer = await author.signIn('new@nolu.test');
    const home = await get<Topic[]>(newcomer, '/topics/home');
    expect(home.map(({ title }) => title)).toEqual(['Welcome! Please read this first']);
    const found = await get<Topic[]>(newcomer, '/topics/home?q=cramps survival');
    expect(found.map(({ title }) => title)).toEqual(['My cramp survival kit']);
  });

  test.each([
    ['latest', (topic: Topic) => -Date.parse(topic.createdAt)],
    ['oldest', (topic: Topic) => Date.parse(topic.createdAt)],
    ['top', ({ statistic }: Topic) => -statistic.likeCount - statistic.commentCount],
  ])('sorts by %s, after the pinned topic', async (orderBy, rank) => {
    const [first, ...others] = await explore(reader, `orderBy=${orderBy}`);
    expect(first?.isPinned).toBe(true);
    expect(others.map(rank)).toEqual(others.map(rank).toSorted((a, b) => a - b));
  });

  test('filters by search, doctor replies and language', async () => {
    const all = await explore(reader);
    expect(await explore(reader, 'q=MENSTRUAL CUP')).toHaveLength(1);
    expect(await explore(reader, 'q=%25')).toEqual([]);
    const found = await explore(reader, 'q=pill late');
    expect(found.map(({ title }) => title)).toContain('Took my pill five hours late');
    expect(await explore(reader, 'commentedByDoctor=true')).toEqual(
      all.filter(({ commentedByDoctor }) => commentedByDoctor),
    );

    const codes = ['tl', 'tl', 'xx'];
    const saved = await reader.request<LanguageSettings>('PUT', '/topics/language-settings', {
      codes,
    });
    expect(saved.data.current).toEqual([{ code: 'tl', name: 'Tagalog' }]);
    expect((await explore(reader)).map((topic) => topic.languageDetection)).toEqual(
      Array(5).fill('tl'),
    );
  });

  test.each([
    ["don't", 'don’t'],
    ['don’t', "don't"],
    ["women's", 'womens'],
  ])('finds "%s" by "%s"', async (written, typed) => {
    const { id } = await post({ ...TEXT, title: `What ${written} work at night` });
    expect(idsOf(await explore(reader, `q=${typed} night`))).toEqual([id]);
  });

  test('suggests the topic with an equal title first', async () => {
    const similar = await get<Topic[]>(
      reader,
      '/topics/suggestions?q=took my PILL five hours late',
    );
    expect(similar[0]?.title).toBe('Took my pill five hours late');
    expect(similar.length).toBeGreaterThan(1);
  });

  test.each([
    ['What is this for?', 'en'],
    ['Ano po ang gagawin ko?', 'tl'],
    ['经期推迟了', 'zh'],
    ['PCOS???', 'und'],
  ])('detects the language of "%s"', (text, code) => expect(detectLanguage(text)).toBe(code));
});

test('likes count once, and comments count until they are deleted', async () => {
  const topic = await post();
  const path = `/topics/${topic.id}`;
  await reader.request('POST', `${path}/likes`);
  await reader.request('POST', `${path}/likes`);
  const comment = await reply(reader, topic);
  await author.request('POST', `/comments/${comment.id}/likes`);
  expect(await get(reader, path)).toMatchObject({
    isLiked: true,
    statistic: { likeCount: 1, commentCount: 1 },
  });
  expect(await get(reader, `${path}/comments`)).toMatchObject([
    { isLiked: false, statistic: { likeCount: 1 } },
  ]);

  await reader.request('DELETE', `${path}/likes`);
  await reader.request('DELETE', `/comments/${comment.id}`);
  expect((await get<Topic>(reader, path)).statistic).toEqual({ likeCount: 0, commentCount: 0 });
});

test('an edit keeps the pictures unless it deletes them, and an ID photo cannot be attached', async () => {
  const url = `${API_BASES.community}/uploads/images`;
  const { data: image } = await testUpload(author, { type: 'community_topic' }, { url });
  const { id } = await post({ ...TEXT, images: [image.id] });
  const edit = (changes: object) =>
    author.request<Topic>('PUT', `/topics/${id}`, { ...TEXT, images: [], ...changes });

  expect((await edit({})).data).toMatchObject({
    images: [{ id: image.id, url: image.url }],
    editedAt: expect.any(String),
  });
  expect((await edit({ deleteImages: [image.id] })).data.images).toEqual([]);
  expect((await author.inject(image.url)).statusCode).toBe(404);

  const { data: idPhoto } = await testUpload(author, { module: 'FEEDBACK' });
  expect((await edit({ images: [idPhoto.id] })).status).toBe(404);
});

test('an edit that starts from an older version is refused', async () => {
  const topic = await post();
  const comment = await reply(author, topic);
  for (const [path, body] of [
    [`/topics/${topic.id}`, TEXT],
    [`/comments/${comment.id}`, { content: 'Another reply' }],
  ] as const) {
    const edit = (editedAt?: string | null) =>
      author.request<Topic | CommunityPost>('PUT', path, { ...body, editedAt });
    const { editedAt } = (await edit(null)).data;
    expect((await edit(null)).status).toBe(422);
    expect((await edit(editedAt)).status).toBe(200);
    expect((await edit()).status).toBe(200);
  }
});

test("a member cannot change another's records, or post outside her groups", async () => {
  const topic = await post();
  const comment = await reply(author, topic);
  await reply(reader, topic);
  const [notification] = await get<CommunityNotification[]>(author, HISTORIES);
  await author.request('POST', '/users/feedbacks', { type: 3, userId: 1 });
  const [block] = await get<BlockedUserRecord[]>(author, '/users/feedbacks/block-users');

  const attempts: [Method, string, object | undefined, number][] = [
    ['PUT', `/topics/${topic.id}`, TEXT, 404],
    ['PUT', `/comments/${comment.id}`, { content: 'Changed' }, 404],
    ['DELETE', `/comments/${comment.id}`, undefined, 404],
    ['POST', `${HISTORIES}/${notification?.id}/read`, {}, 404],
    ['DELETE', `${HISTORIES}/${notification?.id}`, undefined, 404],
    ['POST', '/users/feedbacks/undo', { type: 3, userId: 1, id: block?.id }, 404],
    ['POST', '/groups/8/topics', TEXT, 422],
  ];
  for (const [method, path, body, status] of attempts) {
    expect([path, (await reader.request(method, path, body)).status]).toEqual([path, status]);
  }
});

test('a member is known to have written once she has a topic or a comment', async () => {
  const hasWritten = async (client: Client) =>
    (await get<{ hasWritten: boolean }>(client, '/me')).hasWritten;
  const [first, second] = [
    await author.signIn('both@nolu.test'),
    await author.signIn('new@nolu.test'),
  ];
  expect([await hasWritten(first), await hasWritten(second)]).toEqual([false, false]);
  await first.request('PUT', '/groups/1');
  const { data } = await first.request<Topic>('POST', '/groups/1/topics', TEXT);
  await reply(second, data);
  expect([await hasWritten(first), await hasWritten(second)]).toEqual([true, true]);
});

test('members appear under their current display names only', async () => {
  const topic = await post();
  await reply(author, topic);
  await author.request('PUT', '/me', { communityUserName: 'Aisha Tan' });
  await reply(reader, topic, `Thanks m/[Aisha Tan](${topic.userId}) m/[x](1e99) m/[y](z)`);
  await author.request('PUT', '/me', { communityUserName: '  River   Stone ' });
  const path = `/topics/${topic.id}`;
  for (const listing of [path, `${path}/comments`, `${path}/user-commented`, '/users']) {
    const response = JSON.stringify(await get(reader, listing));
    expect(response).toContain('River Stone');
    expect(response).not.toMatch(/Aisha|\bTan\b|nolu\.test/);
  }
});

test('half an emoji in an older data file does not end the server', async () => {
  await author.store.write(async ({ db }) => {
    const account = await requireAccountByEmail(db, 'period@nolu.test');
    await updateProfile(db, account, { communityUserName: 'Moon\ud83d' });
  });
  const names = (await get<CommunityUser[]>(reader, '/users?limit=100')).map(({ name }) => name);
  expect(names).toContain('Moon\ud83d');
});

test('a member cannot take an unfit name, or one that passes for Nolu’s staff', async () => {
  const refused = {
    'too short': ['Ann'],
    invisible: ['\u200b\u3164\u2800\u200b\u200b\u200b'],
    badges: ['Nolu Doctor (SG)', 'Moderator', 'M o d.e.r a t o r', 'M0d3rator'],
    'a doctor of the community': ['Dr Hui Min Ong', 'hui-min  ONG', 'Dr_HuiMinOng', 'Ong Hui Min'],
    'her name with a hidden character': ['Hui Min\u200b Ong'],
    'her name, written backwards': ['\u202egnO niM iuH rD', '\u2067gnO niM iuH rD\u2069'],
    'a doctor’s title': ['Dr. Elaine Koh', '* D\u200br_Elaine Koh', 'DrMeiLin', 'Đr Mei Lin'],
    'another language': ['Dra. Liza', '王医生 王医生'],
    'a degree': ['Hui Min Ong MD', 'Mei Lin Tan, M.D.'],
    'letters of another alphabet': ['Dг Hui Min', 'ɴᴏʟᴜ ʜᴇʟᴘ'],
    staff: ['Tess from Nolu', 'Nolu Support', 'nolusupport', 'NoIu Help'],
  };
  for (const communityUserName of Object.values(refused).flat()) {
    const { status } = await author.request('PUT', '/me', { communityUserName });
    expect([communityUserName, status]).toEqual([communityUserName, 422]);
  }
});

test('a member can take an ordinary name that resembles one of the staff', async () => {
  const names = `Mei Ong, Min Hui Ong, Hui Min Wong, Liza Reyes Santos, Siti Aishah Md Noor, Md Rahman,
    Noluthando, Bruno Lu, Sandra Drew, BadmintonMum, NightOwl88, Zoë Müller, Анна Иванова, Nana Ɔdɔ,
    فاطمة الزهراء, נועה כהן, نازنین\u200cزهرا, Noa נועה\u200f (29),
    小明妈妈爱喝茶, 🌸🌸🌸🌸🌸🌸`;
  for (const communityUserName of names.split(/,\s+/)) {
    const { status } = await author.request('PUT', '/me', { communityUserName });
    expect([communityUserName, status]).toEqual([communityUserName, 200]);
  }
});

test('hiding removes one topic, and blocking removes an author until it is undone', async () => {
  const [hidden, other] = [await post(), await post()];
  const [seeded] = await get<Topic[]>(reader, '/topics/suggestions?q=My cramp survival kit');
  const commenters = async () =>
    (await get<CommunityPost[]>(reader, `/topics/${seeded?.id}/comments?limit=100`)).map(
      ({ userId }) => userId,
    );
  const { userId } = other;
  await reader.request('POST', '/users/feedbacks', { type: 1, topicId: hidden.id });
  await reader.request('POST', '/users/feedbacks', { type: 3, userId });
  expect(idsOf(await explore(reader))).not.toContain(other.id);
  expect(await commenters()).not.toContain(userId);

  const [block] = await get<BlockedUserRecord[]>(reader, '/users/feedbacks/block-users');
  await reader.request('POST', '/users/feedbacks/undo', { type: 3, userId, id: block?.id });
  const listed = idsOf(await explore(reader));
  expect(listed).toContain(other.id);
  expect(listed).not.toContain(hidden.id);
  expect(await commenters()).toContain(userId);
});

test('joining and leaving are idempotent, and joining several is all or nothing', async () => {
  const isJoined = async () => (await get<CommunityGroup>(reader, '/groups/8')).isJoined;
  for (const method of ['PUT', 'PUT', 'DELETE', 'DELETE'] as const) {
    expect((await reader.request(method, '/groups/8')).status).toBe(200);
    expect(await isJoined()).toBe(method === 'PUT');
    const [first] = await get<CommunityGroup[]>(reader, '/groups');
    expect(first?.id === 8).toBe(method === 'PUT');
  }
  expect((await reader.request('POST', '/groups/join', { groupIds: [8, 99] })).status).toBe(404);
  expect(await isJoined()).toBe(false);
});

describe('notifications', () => {
  const isAware = async () =>
    (await get<{ didAwareCommunityNotification: boolean }>(author, '/me'))
      .didAwareCommunityNotification;

  test('each like, reply and mention by another member notifies once, with a push', async () => {
    const topic = await post();
    const own = await reply(author, topic);
    for (const method of ['POST', 'DELETE', 'POST'] as const) {
      await reader.request(method, `/topics/${topic.id}/likes`);
    }
    await reader.request('POST', `/comments/${own.id}/likes`);
    await reply(reader, topic);
    await reply(reader, topic, `Thanks m/[QuietRiver](${topic.userId})`);

    expect(await notificationsOf(author)).toEqual([
      'MapleLatte mentioned you in a reply: A question of mine',
      'MapleLatte replied to your topic: A question of mine',
      'MapleLatte liked your reply: A question of mine',
      'MapleLatte liked your topic: A question of mine',
    ]);
    expect(log.calls.filter(({ service }) => service === 'push')).toHaveLength(4);
    expect(await isAware()).toBe(false);
    const badge = await author.on('main')<{ unread: number }>('POST', '/user/aware-notifs');
    const seen = await author.request('POST', '/users/aware-notifs', { unread: true });
    expect(await isAware()).toBe(true);
    expect(seen.data).toEqual({ unread: badge.data.unread - 4 });
  });

  test('none arrives of a kind that is off, or from a blocked member', async () => {
    const topic = await post();
    await author.request('PUT', '/users/notification-settings/1', { isActivated: false });
    const { userId } = await reply(reader, topic);
    await author.request('POST', '/users/feedbacks', { type: 3, userId });
    await reader.request('POST', `/topics/${topic.id}/likes`);
    expect(await isAware()).toBe(true);
  });

  test('what a member did is no news once she is blocked', async () => {
    const topic = await post();
    const other = await author.signIn('pill@nolu.test');
    const like = (client: Client) => client.request('POST', `/topics/${topic.id}/likes`);
    await like(other);
    await author.request('POST', '/users/aware-notifs');
    const { userId } = await reply(reader, topic);
    const news = async () => {
      const { data } = await author.on('main')<User>('POST', '/auth');
      return [await isAware(), data.didAwareCommunityNotification, data.notifications?.unread];
    };
    const [, , unread = 0] = await news();
    expect(await news()).toEqual([false, false, unread]);
    await author.request('POST', '/users/feedbacks', { type: 3, userId });
    expect(await news()).toEqual([true, true, Number(unread) - 1]);
    await reply(other, topic);
    expect(await news()).toEqual([false, false, unread]);
  });

  test('none is listed about the topic of a blocked member', async () => {
    const topic = await post();
    const own = await reply(reader, topic);
    const other = await author.signIn('pill@nolu.test');
    await other.request('POST', `/comments/${own.id}/likes`);
    expect(await notificationsOf(reader)).toHaveLength(1);
    await reader.request('POST', '/users/feedbacks', { type: 3, userId: topic.userId });
    expect(await notificationsOf(reader)).toEqual([]);
  });

  test('a typed mention cannot notify someone outside the thread', async () => {
    const users = await get<CommunityUser[]>(author, '/users');
    const outsider = users.find(({ name }) => name === 'MapleLatte');
    await reply(author, await post(), `m/[MapleLatte](${outsider?.id})`);
    expect(await notificationsOf(reader)).toEqual([]);
  });

  test('pill@ has some of each kind, and every seeded mention has an id', async () => {
    const pill = await author.signIn('pill@nolu.test');
    const history = await get<CommunityNotification[]>(pill, HISTORIES);
    expect(new Set(history.map(({ notification }) => notification.id)).size).toBe(4);
    for (const topic of await explore(reader)) {
      const comments = await get(reader, `/topics/${topic.id}/comments?limit=100`);
      expect(JSON.stringify([topic, comments])).not.toContain('](undefined)');
    }
  });
});
