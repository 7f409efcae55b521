/** When a pregnancy test is reliable, after the NHS. Every text about taking one goes by this. */
export const TEST_AFTER_WEEKS = 3;

const AFTER_SEX = `Take a pregnancy test ${TEST_AFTER_WEEKS} weeks after you last had sex without protection.`;
const ONCE_LATE = 'from the day your period is late, and again a week later.';

/** FSRH: a pregnancy with an IUD, or with strong pain, may lie outside the womb. */
export const IF_POSITIVE =
  'If it is positive, see a doctor soon, and today if you have an IUD or strong pain.';

/** For whoever knows when that was. */
export const TEST_AFTER_SEX = `${AFTER_SEX} ${IF_POSITIVE}`;

/** For whoever doesn't. */
export const TEST_ONCE_LATE = `Take a pregnancy test ${ONCE_LATE} ${IF_POSITIVE}`;

export const WHEN_TO_TEST = `${AFTER_SEX} Trying for a baby, or not sure? Take one ${ONCE_LATE} ${IF_POSITIVE}`;
