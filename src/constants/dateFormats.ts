/** Date patterns that the start-up scripts don't need; the others are in `utils/dates.ts`. */

export const LONG_MONTH_FORMAT = 'MMMM DD, YYYY';
/** "05". @public */
export const MONTH_FORMAT = 'MM';
/** "2024". @public */
export const YEAR_FORMAT = 'YYYY';
/** "1 hrs, 5 mins". @public */
export const HOUR_MINUTE_TEXT_FORMAT = 'H [hrs], m [mins]';
/** "01.05.2024". @public */
export const APPOINTMENT_DATE_RANGE_FORMAT = 'DD.MM.YYYY';
/** "01.05.2024 14:30". @public */
export const APPOINTMENT_DATE_TIME_FORMAT = 'DD.MM.YYYY HH:mm';
