import { and, desc, eq } from 'drizzle-orm';
import { z } from 'zod';
import type { CommunityNotification, CommunityNotificationSetting } from '#/records/community';
import { updateProfile } from '../../accounts/accounts';
import { accounts } from '../../accounts/tables';
import type { Api, Call } from '../../http/api';
import { notFound } from '../../http/errors';
import { selectPage } from '../../http/paging';
import { id, idParams, optional, pageQuery } from '../../http/schemas';
import { countUnread } from '../../notifications/notify';
import { ANONYMOUS, findSettings, saveSettings, storedName } from '../members';
import { findKind, isListed, KINDS } from '../notifications';
import { notifications, topics } from '../tables';

const HISTORIES = '/users/notification-histories';
const SETTINGS = '/users/notification-settings';

const isOwn = ({ account }: Call) =>
  and(eq(notifications.accountId, account.id), eq(notifications.isDeleted, false));

/** Returns whether she has that notification. */
async function update(
  call: Call,
  notificationId: number,
  changes: { readAt: string } | { isDeleted: true },
) {
  const where = and(isOwn(call), eq(notifications.id, notificationId));
  return (await call.db.update(notifications).set(changes).where(where).returning()).length > 0;
}

const findMutedKinds = async ({ db, account }: Call) =>
  (await findSettings(db, account.id))?.mutedKinds ?? [];

export function notificationRoutes(api: Api) {
  const awareBody = z.object({ notificationHistoryId: optional(id) });
  api.post('/users/aware-notifs', { body: awareBody }, async (call) => {
    const { db, account, body, now } = call;
    await updateProfile(db, account, { didAwareCommunityNotification: true });
    // A push can outlive its notification, so a missing one is no error.
    if (body.notificationHistoryId) {
      await update(call, body.notificationHistoryId, { readAt: now.toISOString() });
    }
    return { unread: await countUnread(call, account.id) };
  });

  api.get(HISTORIES, { query: pageQuery }, async (call) => {
    const { id: notificationId, kind, topicId, readAt, sentAt } = notifications;
    const rows = call.db
      .select({
        id: notificationId,
        kind,
        topicId,
        readAt,
        sentAt,
        title: topics.title,
        actor: storedName.as('actor'),
      })
      .from(notifications)
      .innerJoin(topics, eq(topics.id, topicId))
      .innerJoin(accounts, eq(accounts.id, notifications.actorId))
      .where(isListed(call))
      .orderBy(desc(sentAt), desc(notificationId))
      .$dynamic();
    return (await selectPage(call.db, rows, call.query)).map(
      (row): CommunityNotification => ({
        id: row.id,
        content: [
          { type: 'communityUserName', value: row.actor || ANONYMOUS },
          { type: 'text', value: ` ${findKind(row.kind)?.action}: ` },
          { type: 'topicTitle', value: row.title },
        ],
        topic: { id: row.topicId },
        notification: { id: row.kind },
        readAt: row.readAt,
        lastSentAt: row.sentAt,
      }),
    );
  });

  api.post(`${HISTORIES}/:id/read`, { params: idParams }, async (call) => {
    const readAt = call.now.toISOString();
    if (!(await update(call, call.params.id, { readAt }))) throw notFound('The notification');
  });

  api.delete(`${HISTORIES}/:id`, { params: idParams }, async (call) => {
    if (!(await update(call, call.params.id, { isDeleted: true })))
      throw notFound('The notification');
  });

  api.get(SETTINGS, async (call): Promise<CommunityNotificationSetting[]> => {
    const muted = await findMutedKinds(call);
    return Object.values(KINDS).map((kind) => ({
      id: kind.id,
      title: kind.title,
      isActivated: !muted.includes(kind.id),
    }));
  });

  const settingBody = z.object({ isActivated: z.boolean() });
  api.put(`${SETTINGS}/:id`, { params: idParams, body: settingBody }, async (call) => {
    const kind = findKind(call.params.id);
    if (!kind) throw notFound('The setting');
    const others = (await findMutedKinds(call)).filter((muted) => muted !== kind.id);
    await saveSettings(call, { mutedKinds: call.body.isActivated ? others : [...others, kind.id] });
  });
}
