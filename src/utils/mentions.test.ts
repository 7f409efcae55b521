import { ALL_TRIGGERS, flattenMentions, parseValue } from './mentions';

const describeParts = (value: string | undefined, triggers: readonly string[] = ALL_TRIGGERS) =>
  parseValue(value, triggers).parts.map(({ text, data }) => (data ? [text, data.id] : text));

test.each([
  ['hi m/[Ann](5) x', ['hi ', ['Ann', '5'], ' x']],
  ['m/[a](1) x](2)', [['a](1) x', '2']]],
  ['m/[](7)', [['', '7']]],
  ['m/[a]()', [['a', '']]],
  ['m/[a](1^2)', ['m/[a](1^2)']],
  ['m/[x[y](1)', ['m/[x[y](1)']],
  ['t/[Is it (safe)?](12)', [['Is it (safe)?', '12']]],
  ['xg/[a](1)', ['x', ['a', '1']]],
  ['G/[a](1)', ['G/[a](1)']],
  ['m/[Ann](5)m/[Bo](6)', [['Ann', '5'], '', ['Bo', '6']]],
  ['', ['']],
  [undefined, ['']],
])('parses %p', (value, parts) => expect(describeParts(value)).toEqual(parts));

test('a mention whose trigger is not listed stays as written', () => {
  expect(describeParts('g/[Pill](1) m/[Ann](5)', ['g/', 't/'])).toEqual([
    ['Pill', '1'],
    ' ',
    'm/[Ann](5)',
  ]);
});

test('positions refer to the shown text', () => {
  const { plainText, parts } = parseValue('hi m/[Ann](5) x', ALL_TRIGGERS);
  expect(plainText).toBe('hi Ann x');
  expect(parts[1]?.position).toEqual({ start: 3, end: 6 });
});

test('flattening leaves the names', () => {
  expect(flattenMentions('see t/[Cramps](4) in g/[Periods](2)')).toBe('see Cramps in Periods');
});
