import { z } from 'zod';
import type { Api } from '../http/api';
import { instant, optional, text } from '../http/schemas';
import { announceChange } from '../notifications/settleReminders';
import { toLogResponse, toPastInstant } from '../tracking/routes/activityLogs';
import { MEDICINES, searchMedicines } from '../tracking/rules/medicines';
import { type ActivityLog, activityLogs } from '../tracking/tables';

const MAX_MEDICINES = 50;

const searchQuery = z.object({ q: text(100).default('') });

const medicineId = z.literal(
  MEDICINES.map(({ id }) => id),
  'Choose from the list',
);

const newLog = z
  .object({
    activityAt: optional(instant('Choose when you took it')),
    medicationIds: z.array(medicineId).max(MAX_MEDICINES).default([]),
    customMedications: z.array(text(100).min(1, 'Enter a name')).max(MAX_MEDICINES).default([]),
  })
  .refine(
    (log) => log.medicationIds.length + log.customMedications.length > 0,
    'Choose a medication',
  );

/** A medication log is an activity log, so the history lists, searches and deletes it like any other. */
export const medicationLog = (
  log: Pick<ActivityLog, 'accountId' | 'activityAt' | 'zone'>,
  names: string[],
) =>
  ({
    ...log,
    updatedAt: log.activityAt,
    value: 'ACTIVITY_LOG_MEDICATION',
    // Like a health log, it belongs to no method.
    contraceptiveMethodKey: 'PERIOD_TRACKER',
    measures: [...new Set(names)],
  }) satisfies typeof activityLogs.$inferInsert;

export function medicationRoutes(api: Api) {
  api.get('/medications', { query: searchQuery }, async ({ query }) =>
    searchMedicines(query.q).sort((a, b) => a.name.localeCompare(b.name)),
  );

  api.post('/user-medication-logs', { body: newLog, creates: activityLogs }, async (call) => {
    const { db, account, body, now, zone } = call;
    const listed = MEDICINES.filter(({ id }) => body.medicationIds.includes(id));
    const names = [...listed.map(({ name }) => name), ...body.customMedications];
    const taken = { accountId: account.id, activityAt: toPastInstant(body.activityAt, now), zone };
    const values = medicationLog(taken, names);
    const log = await db.insert(activityLogs).values(values).returning().get();
    return toLogResponse(log, await announceChange(call));
  });
}
