/** Facts that several texts name. Each is written only here, so that they all say the same. */

/** ACOG: sperm lives for up to five days, and the egg for one. */
export const FERTILE_DAYS = 'from five days before ovulation until the day after';

/** FIGO: cycles that differ by more than this many days are irregular. */
export const STEADY_WITHIN_DAYS = 9;

/** ACOG: fertility falls from the middle of the thirties on. */
export const WHEN_TO_ASK_ABOUT_FERTILITY =
  'after a year of trying, or after six months if you are 35 or older';

/** FSRH: bleeding that goes on for longer with a new hormonal method needs a check. */
export const BLEEDING_SETTLES_IN = 'three months';

/** NICE: whether a treatment of acne works is judged after 12 weeks. */
export const ACNE_TREATMENT_TIME = 'eight to twelve weeks';

/** US SPR 2024: vomiting or severe diarrhoea that goes on for as long counts as missed pills. */
export const LONG_ILLNESS = 'two days';

/** US SPR 2024: a lost mini-pill needs condoms until two days after the illness, and several other pills until seven. */
export const CONDOMS_AFTER_VOMITING =
  'On a mini-pill, also use condoms until two days after you were last sick.';
export const CONDOMS_IN_DIARRHOEA = `on a mini-pill, use condoms from the first day until two days after it; on other pills, if it lasts for ${LONG_ILLNESS}, until seven days after it`;
