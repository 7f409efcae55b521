/** How the methods ask for condoms. Other rules look for these words. */

/** The status ring's headline while nothing else is more urgent. */
export const USE_CONDOMS = 'Use condoms';
/** Begins the step of an advice that tells until when. */
export const CONDOMS_UNTIL = `${USE_CONDOMS} until`;
