import { eq } from 'drizzle-orm';
import { CHANNEL_LOCAL_PUSH, EVENT_LOCAL_PUSH } from '#/constants/realtime';
import type { LocalPush } from '#/store/realtime/types';
import { devices } from '../accounts/tables';
import type { WriteContext } from '../db/store';
import { log } from '../dev/log';
import { publish } from '../realtime/hub';

/**
 * Sends a push to an account once the write has committed, and returns whether it has a device.
 * An app that is closed gets it when it next opens. `data.deeplink` is the page that a tap opens,
 * such as "noluapp://notification?selectedCategory=History".
 */
export async function sendPush(
  context: Pick<WriteContext, 'db' | 'afterCommit'>,
  accountId: number,
  push: LocalPush,
) {
  context.afterCommit(() =>
    log.addCall({ service: 'push', call: 'send', args: [{ accountId, ...push }] }),
  );
  const hasDevice = (await context.db.$count(devices, eq(devices.accountId, accountId))) > 0;
  if (hasDevice) {
    publish(context, CHANNEL_LOCAL_PUSH + accountId, EVENT_LOCAL_PUSH, push, { keep: true });
  }
  return hasDevice;
}
