import { METHOD_KEY_NAVIGATE } from '#/constants/medicalServices';
import type { TelehealthProductList } from '#/records/telehealth';
import type { User } from '#/records/users';
import { openServer, type TestServer } from '../testServer';

const INTROS = '/user/telehealth-intros';

let server: TestServer;
beforeEach(async () => {
  server = await openServer('both@nolu.test');
});
afterEach(() => server.close());

test('joining creates one record, and later answers merge into it', async () => {
  expect((await server.request('GET', INTROS)).data).toEqual({});
  const answers = { countryCode: 'SG', dayOfBirth: '1994-05-17', isChecked: true };
  const { data } = await server.request('POST', INTROS, { ...answers, page: 1, limit: 100 });
  await server.request('POST', INTROS, { email: 'news@nolu.test', isChecked: true });

  const record = { ...answers, id: data.id, email: 'news@nolu.test' };
  expect((await server.request('GET', INTROS)).data).toEqual(record);
  const other = await server.signIn('period@nolu.test');
  expect((await other.request('GET', INTROS)).data).toEqual({});
});

test('the name and birth date with which she joins are those of her profile', async () => {
  const answers = { fullName: 'Priya Devi Tan', dayOfBirth: '1994-06-17', isChecked: true };
  await server.request('POST', INTROS, answers);
  expect((await server.request<User>('POST', '/auth', {})).data).toMatchObject({
    firstName: 'Priya',
    lastName: 'Devi Tan',
    birthDate: '1994-06-17',
  });
  await server.request('PUT', '/user/me', { birthDate: '2010-06-17' });
  expect((await server.request('GET', INTROS)).data.dayOfBirth).toBe('2010-06-17');
});

test.each([
  ['TAN PRIYA DEVI', 'PRIYA DEVI', 'TAN'],
  ['PRIYA TAN', 'PRIYA', 'TAN'],
  ['Priya Lim', 'Priya', 'Lim'],
  ['Tan', 'Tan', ''],
])('who joins as "%s" has the first name "%s"', async (fullName, firstName, lastName) => {
  // The second time, these are her names already.
  for (const isChecked of [true, true]) {
    await server.request('POST', INTROS, { fullName, isChecked });
    const { data } = await server.request<User>('POST', '/auth', {});
    expect(data).toMatchObject({ firstName, lastName, fullName });
  }
});

test('who has joined with two first names keeps them when she writes her last name first', async () => {
  for (const fullName of ['Priya Devi Tan', 'Tan Priya Devi']) {
    await server.request('POST', INTROS, { fullName, isChecked: true });
  }
  const { data } = await server.request<User>('POST', '/auth', {});
  expect(data).toMatchObject({ firstName: 'Priya Devi', lastName: 'Tan' });
});

test.each([{ countryCode: 'Mars' }, { dayOfBirth: '2001-02-30' }, { email: 'news' }])(
  'joining with %j is refused',
  async (body) => {
    expect((await server.request('POST', INTROS, { ...body, isChecked: true })).status).toBe(422);
    expect((await server.request('GET', INTROS)).data).toEqual({});
  },
);

const productsOf = async (country: string) =>
  (await server.request<TelehealthProductList>('GET', `/tele-health/products/${country}`)).data
    .telehealthProducts;

test('Singapore has a product for every questionnaire', async () => {
  const methodKeys = (await productsOf('SG'))?.map(({ methodKey }) => methodKey);
  expect(methodKeys).toEqual(expect.arrayContaining(Object.keys(METHOD_KEY_NAVIGATE)));
});

test.each(['', 'US'])('the country "%s" has an empty catalogue', async (country) => {
  expect(await productsOf(country)).toEqual([]);
  const { data } = await server.request('GET', `/tele-health/categories/${country}`);
  expect(data.telehealthCategories).toEqual([]);
});
