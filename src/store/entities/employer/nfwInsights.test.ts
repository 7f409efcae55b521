import type { NfwInsightSection } from '#/records/employer';
import { store } from '#/store';
import {
  addNfwInsight,
  deleteNfwInsight,
  fetchNfwInsights,
  getInsightList,
  type InsightSource,
  updateNfwInsight,
} from './nfwInsights';

const payloadOf = (...sections: NfwInsightSection[]) => ({
  normalized: {
    result: sections.map(({ id }) => id),
    entities: { nfwInsights: Object.fromEntries(sections.map((section) => [section.id, section])) },
  },
});

const receive = (request: { fulfilled: { type: string } }, payload: object, arg = {}) =>
  store.dispatch({ type: request.fulfilled.type, payload, meta: { arg } });

const names = (source: InsightSource) =>
  getInsightList(store.getState(), source).sections.map(({ name }) => name);

test('a section is added to the home, and changed or deleted in every list', () => {
  for (const source of ['HOME', 'ALL_INSIGHTS'] as const) {
    const sections = payloadOf({ id: 1, name: 'Sleep' }, { id: 2, name: 'Food' });
    receive(fetchNfwInsights[source], { ...sections, source });
  }
  receive(addNfwInsight, payloadOf({ id: 3, name: 'Periods' }));
  receive(updateNfwInsight, payloadOf({ id: 1, name: 'Rest' }));
  receive(deleteNfwInsight, payloadOf(), { id: 2 });
  expect([names('HOME'), names('ALL_INSIGHTS')]).toEqual([['Periods', 'Rest'], ['Rest']]);
});
