import { createStore } from '#/store';
import { editTopic, fetchTopicById, selectTopicById } from './topics';

test.each([
  ['leaves out the author keeps her', {}, 'sunnydays'],
  ['has no author any more removes her', { user: undefined }, undefined],
])('an edit whose response %s', (_, edited, name) => {
  const store = createStore();
  const receive = (request: typeof editTopic | typeof fetchTopicById, fields: object) =>
    store.dispatch({
      type: request.fulfilled.type,
      payload: { normalized: { result: 1, entities: { topics: { 1: { id: 1, ...fields } } } } },
      meta: { arg: { id: 1 } },
    });
  receive(fetchTopicById, { user: { communityUserName: 'sunnydays' } });
  receive(editTopic, edited);
  const topic = selectTopicById(store.getState(), 1);
  expect(topic?.user).toEqual({ communityUserName: name, role: { name: 'User' } });
});
