import { replaceMentionValues } from '#/utils/mentions';
import { DEFAULT_PROFILE, updateProfile } from '../../accounts/accounts';
import { hashPassword, randomToken } from '../../accounts/secrets';
import type { SeedContext, SeedName } from '../../accounts/seeds';
import { accounts } from '../../accounts/tables';
import { insertAll } from '../../db/queries';
import { type PictureRow, picturePath } from '../../media/picturePath';
import { addHours } from '../../time/days';
import { updateEngagement } from '../content';
import { detectLanguage } from '../languages';
import { KINDS } from '../notifications';
import * as tables from '../tables';
import { INVENTED, JOINED } from './people';
import { GROUPS } from './threads';

/** The seeded accounts that have joined are in the first groups. */
const JOINED_GROUPS = 5;

let unknownPasswordHash: Promise<string> | undefined;

/** Creates the invented members and names the seeded accounts. Returns the account ids by author. */
async function seedMembers({ db, accounts: seeded }: SeedContext) {
  unknownPasswordHash ??= hashPassword(randomToken());
  const passwordHash = await unknownPasswordHash;
  const ids = new Map<string, number>();

  for (const [key, person] of Object.entries(INVENTED)) {
    const { name, role, country } = { role: undefined, country: 'SG', ...person };
    const profile = { ...DEFAULT_PROFILE, communityUserName: name, country };
    const email = `${key.toLowerCase()}@members.nolu.test`;
    const { id } = await db
      .insert(accounts)
      .values({ email, passwordHash, profile })
      .returning()
      .get();
    if (role) await db.insert(tables.members).values({ accountId: id, role });
    ids.set(key, id);
  }
  for (const [key, communityUserName] of Object.entries(JOINED)) {
    const account = seeded[key as SeedName];
    await updateProfile(db, account, { communityUserName });
    ids.set(key, account.id);
  }
  await db.insert(tables.members).values({ accountId: seeded.ph.id, languageCodes: ['en', 'tl'] });
  return ids;
}

/** Takes one thread of each group in turn, so that the feeds mix them. The newest comes first. */
const THREADS = GROUPS.flatMap(({ threads }, group) =>
  threads.map((thread, turn) => ({ ...thread, groupId: group + 1, turn })),
)
  .toSorted((a, b) => a.turn - b.turn)
  .map((thread, index) => ({ ...thread, id: index + 1 }));

const toImages = (id: number, format: 'wide' | 'square', picture?: PictureRow) =>
  picture ? [{ id, path: picturePath(format, picture) }] : [];

export async function seedCommunity(context: SeedContext) {
  const { db, now, accounts: seeded } = context;
  const ids = await seedMembers(context);
  const idOf = (author: string) => ids.get(author) ?? 0;
  const inventedIds = Object.keys(INVENTED).map(idOf);
  const hoursAgo = (hours: number) => addHours(now, -hours).toISOString();
  const ageOf = (topicId: number) => 2 * topicId + topicId ** 2 / 3;

  const idsByName = new Map([
    ...Object.entries(INVENTED).map(([key, { name }]) => [name, idOf(key)] as const),
    ...Object.entries(JOINED).map(([key, name]) => [name, idOf(key)] as const),
    ...GROUPS.map(({ name }, index) => [name, index + 1] as const),
    ...THREADS.map(({ title, id }) => [title, id] as const),
  ]);
  const withIds = (text: string) =>
    replaceMentionValues(
      text,
      ({ trigger, name, id }) => `${trigger}[${name}](${id || idsByName.get(name)})`,
    );
  /** Some of the invented members, varied by a number and never the author. */
  const likers = (seed: number, authorId: number, most: number) =>
    inventedIds
      .filter((id) => id !== authorId)
      .slice(4 + (seed % 3))
      .slice(0, 1 + ((seed * 7 + 3) % most));

  const groups = GROUPS.map(({ name, picture }, index) => ({
    id: index + 1,
    name,
    iconPath: picturePath('cutout', [...picture, 'disc']),
  }));
  const memberships = groups.flatMap(({ id: groupId }) =>
    [
      ...inventedIds.slice(groupId),
      ...(groupId <= JOINED_GROUPS ? Object.keys(JOINED).map(idOf) : []),
    ].map((accountId) => ({ accountId, groupId })),
  );
  const topics = THREADS.map(({ id, groupId, by, title, text, isPinned, picture }) => ({
    id,
    groupId,
    title,
    isPinned,
    accountId: idOf(by),
    description: withIds(text),
    language: detectLanguage(`${title} ${text}`),
    images: toImages(id, 'wide', picture),
    createdAt: hoursAgo(ageOf(id)),
  }));
  const comments = THREADS.flatMap(({ id: topicId, replies = [] }) =>
    replies.map(([by, text, picture], index) => ({
      topicId,
      accountId: idOf(by),
      content: withIds(text),
      images: toImages(topicId, 'square', picture),
      createdAt: hoursAgo(ageOf(topicId) * (1 - (index + 1) / (2 * replies.length + 2))),
    })),
  ).map((comment, index) => ({ ...comment, id: index + 1 }));
  const topicLikes = topics.flatMap(({ id, accountId: authorId }) =>
    likers(id, authorId, 11).map((accountId) => ({ topicId: id, accountId })),
  );
  const commentLikes = comments.flatMap(({ id, accountId: authorId }) =>
    likers(id, authorId, 5).map((accountId) => ({ commentId: id, accountId })),
  );

  // What pill@ would have been told: every reply and mention, and the first like of each text.
  const accountId = seeded.pill.id;
  const isHers = (item: { accountId: number } | undefined) => item?.accountId === accountId;
  const events = [
    ...comments.flatMap(({ id: commentId, topicId, content, createdAt: sentAt, ...comment }) => {
      const event = { topicId, commentId, sentAt, actorId: comment.accountId };
      if (isHers(comment)) {
        const like = commentLikes.find((other) => other.commentId === commentId);
        return like ? [{ ...event, kind: KINDS.commentLike.id, actorId: like.accountId }] : [];
      }
      if (content.includes(`m/[${JOINED.pill}]`)) return [{ ...event, kind: KINDS.mention.id }];
      return isHers(topics[topicId - 1]) ? [{ ...event, kind: KINDS.comment.id }] : [];
    }),
    ...topics.filter(isHers).flatMap(({ id: topicId, createdAt: sentAt }) => {
      const like = topicLikes.find((other) => other.topicId === topicId);
      return like ? [{ topicId, sentAt, kind: KINDS.topicLike.id, actorId: like.accountId }] : [];
    }),
  ];
  const notifications = events.map((event) => ({
    ...event,
    accountId,
    readAt: event.sentAt < hoursAgo(24) ? event.sentAt : null,
  }));

  await insertAll(db, tables.groups, groups);
  // Her groups are listed from the last joined to the first.
  await insertAll(db, tables.memberships, memberships.toReversed());
  await insertAll(db, tables.topics, topics);
  await insertAll(db, tables.comments, comments);
  await insertAll(db, tables.topicLikes, topicLikes);
  await insertAll(db, tables.commentLikes, commentLikes);
  await insertAll(db, tables.notifications, notifications);
  await db.insert(tables.blocks).values({ accountId, blockedId: idOf('deals') });
  await updateEngagement(db);
}
