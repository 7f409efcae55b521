import { setTimeout as wait } from 'node:timers/promises';
import { configureStore } from '@reduxjs/toolkit';
import type { FastifyInstance } from 'fastify';
import { pageOf, refuse, toBody } from '../../server/answers';
import { createServer } from '../../server/app';
import { openData } from '../../server/data';
import { appConfig } from './config';
import { createFamily } from './createFamily';
import { createSchema } from './schema';
import { ThunkApi } from './ThunkApi';
import { getFlashMessage, uiReducer } from './ui';

type Book = { id: number; title: string };
type Search = { source: 'SHELF'; q?: string; page?: number; isLoadMore?: boolean };

const BOOKS: Book[] = Array.from({ length: 70 }, (_, index) => ({
  id: index + 1,
  title: index < 65 ? `Novel ${index + 1}` : `Poem ${index + 1}`,
}));

let server: FastifyInstance;
let address: string;

beforeAll(async () => {
  server = await createServer({ store: await openData(undefined) });
  server.get('/books', async (request) => {
    const { q = '', ...page } = request.query as { q?: string; page?: string };
    if (q === 'forbidden') throw refuse('Not on this shelf');
    if (q === 'Novel') await wait(150);
    return toBody(
      pageOf(
        BOOKS.filter(({ title }) => title.includes(q)),
        page,
      ),
    );
  });
  address = await server.listen({ port: 0, host: '127.0.0.1' });
});
afterAll(() => server.close());

/** A family as any feature has it, and a store that holds it. */
function openLibrary() {
  const schema = createSchema<Book>('books');
  const fetchBooks = new ThunkApi('book', schema).fetch<Search>(`${address}/books`);
  const books = createFamily({
    key: 'books',
    schema,
    sources: ['SHELF'],
    files: [fetchBooks],
  });
  const store = configureStore({
    reducer: { books: books.reducer, ui: uiReducer },
    middleware: (defaults) => defaults(appConfig.storeChecks),
  });
  return {
    find: (search: Omit<Search, 'source'>) =>
      store.dispatch(fetchBooks({ source: 'SHELF', ...search })),
    shelf: () => books.lists.SHELF(store.getState()),
    known: () => Object.keys(store.getState().books.entities).length,
    state: () => store.getState(),
    request: () => store.getState().ui.requests[fetchBooks.typePrefix],
  };
}

test('a list grows by pages, begins anew at a refresh, and may turn out empty', async () => {
  const { find, shelf, known } = openLibrary();
  expect(shelf().data).toEqual([]);

  await find({ page: 1 });
  await find({ page: 2, isLoadMore: true });
  expect(shelf().data).toEqual(BOOKS.slice(0, 60));
  expect(shelf().paginator).toMatchObject({ totalItems: 70, nextPage: 3 });

  await find({ page: 1 });
  expect(shelf().data).toHaveLength(30);
  await find({ q: 'Map' });
  expect(shelf().data).toEqual([]);
  expect(known()).toBe(60);
});

test('a failure leaves the list alone and is told to the user', async () => {
  const { find, shelf, state, request } = openLibrary();
  await find({ q: 'Poem' });
  const before = shelf();

  await find({ q: 'forbidden' });
  expect(shelf()).toBe(before);
  expect(request()).toMatchObject({ loading: false, errStatusCode: 422 });
  expect(getFlashMessage(state())?.message).toContain('Not on this shelf');
});

test('the latest question wins, whichever answer comes first', async () => {
  const { find, shelf, known } = openLibrary();
  const slow = find({ q: 'Novel' });
  await find({ q: 'Poem' });
  await slow;
  expect(shelf().data.map(({ title }) => title)).toEqual(BOOKS.slice(65).map(({ title }) => title));
  expect(known()).toBe(35);
});

test('a further page is dropped when its list has made way for another', async () => {
  const { find, shelf } = openLibrary();
  await find({ q: 'Novel' });
  const more = find({ q: 'Novel', page: 2, isLoadMore: true });
  await find({ q: 'Poem' });
  await more;
  expect(shelf().data).toHaveLength(5);
});

test('a further page of a search that failed does not continue the list of the one before', async () => {
  const { find, shelf } = openLibrary();
  await find({ q: 'Poem' });
  await find({ q: 'forbidden' });
  await find({ page: 2, isLoadMore: true });
  expect(shelf().data).toHaveLength(5);
});

test('a list is on its way until the latest question has its answer', async () => {
  const { find, request } = openLibrary();
  const older = find({ q: 'Poem' });
  const latest = find({ q: 'Novel' });
  await older;
  expect(request()?.loading).toBe(true);
  await latest;
  expect(request()?.loading).toBe(false);
});
