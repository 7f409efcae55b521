import { eq } from 'drizzle-orm';
import { CHANNEL_LOCAL_PUSH, EVENT_LOCAL_PUSH } from '#/constants/realtime';
import type { LocalPush } from '#/records/realtime';
import { sessions } from '../accounts/tables';
import type { WriteContext } from '../db/store';
import { log } from '../dev/log';
import { dropKept, publish } from '../realtime/hub';

/**
 * Sends a push to an account once the write has committed, and returns whether it is signed in
 * anywhere. An app that is closed gets it when it next opens, unless it is silent or replaced by a
 * later one with its tag. `data.deeplink` is the page that a tap opens, such as
 * "noluapp://notification?selectedCategory=History".
 */
export async function sendPush(
  context: Pick<WriteContext, 'db' | 'afterCommit'>,
  accountId: number,
  push: LocalPush,
  tag?: string,
) {
  context.afterCommit(() =>
    log.addCall({ service: 'push', call: 'send', args: [{ accountId, ...push }] }),
  );
  const data = tag ? { ...push.data, tag } : push.data;
  const isSignedIn = (await context.db.$count(sessions, eq(sessions.accountId, accountId))) > 0;
  if (isSignedIn) {
    const keep = Boolean(push.title || push.body);
    publish(
      context,
      CHANNEL_LOCAL_PUSH + accountId,
      EVENT_LOCAL_PUSH,
      { ...push, data },
      { keep, tag },
    );
  }
  return isSignedIn;
}

/** Withdraws a push: one that waits for her to open the app, and one that her devices still show. */
export function withdrawPush(
  context: Pick<WriteContext, 'db' | 'afterCommit'>,
  accountId: number,
  tag: string,
  data: Record<string, string>,
) {
  context.afterCommit(() => dropKept(CHANNEL_LOCAL_PUSH + accountId, tag));
  return sendPush(context, accountId, { title: '', body: '', data: { ...data, withdrawn: tag } });
}
