/** Trims the text and collapses inner whitespace. */
export const trimSpaces = (text = '') => text.trim().replace(/\s+/g, ' ');

export const eliminateAllSpaces = (text = '') => text.replace(/\s+/g, '');

/** The initials of a name's first and last word. An emoji is one character, but two code units. */
export function getShortName(name = '') {
  const [first = '', ...others] = name.split(' ').map(([initial = '']) => initial);
  return `${first}${others.at(-1) ?? ''}`.toUpperCase();
}

export const truncateString = (text: string | undefined, length: number) =>
  text && text.length > length ? `${text.slice(0, length)}...` : (text ?? '');

/** Without what differs from one keyboard to the next: capitals, accents, apostrophes and hyphens. */
export const simplify = (text: string) =>
  text
    .normalize('NFD')
    .replace(/[\u0300-\u036f'`\u00b4\u02bc\u2018\u2019]/g, '')
    .replace(/[\u2010-\u2013-]/g, ' ')
    .toLowerCase();

/**
 * Searches look for parts of words, so "cramp" also finds "cramps", and "bab" both "baby" and "babies". Other short
 * words stay: "AIDS" must not find "said".
 */
export const singularOf = (word: string) =>
  word.replace(/^(.{3,})ies$|^(.{4,}|iud|std|sti|uti)s$/i, '$1$2');

/** Substring search. With `isExact`, capitals, accents and the like must be the same, too. */
export function isInString(text: string | undefined, term: string, isExact = false) {
  if (text === undefined) return false;
  return isExact ? text.includes(term) : simplify(text).includes(simplify(term));
}

export type Texts = (string | number | undefined)[];

/** Those of a search's words that are in one of the texts. With `isWhole`, "die" is not in "diet". */
export function findWords(words: string[], texts: Texts, isWhole = false) {
  const text = simplify(texts.join(' '));
  return words.filter((word, index) => {
    if (!/^[a-z]{1,3}$/.test(word)) return text.includes(word);
    // A short word must start one, as "STI" is also in "cystitis", or continue one: "burn-out".
    const start = new RegExp(`\\b${word}${isWhole ? 's?\\b' : ''}`);
    return start.test(text) || text.includes(`${words[index - 1]}${word}`);
  });
}

/** Whether each word of the search is in one of the texts. No search matches everything. */
export function matches(search = '', texts: Texts) {
  const words = simplify(search).split(/\s+/).map(singularOf);
  return findWords(words, texts).length === words.length;
}

const THOUSANDS = ['', 'K', 'M', 'B', 'T'];

/** Abbreviates a count: 12345 is "12.3K". */
export function abbreviateNumber(count = 0, extraDecimals = 0) {
  // Round first, so that 999,999 becomes "1M".
  const exponent = Number(count.toExponential(1).split('e')[1]);
  const tier = Math.min(Math.floor(exponent / 3), THOUSANDS.length - 1);
  const decimals = (tier > 0 ? 1 : 0) + Math.max(extraDecimals, 0);
  return `${Number((count / 1000 ** tier).toFixed(decimals))}${THOUSANDS[tier]}`;
}
