/** Sentences that several rules share. */

/** Emergency contraception: pills up to 5 days after sex, the sooner the better; a copper IUD works best. */
export const EMERGENCY =
  'If you had sex without a condom in the last 5 days, ask a pharmacist or doctor today about emergency contraception. The sooner, the better it works.';
