import { and, desc, eq } from 'drizzle-orm';
import { z } from 'zod';
import { isAnswerableReminder } from '#/constants/notifications';
import type { ReminderKey } from '#/constants/reminders';
import type { AppNotificationHistory } from '#/records/appNotifications';
import type { NotificationReminder } from '#/records/notificationReminders';
import { isOwnRow } from '../db/queries';
import type { Api, Call } from '../http/api';
import { notFound } from '../http/errors';
import { selectPage } from '../http/paging';
import { idParams, pageQuery, text } from '../http/schemas';
import { toDay } from '../time/days';
import { localDayOf } from '../time/zones';
import { hasReminders } from './dueReminders';
import { countUnread } from './notify';
import { OPTIONS, reminderQuestions } from './reminderQuestions';
import { CATEGORY_REMINDER, SETTINGS, settingsOf } from './settings';
import { type NotificationRow, notificationChoices, notifications } from './tables';

const answerTo = (key: ReminderKey) =>
  z.object({
    index: text(50),
    data: z.object({ selectedOption: z.literal(OPTIONS[key]?.map(({ value }) => value) ?? []) }),
  });

const answers = z.object({
  data: z.object({
    LANDING: answerTo('LANDING'),
    RECORD_KEEPING: answerTo('RECORD_KEEPING').optional(),
    CONTRACEPTION_METHOD: answerTo('CONTRACEPTION_METHOD').optional(),
  }),
});

const toHistory = ({
  accountId,
  dueOn,
  answers,
  isNew,
  isSettled,
  ...entry
}: NotificationRow): AppNotificationHistory => entry;

type CallWithId = Pick<Call, 'db' | 'account'> & { params: { id: number } };

async function requireEntry({ db, account, params }: CallWithId) {
  const entry = await db
    .select()
    .from(notifications)
    .where(isOwnRow(notifications, account.id, params.id))
    .get();
  if (!entry) throw notFound('This notification');
  return entry;
}

async function requireReminder(call: CallWithId) {
  const entry = await requireEntry(call);
  if (!isAnswerableReminder(entry)) throw notFound('This reminder');
  return entry;
}

export function historyRoutes(api: Api) {
  api.get('/user/notifications', { query: pageQuery }, async ({ db, account, query }) => {
    const select = db
      .select()
      .from(notifications)
      .where(eq(notifications.accountId, account.id))
      .orderBy(desc(notifications.sentAt), desc(notifications.id));
    return (await selectPage(db, select.$dynamic(), query)).map(toHistory);
  });

  api.post('/user/notifications/:id/read', { params: idParams }, async (call) => {
    const { id, readAt } = await requireEntry(call);
    await call.db
      .update(notifications)
      .set({ readAt: readAt ?? call.now.toISOString() })
      .where(eq(notifications.id, id));
    return { unread: await countUnread(call, call.account.id) };
  });

  api.post('/user/aware-notifs', async (call) => {
    await call.db
      .update(notifications)
      .set({ isNew: false })
      .where(and(eq(notifications.accountId, call.account.id), eq(notifications.isNew, true)));
    return { unread: await countUnread(call, call.account.id) };
  });
}

export function settingRoutes(api: Api) {
  const path = '/user/notification-settings';

  api.get(`${path}/types/:id`, { params: idParams }, async ({ db, account, params }) => {
    const isReminded = hasReminders(account.answers?.contraceptiveMethodKey);
    return (await settingsOf(db, account.id)).filter(
      ({ type, category }) => type === params.id && (isReminded || category !== CATEGORY_REMINDER),
    );
  });

  api.put(
    `${path}/:id`,
    { params: idParams, body: z.object({ isActivated: z.boolean() }) },
    async ({ db, account, params, body }) => {
      const setting = Object.values(SETTINGS).find(({ id }) => id === params.id);
      if (!setting) throw notFound('This setting');
      await db
        .insert(notificationChoices)
        .values({ ...body, accountId: account.id, settingId: setting.id })
        .onConflictDoUpdate({
          target: [notificationChoices.accountId, notificationChoices.settingId],
          set: body,
        });
      return { ...setting, ...body };
    },
  );
}

export function reminderRoutes(api: Api) {
  const path = '/user/notification-reminders/:id';

  api.get(path, { params: idParams }, async (call): Promise<NotificationReminder> => {
    const { account, now, zone } = call;
    const entry = await requireReminder(call);
    const today = localDayOf(now, zone);
    const daysLeft = (toDay(entry.dueOn) ?? today) - today;
    return {
      currentContraceptiveMethodKey: account.answers?.contraceptiveMethodKey,
      question: reminderQuestions(account.profile.firstName, daysLeft),
      collectData: entry.answers ?? {},
    };
  });

  api.post(path, { params: idParams, body: answers }, async (call) => {
    const { id } = await requireReminder(call);
    await call.db
      .update(notifications)
      .set({ answers: call.body.data })
      .where(eq(notifications.id, id));
    return { id };
  });
}
