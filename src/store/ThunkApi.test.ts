import { setTimeout as wait } from 'node:timers/promises';
import type { FastifyInstance } from 'fastify';
import { createServer } from '../../server/app';
import { invalid } from '../../server/http/errors';
import { pageOf, toResponseBody } from '../../server/http/paging';
import { pageQuery } from '../../server/http/schemas';
import { createStore } from '.';
import { inBackground } from './background';
import { createFamily } from './createFamily';
import { HttpError } from './httpClient';
import { createSchema } from './schema';
import { USER_LOGOUT } from './signOut';
import { ThunkApi } from './ThunkApi';
import { getFlashMessage } from './ui';

type Book = { id: number; title: string };
type Search = { source: 'SHELF'; q?: string; page?: number; isLoadMore?: boolean };

const BOOKS: Book[] = Array.from({ length: 70 }, (_, index) => ({
  id: index + 1,
  title: index < 65 ? `Novel ${index + 1}` : `Poem ${index + 1}`,
}));

const schema = createSchema<Book>('books');
const booksRequest = (origin: string) =>
  new ThunkApi('book', schema).fetch<Search>(`${origin}/books`);

let server: FastifyInstance;
let address: string;

beforeAll(async () => {
  server = await createServer();
  server.get('/books', async (request) => {
    const { q = '', ...page } = request.query as { q?: string; page?: string };
    if (q === 'forbidden') throw invalid('Not on this shelf');
    if (q === 'Novel') await wait(150);
    return toResponseBody(
      pageOf(
        BOOKS.filter(({ title }) => title.includes(q)),
        pageQuery.parse(page),
      ),
    );
  });
  address = await server.listen({ port: 0, host: '127.0.0.1' });
});
afterAll(() => server.close());

const books = createFamily({
  key: 'books',
  schema,
  sources: ['SHELF'],
  storedFrom: [booksRequest('')],
});

function openLibrary() {
  const fetchBooks = booksRequest(address);
  const store = createStore();
  return {
    store,
    find: (search: Omit<Search, 'source'>) =>
      store.dispatch(fetchBooks({ source: 'SHELF', ...search })),
    shelf: () => books.lists.SHELF(store.getState()),
    known: () => Object.keys(books.selectState(store.getState()).entities).length,
    state: () => store.getState(),
    request: () => store.getState().ui.requests[fetchBooks.typePrefix],
  };
}

test('a list grows by pages, restarts on refresh and can be empty', async () => {
  const { find, shelf, known } = openLibrary();
  expect(shelf().data).toEqual([]);

  await find({ page: 1 });
  await find({ page: 2, isLoadMore: true });
  // New records on the server shift the pages, so that one repeats rows.
  await find({ page: 2, isLoadMore: true });
  expect(shelf().data).toEqual(BOOKS.slice(0, 60));
  expect(shelf().paginator).toMatchObject({ totalItems: 70, nextPage: 3 });

  await find({ page: 1 });
  expect(shelf().data).toHaveLength(30);
  await find({ q: 'Map' });
  expect(shelf().data).toEqual([]);
  expect(known()).toBe(60);
});

test('the table selectors cover every record, listed or not', async () => {
  const { find, state } = openLibrary();
  await find({ q: 'Poem 66' });
  await find({ q: 'Poem 67' });
  const { selectIds, selectAll, selectTotal } = books.selectors;
  expect([selectIds(state()), selectTotal(state())]).toEqual([[66, 67], 2]);
  expect(selectAll(state())).toBe(selectAll(state()));
});

test('a failure keeps the list and shows a message', async () => {
  const { find, shelf, state, request } = openLibrary();
  await find({ q: 'Poem' });
  const before = shelf();

  await find({ q: 'forbidden' });
  expect(shelf()).toBe(before);
  expect(request()).toMatchObject({ loading: false, errStatusCode: 422 });
  expect(getFlashMessage(state())?.message).toContain('Not on this shelf');
});

const GET = { method: 'GET', url: '/books' } as const;
const badGateway = { status: 502, headers: new Headers(), data: {} };
const SOMETHING_WRONG = expect.stringMatching(/^Something went wrong/);

test.each([
  ['without a connection', new HttpError('', GET), undefined],
  ['with a bare status', new HttpError('Status 502', GET, badGateway), SOMETHING_WRONG],
  ['in our own code', new TypeError('x is not a function'), SOMETHING_WRONG],
])('a request that fails %s has an error, and no raw message', async (_, error, message) => {
  const send = () => Promise.reject(error);
  const request = new ThunkApi('book', schema).fetch('/books', 'failing', { send });
  const store = createStore();
  await store.dispatch(request());
  expect(store.getState().ui.requests[request.typePrefix]?.error).toBeTruthy();
  expect(getFlashMessage(store.getState())?.message).toEqual(message);
});

