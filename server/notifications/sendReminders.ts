import { eq, isNotNull } from 'drizzle-orm';
import type { FastifyInstance } from 'fastify';
import { type Account, accounts, devices } from '../accounts/tables';
import type { Context, WriteContext } from '../db/store';
import { DEFAULT_ZONE } from '../http/api';
import { addHours } from '../time/days';
import { findCurrentUse } from '../tracking/records';
import { loadTracking } from '../tracking/tracking';
import { dueReminders } from './dueReminders';
import { notify } from './notify';
import { isActivated } from './settings';
import { settleReminders } from './settleReminders';

const CHECK_INTERVAL_MS = 30_000;

/** Her days are those of her device's time zone, or of that of her settings if she has no device. */
export async function loadDeviceTracking(context: Context, account: Account) {
  const device = await context.db
    .select({ zone: devices.zone })
    .from(devices)
    .where(eq(devices.accountId, account.id))
    .get();
  const zone = device?.zone ?? (await findCurrentUse(context.db, account))?.zone ?? DEFAULT_ZONE;
  return loadTracking({ ...context, account, zone });
}

export async function sendReminders(context: WriteContext) {
  const { db } = context;
  for (const account of await db.select().from(accounts).where(isNotNull(accounts.answers))) {
    const tracking = await loadDeviceTracking(context, account);
    for (const [setting, notice, since = 0] of dueReminders(tracking)) {
      if (!(await isActivated(db, account.id, setting))) continue;
      const newSince = addHours(context.now, since - tracking.now).toISOString();
      await notify(context, account, notice, newSince);
    }
    await settleReminders(context, account, tracking);
  }
}

let timer: NodeJS.Timeout | undefined;

/** Starts the interval anew, so that nothing is sent right after a reset. */
export const postponeReminders = () => timer?.refresh();

export async function scheduleReminders(server: FastifyInstance) {
  const interval = setInterval(() => {
    server.store.write(sendReminders).catch((error) => console.error('Reminders failed:', error));
  }, CHECK_INTERVAL_MS).unref();
  timer = interval;
  server.addHook('onClose', async () => clearInterval(interval));
}
