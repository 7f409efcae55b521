import { ALL_TRIGGERS, parseValue } from '#/utils/mentions';
import {
  generateValueFromPartsAndChangedText,
  generateValueWithAddedSuggestion,
  getSuggestionKeyword,
} from './editing';

const GROUP = { trigger: 'g/' } as const;

const parse = (value: string) => parseValue(value, ALL_TRIGGERS);

/** A stored text whose "|" marks the caret. */
function withCaret(marked: string) {
  const caret = parse(marked).plainText.indexOf('|');
  return [parse(marked.replace('|', '')), { start: caret, end: caret }] as const;
}

test.each([
  ['hi m/[Ann](5) x', 'hi Annz x', 'hi m/[Ann](5)z x'],
  ['hi m/[Ann](5) x', 'hi zAnn x', 'hi zm/[Ann](5) x'],
  ['hi m/[Ann](5) x', 'hi An x', 'hi An x'],
  ['hi m/[Ann](5) x', 'hi Anxn x', 'hi Anxn x'],
  ['hi m/[Ann](5) x', 'hi Annn x', 'hi m/[Ann](5)n x'],
  ['hi m/[Ann](5) x', 'hinn x', 'hinn x'],
  ['hi m/[Ann](5) x', 'Ann x', 'm/[Ann](5) x'],
  ['m/[Ann](5)m/[Bo](6)', 'AnnxBo', 'm/[Ann](5)xm/[Bo](6)'],
  ['m/[Ann](5)m/[Bo](6)', 'AnBo', 'Anm/[Bo](6)'],
  ['😀 m/[Ann](5)', '😀😁 Ann!', '😀😁 m/[Ann](5)!'],
  ['', 'hi', 'hi'],
  ['hi m/[Ann](5) x', 'hi to Amy and Ann x', 'hi to Amy and m/[Ann](5) x'],
  ['hi to Amy and m/[Ann](5) x', 'hi Ann x', 'hi m/[Ann](5) x'],
  ['a m/[Ann](5) b', 'c Ann d', 'c m/[Ann](5) d'],
  ['😀m/[Ann](5)', '😁Ann', '😁m/[Ann](5)'],
])('%s edited to %s is stored as %s', (stored, shown, expected) => {
  expect(generateValueFromPartsAndChangedText(parse(stored), shown)).toBe(expected);
});

test.each([
  ['g/|', ''],
  ['hello g/ab|', 'ab'],
  ['hello g/a b|', 'a b'],
  ['hello g/a b c|', undefined],
  ['hellog/ab|', undefined],
  ['hello\ng/ab|', 'ab'],
  ['hello g/a\nb|', undefined],
  ['hello |g/ab', ''],
  ['|g/ab', undefined],
  ['G/ab|', undefined],
  ['m/[Ann](5)g/x|', undefined],
])('the keyword in %j is %j', (marked, keyword) => {
  expect(getSuggestionKeyword(...withCaret(marked), GROUP)).toBe(keyword);
});

test('a selected range has no keyword', () => {
  expect(getSuggestionKeyword(parse('g/ab'), { start: 2, end: 4 }, GROUP)).toBeUndefined();
});

test.each([
  ['hello g/ab| more', 'hello g/[Women](3) more'],
  ['m/[Ann](5) g/| m/[Bo](6)', 'm/[Ann](5) g/[Women](3) m/[Bo](6)'],
  ['hello |g/ab', 'hello g/[Women](3)g/ab'],
  ['hello|', undefined],
])('a suggestion in %j gives %j', (marked, expected) => {
  const group = { id: 3, name: 'Women' };
  expect(generateValueWithAddedSuggestion(...withCaret(marked), GROUP, group)).toBe(expected);
});

test.each([
  ['g/a b c|', 'g/[Women](3) '],
  ['g/a b c|\nmore', 'g/[Women](3) \nmore'],
  ['g/a b c|!', 'g/[Women](3)!'],
])('a kind that allows two blanks and adds one turns %j into %j', (marked, expected) => {
  const kind = { ...GROUP, allowedSpacesCount: 2, isInsertSpaceAfterMention: true };
  const typed = withCaret(marked);
  expect(getSuggestionKeyword(...typed, kind)).toBe('a b c');
  expect(generateValueWithAddedSuggestion(...typed, kind, { id: 3, name: 'Women' })).toBe(expected);
});