test('the latest request wins, whichever response arrives first', async () => {
  const { find, shelf, known } = openLibrary();
  const slow = find({ q: 'Novel' });
  await find({ q: 'Poem' });
  await slow;
  expect(shelf().data.map(({ title }) => title)).toEqual(BOOKS.slice(65).map(({ title }) => title));
  expect(known()).toBe(35);
});

test('a next page is dropped when its list has been replaced', async () => {
  const { find, shelf } = openLibrary();
  await find({ q: 'Novel' });
  const more = find({ q: 'Novel', page: 2, isLoadMore: true });
  await find({ q: 'Poem' });
  await more;
  expect(shelf().data).toHaveLength(5);
});

test('a next page of a failed search does not continue the previous list', async () => {
  const { find, shelf } = openLibrary();
  await find({ q: 'Poem' });
  await find({ q: 'forbidden' });
  await find({ page: 2, isLoadMore: true });
  expect(shelf().data).toHaveLength(5);
});

test('a list is loading until its latest request has ended', async () => {
  const { find, request } = openLibrary();
  const older = find({ q: 'Poem' });
  const latest = find({ q: 'Novel' });
  await older;
  expect(request()?.loading).toBe(true);
  await latest;
  expect(request()?.loading).toBe(false);
});

test('an older response does not clear the error of the latest request', async () => {
  const { find, request } = openLibrary();
  const older = find({ q: 'Novel' });
  await find({ q: 'forbidden' });
  await older;
  expect(request()?.error).toContain('Not on this shelf');
});

test('sign-out resets a slice that registered itself', async () => {
  const { find, known, store } = openLibrary();
  await find({ page: 1 });
  store.dispatch({ type: USER_LOGOUT });
  expect(known()).toBe(0);
});

test('a call fills its path, and sends fixed values, headers and snake case', async () => {
  const send = jest.fn();
  const requestConfig = { headers: { 'x-shelf': 'top' } };
  const lend = new ThunkApi('book', schema, true).createApiRequestThunk('put', '/books/:bookId', {
    fixedData: { dueDays: 7 },
    fixedParams: { isLent: true },
    requestConfig,
    send,
  });
  await lend({ bookId: '../1', source: 'SHELF', data: { readerName: ' Ann ', dueDays: 99 } });
  expect(send).toHaveBeenCalledWith({
    method: 'PUT',
    url: '/books/..%2F1?book_id=..%2F1&is_lent=true',
    path: '/books/:bookId',
    body: { reader_name: 'Ann', due_days: 7 },
    ...requestConfig,
  });
});

test('a form is sent whole; the action names its texts and the caller keeps it', async () => {
  const form = new FormData();
  form.append('title', 'Emma');
  const send = jest.fn().mockResolvedValue({ data: {} });
  const args = { data: form };
  const addBook = new ThunkApi('book', schema).post('/books', 'form', { send });
  const { meta } = await createStore().dispatch(addBook(args));
  expect(send).toHaveBeenCalledWith(expect.objectContaining({ body: form }));
  expect(meta.arg).toEqual({ data: { title: 'Emma' } });
  expect(args.data).toBe(form);
});

test('an empty response is not normalised, so no accessor reads it', async () => {
  const titled = createSchema<Book>('titled', {
    getAccessors: ({ title }) => ({ title: title.toUpperCase() }),
  });
  const send = async () => ({ data: {} as never });
  const deleteBook = new ThunkApi('titled', titled).delete('/books/:id', 'book', { send });
  const { meta } = await createStore().dispatch(deleteBook({ id: 1 }));
  expect(meta.requestStatus).toBe('fulfilled');
});

test('a refresh in the background fails without a message, also within a flow', async () => {
  const send = () => Promise.reject(new HttpError('Status 502', GET, badGateway));
  const api = new ThunkApi('book', schema);
  const read = api.fetch('/books', 'unasked', { send });
  const flow = api.misc('unasked', async ({ dispatch }) => {
    await dispatch(read());
    await dispatch(read());
  });
  const store = createStore();
  await inBackground(() => store.dispatch(flow()));
  expect(store.getState().ui.requests[read.typePrefix]?.error).toBeTruthy();
  expect(getFlashMessage(store.getState())?.message).toBeUndefined();
  await store.dispatch(read());
  expect(getFlashMessage(store.getState())?.message).toBeTruthy();
});
