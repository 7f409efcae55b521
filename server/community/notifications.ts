import { and, eq, isNull } from 'drizzle-orm';
import { COMMUNITY_NOTIFICATIONS_HISTORY } from '#/constants/notifications';
import { findAccount, updateProfile } from '../accounts/accounts';
import type { WriteCall } from '../http/api';
import { sendPush } from '../push/sendPush';
import { ANONYMOUS, findSettings } from './members';
import { blocks, notifications } from './tables';

export const KINDS = {
  comment: { id: 1, title: 'Replies to my topics', action: 'replied to your topic' },
  mention: { id: 2, title: 'Mentions of me', action: 'mentioned you in a reply' },
  topicLike: { id: 3, title: 'Likes on my topics', action: 'liked your topic' },
  commentLike: { id: 4, title: 'Likes on my replies', action: 'liked your reply' },
};

export const findKind = (id: number) => Object.values(KINDS).find((kind) => kind.id === id);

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

  const row = { accountId, actorId: actor.id, kind: kind.id, topicId, commentId };
  const { id } = await db
    .insert(notifications)
    .values({ ...row, sentAt: now.toISOString() })
    .returning()
    .get();
  await updateProfile(db, recipient, { didAwareCommunityNotification: false });
  // Without the topic's title: a push shows on the lock screen.
  await sendPush(call, accountId, {
    title: 'Nolu Community',
    body: `${actor.profile.communityUserName || ANONYMOUS} ${kind.action}`,
    data: {
      // With the id, because the app does not show a push that equals the one before it.
      deeplink: `noluapp://communityNotification?selectedCategory=${COMMUNITY_NOTIFICATIONS_HISTORY}&id=${id}`,
      notificationHistory: JSON.stringify({ id }),
    },
  });
  return true;
}
