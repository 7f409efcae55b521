import { findWords, matches, simplify, type Texts } from './text';

/** Words that don't say what she is looking for. */
const FILLERS = `
  about after all also am an and any are at be because been before but by can cant day days do ever
  feel for from get had has have he her how if im in is it its ive just last me month months more my
  need needs no not now of on one or our over problem problems right she since so take that the there
  they this time to too trouble up us very want was we week weeks what when which while who why with
  work you your
`.split(/\s+/);

/**
 * The items with all words of a search or else, as for "period hurts", with most of the telling ones.
 * Only these count in a phrase: the "no" of "no sleep" also begins "now".
 */
export function findByWords<Item>(search: string, items: Item[], textsOf: (item: Item) => Texts) {
  const typed = simplify(search).match(/[a-z\d]{2,}/g) ?? [];
  const telling = typed.filter((word) => !FILLERS.includes(word));
  const isPhrase = telling.length > 0 && telling.length < typed.length;
  const matching = isPhrase ? [] : items.filter((item) => matches(search, textsOf(item)));
  if (matching.length > 0) return matching;

  const isKnown = (word: string) => findWords([word], items.flatMap(textsOf), true).length > 0;
  const words = telling.map((word) =>
    isKnown(word) ? word : word.replace(/^(.{3,}?)(ing|ed|es|s)$/, '$1'),
  );
  const counts = items.map((item) => findWords(words, textsOf(item), true).length);
  const most = Math.max(1, ...counts);
  return items.filter((_, index) => counts[index] === most);
}
