import { getCalendars, getLocales } from 'expo-localization';
import { errorReporting } from './errorReporting';

/** The language of the device, for example "en" or "fil". */
export function deviceLanguage() {
  const { languageTag = '' } = getLocales()[0] ?? {};
  const [language = ''] = languageTag.split(/[-_]/);
  if (language !== languageTag) errorReporting.setExtra('device_lang_code', languageTag);
  return language;
}

/** The region in the device's settings, not its location. */
export const deviceCountry = () => getLocales()[0]?.regionCode ?? undefined;

declare global {
  /** Not in every browser, nor on phones. */
  var Temporal: { Now: { timeZoneId(): string } } | undefined;
}

/** The first date format takes a browser as long as a whole page. */
const readTimeZone = () => globalThis.Temporal?.Now.timeZoneId() ?? getCalendars()[0]?.timeZone;

let lastZone = { readAt: '', name: 'UTC' };

/** Read once a minute, or when the offset changes: it takes milliseconds, and every request names it. */
export function deviceTimeZone() {
  const now = new Date();
  const readAt = `${Math.floor(now.getTime() / 60_000)} ${now.getTimezoneOffset()}`;
  if (readAt !== lastZone.readAt) {
    lastZone = { readAt, name: readTimeZone() ?? 'UTC' };
  }
  return lastZone.name;
}
