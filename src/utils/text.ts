/** Without blanks around the text, and with single ones inside. */
export const trimSpaces = (text = '') => text.trim().replace(/\s+/g, ' ');

export const eliminateAllSpaces = (text = '') => text.replace(/\s+/g, '');

/** The initials of a name: of its first word and, when there are more, of its last. */
export function getShortName(name = '') {
  const words = name.split(' ');
  const last = words.length > 1 ? words.at(-1) : '';
  return `${words[0]?.[0] ?? ''}${last?.[0] ?? ''}`.toUpperCase();
}

export const truncateString = (text: string | undefined, length: number) =>
  text && text.length > length ? `${text.slice(0, length)}...` : (text ?? '');

/** Whether a search finds the text; capitals count only where it is to be exact. */
export function isInString(text: string | undefined, term: string, isExact = false) {
  if (text === undefined) return false;
  return isExact ? text.includes(term) : text.toLowerCase().includes(term.toLowerCase());
}

const THOUSANDS = ['', 'K', 'M', 'B', 'T'];

/** A count in few characters: 12345 is "12.3K". */
export function abbreviateNumber(count = 0) {
  // What rounds to a thousand counts as one.
  const exponent = Number(count.toExponential(1).split('e')[1]);
  const tier = Math.min(Math.floor(exponent / 3), THOUSANDS.length - 1);
  return `${Number((count / 1000 ** tier).toFixed(1))}${THOUSANDS[tier]}`;
}
