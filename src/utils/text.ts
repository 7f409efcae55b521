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

/** Substring search; case-sensitive only if `isExact`. */
export function isInString(text: string | undefined, term: string, isExact = false) {
  if (text === undefined) return false;
  return isExact ? text.includes(term) : text.toLowerCase().includes(term.toLowerCase());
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
