import { desc, eq, max } from 'drizzle-orm';
import type { Api } from '../http/api';
import { SYMPTOMS } from '../symptoms/catalogue';
import { symptomLogs } from '../symptoms/tables';
import { addDays } from '../time/days';
import { localDayOf } from '../time/zones';
import { insightsFor } from './insightsFor';

/** A symptom has its insights for about one cycle. */
const RECENT_DAYS = 30;

export function insightRoutes(api: Api) {
  api.get('/insights', {}, async ({ db, account, now, zone }) => {
    const since = addDays(now, -RECENT_DAYS).toISOString();
    const logged = await db
      .select({ symptomId: symptomLogs.symptomId, lastAt: max(symptomLogs.activityAt) })
      .from(symptomLogs)
      .where(eq(symptomLogs.accountId, account.id))
      .groupBy(symptomLogs.symptomId)
      .orderBy(desc(max(symptomLogs.activityAt)), max(symptomLogs.id));
    const symptoms = logged
      .filter(({ lastAt }) => lastAt !== null && lastAt >= since)
      .flatMap(({ symptomId }) => SYMPTOMS.filter(({ id }) => id === symptomId));
    const { insight = [], contraceptiveMethodKey } = account.answers ?? {};
    return insightsFor(symptoms, insight, localDayOf(now, zone), contraceptiveMethodKey);
  });
}
