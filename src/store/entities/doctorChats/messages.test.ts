import { store } from '#/store';
import { fetchMessages, getEarlierPage, getMessages, updateMessages } from './messages';

let conversationId = 0;
beforeEach(() => {
  conversationId += 1;
});

const descending = (from: number, to: number) =>
  Array.from({ length: from - to + 1 }, (_, index) => from - index);
const thread = () => getMessages(store.getState(), conversationId);
const ids = () => thread().messages.map(({ id }) => id);

/** Stores a page of a conversation that holds the messages 1 to `total`. */
function receivePage(page: number, total: number) {
  const records = descending(total, 1)
    .slice((page - 1) * 10, page * 10)
    .map((id) => [id, { id, conversationId }]);
  store.dispatch({
    type: fetchMessages.fulfilled.type,
    meta: { arg: { conversationId, page } },
    payload: {
      normalized: { entities: { messages: Object.fromEntries(records) } },
      paginator: { next_page: page * 10 < total ? page + 1 : 0 },
    },
  });
}

function receiveLive(id: number) {
  const message = { id, conversationId, message: { text: '' }, fromUser: { id: 9 }, createdAt: '' };
  store.dispatch(updateMessages(message));
}

test('pages that new messages have shifted bring every message once', () => {
  receivePage(1, 25);
  for (const id of descending(37, 26)) receiveLive(id);
  const pages = [];
  for (let page = getEarlierPage(thread()); page > 0; page = getEarlierPage(thread())) {
    pages.push(page);
    receivePage(page, 37);
  }
  expect(pages).toEqual([3, 4]);
  expect(ids()).toEqual(descending(37, 1));
});

test('a message that overtakes the first page stays listed', () => {
  receiveLive(4);
  receivePage(1, 3);
  expect(ids()).toEqual([4, 3, 2, 1]);
});

test('an old page that arrives after a refresh leaves no gap', () => {
  receivePage(1, 40);
  receivePage(2, 40);
  receivePage(1, 40);
  receivePage(3, 40);
  expect(ids()).toEqual(descending(40, 31));
  expect(getEarlierPage(thread())).toBe(2);
});
