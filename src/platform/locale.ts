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

export const deviceTimeZone = () => getCalendars()[0]?.timeZone ?? 'UTC';
