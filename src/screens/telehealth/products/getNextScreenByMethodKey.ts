import { ALLOWED_COUNTRY_LIST, PHILIPPINES_COUNTRY_CODE } from '#/constants/countries';
import { isMethodKey, METHOD_KEY_NAVIGATE } from '#/constants/medicalServices';
import type { UserTelehealth } from '#/records/telehealth';
import type { User } from '#/records/users';
import { formatDate, isUnderAge } from '#/utils/dates';

/** Where booking a service leads; nowhere when the app has no questionnaire for it. */
export function getNextScreenByMethodKey(
  methodKey: string | undefined,
  { country, birthDate }: User,
  { id, isChecked, countryCode = '', dayOfBirth }: UserTelehealth,
) {
  if (country === PHILIPPINES_COUNTRY_CODE) return 'SCREEN_TELEHEALTH_ORDER_WOOCOMMERCE';
  if (!id || !isChecked) return 'STACK_TELEHEALTH_INTRODUCTION';
  if (!ALLOWED_COUNTRY_LIST.includes(countryCode)) return 'SCREEN_TELEHEALTH_INTRODUCTION_OOPS';
  if (isUnderAge(dayOfBirth || formatDate(birthDate)))
    return 'SCREEN_TELEHEALTH_INTRODUCTION_UNDERAGE';
  return isMethodKey(methodKey) ? METHOD_KEY_NAVIGATE[methodKey] : undefined;
}
