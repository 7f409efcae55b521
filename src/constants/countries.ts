/** Countries with special handling, as ISO 3166-1 codes. */
export const SINGAPORE_COUNTRY_CODE = 'SG';
export const PHILIPPINES_COUNTRY_CODE = 'PH';
export const USA_COUNTRY = 'US';

/** Countries where consultations can be booked. */
export const ALLOWED_COUNTRY_LIST: readonly string[] = [
  SINGAPORE_COUNTRY_CODE,
  PHILIPPINES_COUNTRY_CODE,
];

export const COUNTRY_FLAG_SYMBOL: Partial<Record<string, string>> = { SG: '🇸🇬', PH: '🇵🇭' };
