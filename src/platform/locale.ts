import { getLocales } from 'expo-localization';
import { errorReporting } from './errorReporting';

/** The language of the device, for example "en" or "fil". */
export function deviceLanguage() {
  const { languageTag = '' } = getLocales()[0] ?? {};
  const [language = ''] = languageTag.split(/[-_]/);
  if (language !== languageTag) errorReporting.setExtra('device_lang_code', languageTag);
  return language;
}
