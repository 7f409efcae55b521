import type { Language } from '#/records/community';
import type { Call } from '../http/api';
import { findSettings } from './members';

export const UNDETERMINED = 'und';

export const LANGUAGES: Language[] = Object.entries({
  ar: 'Arabic',
  bn: 'Bengali',
  my: 'Burmese',
  ceb: 'Cebuano',
  zh: 'Chinese',
  en: 'English',
  fr: 'French',
  de: 'German',
  hi: 'Hindi',
  id: 'Indonesian',
  ja: 'Japanese',
  ko: 'Korean',
  ms: 'Malay',
  es: 'Spanish',
  tl: 'Tagalog',
  ta: 'Tamil',
  th: 'Thai',
  vi: 'Vietnamese',
}).map(([code, name]) => ({ code, name }));

export const POPULAR_CODES = ['en', 'tl', 'zh', 'ms'];

/** Repeated and unknown codes are dropped. */
export const toLanguages = (codes: string[]) =>
  [...new Set(codes)].flatMap((code) => LANGUAGES.find((language) => language.code === code) ?? []);

/** The languages of her feeds; none means all. */
export async function findFeedLanguages({ db, account }: Call) {
  const settings = await findSettings(db, account.id);
  return toLanguages(settings?.languageCodes ?? settings?.languagesFilterDefault ?? []);
}

const COMMON_WORDS = Object.entries({
  en: 'the and is are was my i it of to in for with that this have has you what how does do anyone',
  tl: 'ang ng mga ako ko po sa na ba hindi ano kayo paano lang naman pero kung yung salamat bang',
  ms: 'saya dan yang tidak ini itu untuk dengan ada apa boleh sudah bagaimana terima kasih',
  es: 'el la los las que por para con una es mi pero como tengo gracias',
}).map(([code, words]) => ({ code, words: new Set(words.split(' ')) }));

const MIN_HITS = 2;

/** The language with the most of its common words in the text. */
export function detectLanguage(text: string) {
  const words = text.toLowerCase().match(/\p{L}+/gu) ?? [];
  const [best] = COMMON_WORDS.map((language) => ({
    code: language.code,
    hits: words.filter((word) => language.words.has(word)).length,
  })).toSorted((a, b) => b.hits - a.hits);
  if (best && best.hits >= MIN_HITS) return best.code;
  return /\p{Script=Han}{2}/u.test(text) ? 'zh' : UNDETERMINED;
}

/** The words of a title that say what it is about. */
export const keywordsOf = (title: string) =>
  [...new Set(title.toLowerCase().match(/[\p{L}\p{N}]{3,}/gu))].filter((word) =>
    COMMON_WORDS.every(({ words }) => !words.has(word)),
  );
