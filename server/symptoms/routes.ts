import { eq } from 'drizzle-orm';
import { isOwnRow } from '../db/queries';
import type { Api } from '../http/api';
import { notFound } from '../http/errors';
import { searchHistory } from '../http/history';
import { pageOf } from '../http/paging';
import { idParams, instant, optional, pageQuery, text } from '../http/schemas';
import { SYMPTOMS } from './catalogue';
import { symptomLogs } from './tables';

const searchQuery = pageQuery.extend({
  q: optional(text(200)),
  startActivityAt: optional(instant()),
  endActivityAt: optional(instant()),
});

export function symptomRoutes(api: Api) {
  api.get('/user-symptom-log', { query: searchQuery }, async ({ db, account, query }) => {
    const rows = await db.select().from(symptomLogs).where(eq(symptomLogs.accountId, account.id));
    const logs = rows.flatMap(({ id, symptomId, activityAt }) => {
      const symptom = SYMPTOMS.find((known) => known.id === symptomId);
      return symptom ? [{ id, symptom, activityAt }] : [];
    });
    const filter = { q: query.q, from: query.startActivityAt, to: query.endActivityAt };
    const found = searchHistory(logs, filter, ({ symptom, activityAt }) => ({
      at: activityAt,
      words: [symptom.name],
    }));
    return pageOf(found, query);
  });

  api.delete('/user-symptom-log/:id', { params: idParams }, async ({ db, account, params }) => {
    const { rowsAffected } = await db
      .delete(symptomLogs)
      .where(isOwnRow(symptomLogs, account.id, params.id));
    if (rowsAffected === 0) throw notFound('This log');
  });
}
