/** Without blanks around the text, and with single ones inside. */
export const trimSpaces = (text = '') => text.trim().replace(/\s+/g, ' ');

export const eliminateAllSpaces = (text = '') => text.replace(/\s+/g, '');

/** The initials of a name: of its first word and, when there are more, of its last. */
export function getShortName(name = '') {
  const words = name.split(' ');
  const last = words.length > 1 ? words.at(-1) : '';
  return `${words[0]?.[0] ?? ''}${last?.[0] ?? ''}`.toUpperCase();
}
