import { store } from '#/store';
import {
  addNfwInsightCategories,
  getNfwInsightCategories,
  toggleLikeInsightCategories,
} from './unused';

function receive(request: { fulfilled: { type: string } }, id: number, isLiked: boolean) {
  const normalized = { result: id, entities: { nfwInsightCategories: { [id]: { id, isLiked } } } };
  store.dispatch({ type: request.fulfilled.type, payload: { normalized }, meta: { arg: {} } });
}

test('a new category is listed first, and a liked one keeps its place', () => {
  receive(addNfwInsightCategories, 1, false);
  receive(addNfwInsightCategories, 2, false);
  receive(toggleLikeInsightCategories, 1, true);
  expect(getNfwInsightCategories(store.getState()).data).toEqual([
    { id: 2, isLiked: false },
    { id: 1, isLiked: true },
  ]);
});
