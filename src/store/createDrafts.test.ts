import { createStore } from '#/store';
import { createDrafts } from './createDrafts';

const drafts = createDrafts<{ title: string; text: string }>('testDrafts');

/** Types into the form and returns the id of the record that she is writing. */
function setUp() {
  const store = createStore();
  const read = () => drafts.get(store.getState(), 'a');
  const type = (changes: { title?: string; text?: string }) => {
    store.dispatch(drafts.change('a', changes));
    return read().id;
  };
  return { store, read, type };
}

test('a corrected text is the same record, until she has emptied the form', () => {
  const { read, type } = setUp();
  const id = type({ text: 'Hello' });
  expect(type({ title: 'Hi', text: '' })).toBe(id);
  expect(type({ title: '' })).toBe(id);
  expect(type({ text: 'Something else' })).not.toBe(id);
  expect(read().values).toEqual({ title: '', text: 'Something else' });
});

test('what she types while it is being sent stays, as another record', () => {
  const { store, read, type } = setUp();
  const id = type({ title: 'Hi', text: 'Hello' });
  const sent = read().values;
  type({ text: 'Hello there' });
  store.dispatch(drafts.end('a', sent));
  expect(read().values).toEqual({ text: 'there' });
  expect(read().id).not.toBe(id);

  store.dispatch(drafts.end('a'));
  expect(read()).toEqual({ values: {} });
});
