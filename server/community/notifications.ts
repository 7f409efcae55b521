import { and, eq, gte, inArray, isNull } from 'drizzle-orm';
import { COMMUNITY_NOTIFICATIONS_HISTORY } from '#/constants/notifications';
import { findAccount, updateProfile } from '../accounts/accounts';
import type { Account } from '../accounts/tables';
import type { WriteContext } from '../db/store';
import type { WriteCall } from '../http/api';
import { sendPush, withdrawPush } from '../push/sendPush';
import { ANONYMOUS, findSettings, isNotBlocked, type Viewer } from './members';
import { blocks, notifications, topics } from './tables';

export const KINDS = {
  comment: { id: 1, title: 'Replies to my topics', action: 'replied to your topic' },
  mention: { id: 2, title: 'Mentions of me', action: 'mentioned you in a reply' },
  topicLike: { id: 3, title: 'Likes on my topics', action: 'liked your topic' },
  commentLike: { id: 4, title: 'Likes on my replies', action: 'liked your reply' },
};

export const findKind = (id: number) => Object.values(KINDS).find((kind) => kind.id === id);

/** Her list leaves out what blocked members did, and their topics. */
export const isListed = (viewer: Viewer) =>
  and(
    eq(notifications.accountId, viewer.account.id),
    eq(notifications.isDeleted, false),
    isNotBlocked(viewer, notifications.actorId),
    inArray(
      notifications.topicId,
      viewer.db
        .select({ id: topics.id })
        .from(topics)
        .where(isNotBlocked(viewer, topics.accountId)),
    ),
  );

/** Whether her list has nothing that came since she last opened it. */
export async function isAwareOfNews(viewer: Viewer) {
  const { didAwareCommunityNotification, communityNewsSince = '' } = viewer.account.profile;
  if (didAwareCommunityNotification) return true;
  const isNews = and(isListed(viewer), gte(notifications.sentAt, communityNewsSince));
  return (await viewer.db.$count(notifications, isNews)) === 0;
}

const tagOf = (notificationId: number) => `community/${notificationId}`;

/** Withdraws the pushes that name a member: everyone's, or one recipient's. */
export async function withdrawPushesOf(
  context: WriteContext,
  actorId: number,
  recipient?: Account,
) {
  const isTheirs = recipient && eq(notifications.accountId, recipient.id);
  const named = await context.db
    .select()
    .from(notifications)
    .where(and(eq(notifications.actorId, actorId), isNull(notifications.readAt), isTheirs));
  for (const { id, accountId } of named) await withdrawPush(context, accountId, tagOf(id), {});
}

type Event = { kind: (typeof KINDS)[keyof typeof KINDS]; topicId: number; commentId?: number };

/**
 * Notifies a member, once, of what the signed-in user did. Returns false if she is not to be notified:
 * she did it herself, has blocked that user, or has switched the kind off.
 */
export async function notifyMember(call: WriteCall, accountId: number, event: Event) {
  const { db, account: actor, now } = call;
  const { kind, topicId, commentId } = event;
  const recipient = await findAccount(db, accountId);
  if (!recipient || accountId === actor.id) return false;
  const block = and(eq(blocks.accountId, accountId), eq(blocks.blockedId, actor.id));
  const isMuted = (await findSettings(db, accountId))?.mutedKinds?.includes(kind.id);
  if (isMuted || (await db.$count(blocks, block))) return false;

  const sameEvent = and(
    eq(notifications.accountId, accountId),
    eq(notifications.actorId, actor.id),
    eq(notifications.kind, kind.id),
    eq(notifications.topicId, topicId),
    commentId ? eq(notifications.commentId, commentId) : isNull(notifications.commentId),
  );
  if (await db.$count(notifications, sameEvent)) return true;

  const sentAt = now.toISOString();
  const row = { accountId, actorId: actor.id, kind: kind.id, topicId, commentId, sentAt };
  const { id } = await db.insert(notifications).values(row).returning().get();
  const isFirst = recipient.profile.didAwareCommunityNotification;
  await updateProfile(db, recipient, {
    didAwareCommunityNotification: false,
    ...(isFirst && { communityNewsSince: sentAt }),
  });
  // Without the topic's title: a push shows on the lock screen.
  const push = {
    title: 'Nolu Community',
    body: `${actor.profile.communityUserName || ANONYMOUS} ${kind.action}`,
    data: {
      // With the id, because the app does not show a push that equals the one before it.
      deeplink: `noluapp://communityNotification?selectedCategory=${COMMUNITY_NOTIFICATIONS_HISTORY}&id=${id}`,
      notificationHistory: JSON.stringify({ id }),
    },
  };
  await sendPush(call, accountId, push, tagOf(id));
  return true;
}
