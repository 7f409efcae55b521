/*
 * Lists an account's logged symptoms and deletes single ones. Stored rows hold only a symptom id,
 * so each is joined with the fixed symptom list before the history search and the paging helper
 * get the rows.
 */
import { missing, pageOf } from '../answers';
import type { Api } from '../api';
import { searchHistory } from '../history';
import { SYMPTOMS } from '../rules/symptoms';

export function symptomLogs(api: Api) {
  api.get('/user-symptom-log', ({ data, account, query }) => {
    const own = data.symptomLogs
      .filter(({ accountId }) => accountId === account.id)
      .flatMap(({ id, symptomId, activityAt }) => {
        const symptom = SYMPTOMS.find((known) => known.id === symptomId);
        // An empty array makes flatMap drop a log whose symptom isn't in the list, so the search
        // below can read symptom.name unchecked.
        return symptom ? [{ id, symptom, activityAt }] : [];
      });
    const asked = { q: query.q, from: query.startActivityAt, to: query.endActivityAt };
    const found = searchHistory(own, asked, ({ symptom, activityAt }) => ({
      at: activityAt,
      words: [symptom.name],
    }));
    return pageOf(found, query);
  });

  api.delete('/user-symptom-log/:id', ({ data, account, params }) => {
    // Text that is no number becomes NaN, which equals no id, so it ends in the same refusal as
    // another account's log.
    const log = data.symptomLogs.find(
      ({ id, accountId }) => id === Number(params.id) && accountId === account.id,
    );
    if (!log) throw missing('This log');
    data.symptomLogs = data.symptomLogs.filter((other) => other !== log);
    return {};
  });
}
