import { parseFormDataToObj, serializeQueryString, snakeCaseObj } from './queryString';

test.each([
  ['nothing', undefined, {}, ''],
  ['no values', { a: null, b: undefined }, {}, '?'],
  ['a list', { ids: [1, 2] }, {}, '?ids[]=1&ids[]=2'],
  ['an empty list', { ids: [] }, {}, '?ids='],
  ['a text with blanks', { q: ' a b ' }, {}, '?q=a%20b'],
  ['a written-out tab', { q: 'ann\\t' }, {}, '?q=ann'],
  [
    'snake case and another prefix',
    { pageSize: 2 },
    { snakeKey: true, prefix: '&' },
    '&page_size=2',
  ],
])('the query of %s', (_, record, options, expected) => {
  expect(serializeQueryString(record, options)).toBe(expected);
});

test('a snake-case body has trimmed strings, except inside arrays', () => {
  const body = { firstName: ' Ann ', tags: [' x ', { postCode: ' 01 ' }] };
  expect(snakeCaseObj(body)).toEqual({ first_name: 'Ann', tags: [' x ', { post_code: '01' }] });
});

test('a form is converted without its files', () => {
  const form = new FormData();
  form.append('name', 'Ann');
  form.append('photo', new Blob(['x']) as never);
  expect(parseFormDataToObj(form)).toEqual({ name: 'Ann' });
});
