import { parseId } from './links';

/** The data of a push. It comes from outside: any field may be missing or malformed. */
export type PushData = Record<string, unknown>;

export const textOf = (value: unknown) => (typeof value === 'string' && value ? value : undefined);

/** A field of a nested record, which push services deliver as JSON text or already parsed. */
function nestedField(record: unknown, name: string): unknown {
  try {
    return (typeof record === 'string' ? JSON.parse(record) : record)?.[name];
  } catch {
    return undefined;
  }
}

export const getDeepLink = (data: PushData) => textOf(data.deeplink);

export const getMarketingLink = (data: PushData) =>
  textOf(nestedField(data.app_extra, 'moe_deeplink'));

/** Her unread notifications, for the badge and the bell. */
export const getUnread = ({ unread }: PushData) =>
  /^\d{1,6}$/.test(String(unread)) ? Number(unread) : undefined;

/** The entry of her community notifications that a push announces. */
export const getNotificationHistoryId = (data: PushData) =>
  parseId(nestedField(data.notificationHistory, 'id'));
