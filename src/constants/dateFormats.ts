/** Date patterns for `formatAs`, besides the ones in everyday use in `utils/dates.ts`. */

/** "May 01, 2024". @public */
export const LONG_MONTH_FORMAT = 'MMMM DD, YYYY';
/** @public */
export const MONTH_FORMAT = 'MM';
/** @public */
export const YEAR_FORMAT = 'YYYY';
/** @public */
export const APPOINTMENT_DATE_RANGE_FORMAT = 'DD.MM.YYYY';
/** @public */
export const APPOINTMENT_DATE_TIME_FORMAT = 'DD.MM.YYYY HH:mm';
