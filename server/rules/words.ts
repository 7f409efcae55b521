/** SPR 2024: emergency contraception works up to five days after sex. */
export const EMERGENCY_DAYS = 5;

/** Stands behind every advice that comes too late for the days before it. */
export const EMERGENCY = `If you had sex without a condom in the last ${EMERGENCY_DAYS} days, ask a pharmacist or doctor today about emergency contraception. The sooner, the better it works.`;
