import { AppState } from 'react-native';

/**
 * Phones' JavaScript engine keeps the time offsets of the last 32 periods that dates fell into, so
 * after a flight it still uses the old ones. Dates from 40 years replace them all.
 */
export const followTimeZone = () =>
  AppState.addEventListener('change', () => {
    for (let year = 1971; year <= 2010; year += 1) new Date(year, 0).getTimezoneOffset();
  });
