/** When tests start, unless they name another time: Friday 20 March 2026, 10:00 in Singapore. */
export const MORNING = '2026-03-20T02:00:00Z';
/** An hour before the seeded users take their pill. */
export const EVENING = '2026-03-20T12:00:00Z';
