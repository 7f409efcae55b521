import type { ProtectionStatusKey } from '#/constants/statuses';
import type { Day, Hours } from '../../time/days';
import type { ActivityCode, MethodKey, Pattern } from './methods';

/** How she uses her method, as the rules read it. Times are those of her own clock. */
export type Usage = {
  method: MethodKey;
  /** What she told of it, the oldest first; each holds until the next. */
  told: [Told, ...Told[]];
  /** What she logged for it, the oldest first. */
  logs: MethodLog[];
  /** The first days of her periods. */
  periodStarts: Day[];
};

export type Told = {
  /** When she told it. */
  at: Hours;
  /** The first day of her pack, or the day of the insertion or injection. */
  start?: Day;
  pattern: Pattern;
  /** The time of day for her pill, patch or ring, in hours. */
  usualTime: Hours;
  /** How long an injection, implant or IUD lasts. */
  months: number;
  isHormonal: boolean;
};

export type MethodLog = {
  /** An exact midnight stands for the day alone: she didn't say when. */
  at: Hours;
  value: ActivityCode;
  isNewPack: boolean;
  /** She is certain that her period began on that day. */
  isFirstDayPeriod: boolean;
  months: number;
};

/** What the rules find for a moment, with the words that go with it. */
export type Verdict = {
  /** NONE where a method promises nothing from day to day. */
  protection: ProtectionStatusKey;
  /** The ring's headline: a few words. */
  headline: string;
  /** The ring's last line: when, or how long still. */
  note?: string;
  /** What it means and what to do next. */
  advice: string;
  /** Something is still to be done today. */
  isOpen?: boolean;
  icon?: string;
};

/** How a day went. */
export type DayMark =
  | 'NEW_PACK'
  | 'TAKEN'
  | 'MISSED'
  | 'PLACEBO'
  | 'BREAK'
  | 'REMOVED'
  /** Due, and neither taken nor missed yet. */
  | 'DUE';

export type MethodDay = {
  day: Day;
  protection: ProtectionStatusKey;
  mark?: DayMark;
  /** When its pill is due. */
  dueAt?: Hours;
};

/** What a method's rules give: every day since she began, and how she stands now. */
export type Assessment = {
  days: MethodDay[];
  /** What a coming day is planned to be, as far as it is worth a mark. */
  planFor?: (day: Day) => DayMark | undefined;
  verdict: Verdict;
  /** The day on which the last patch or ring of her cycle comes off. */
  cycleEndsOn?: Day;
  /** The day of her pack, or of what was inserted, and how many there are. */
  progress?: { days: number; totalDays: number };
};

/** Something that makes her method protect less, from one day to another. */
export type Weakening = { from: Day; until: Day; advice: string };

/** What she told that held when a day began. */
export const toldFor = ({ told }: Usage, day: Day): Told =>
  told.findLast(({ at }) => at < day * 24) ?? told[0];

/** Whether she told of another start or another way to use it than before. */
export function isNewStart(told: Usage['told'], index: number) {
  const [before, now] = [told[index - 1], told[index]];
  return before?.start !== now?.start || before?.pattern !== now?.pattern;
}

/** Whether she has since told of an earlier start: then this one was a mistake. */
export const isCorrected = (told: Usage['told'], index: number) =>
  told
    .slice(index + 1)
    .some(({ start }) => start !== undefined && start < (told[index]?.start ?? start));

/** SPR: pill, patch, ring or implant begun within five days of a period's first day protect at once. */
const START_WITH_PERIOD_DAYS = 5;

export const isNearPeriod = (day: Day, { periodStarts }: Usage, within = START_WITH_PERIOD_DAYS) =>
  periodStarts.some((first) => day >= first && day - first < within);

/** Only after so long without hormones is bleeding a period again, and not that of a break. */
export const NEW_BEGINNING_AFTER_DAYS = 21;
