/** The input and the results of all methods' rules: what she did, how she stands, and what to tell her. */

import type { IconName } from '#/constants/IconName';
import type { ProtectionStatusKey } from '#/constants/statuses';
import { type Day, dayOf, type Hours } from '../../time/days';
import type { Dose } from '../protectionByDoses';
import type { ActivityCode, MethodKey, Pattern } from './methods';

/** The input of a method's rules. All times are local. */
export type Usage = {
  method: MethodKey;
  /** Oldest first; each applies until the next. */
  settings: [Settings, ...Settings[]];
  /** Oldest first. */
  logs: MethodLog[];
  /** The first day of each bleed that is surely a period, unless hormones caused it. */
  periodStarts: Day[];
  earlier: Earlier;
  /**
   * Whether she has told which doses she took on a day: without a log, there was none. Before her set-up,
   * all others count as taken. Absent for methods without a check-in.
   */
  isAnswered?: (day: Day) => boolean;
  /** Her emergency pills, whatever she used then. */
  emergencyPills: {
    at: Hours;
    /** She vomited it, and has taken no other one since. */
    isLost: boolean;
    /** Absent if she doesn't know. */
    isUlipristal?: boolean;
  }[];
  /** When she had sex without protection, whatever she used then. */
  unprotectedSex: Hours[];
};

/** Her whole history before this method. */
export type Earlier = {
  /** She told us what she used right before: another method, or none. */
  isKnown: boolean;
  /** Before this day, bleeding may come from earlier hormones. */
  periodsReturnOn: Day;
  doses: Dose[];
  /** The days on hormonal methods, oldest first. */
  hormoneDays: (MethodDay & { method: MethodKey })[];
  /** Her last injection goes on working after a change of method. */
  injection?: Injection;
  /** Her last method ended in need of this advice on emergency contraception. */
  emergency?: { since: Day; step: string };
};

export type Settings = {
  /** When these settings were saved. */
  at: Hours;
  /** She had changed to something else on that day, and now says that she went on with this method. */
  awayFrom?: Day;
  /** The first day of the pack, or the day of the insertion or injection. */
  start?: Day;
  pattern: Pattern;
  /** The time of day for the pill, patch or ring. */
  usualTime: Hours;
  /** How long an injection, implant or IUD lasts. */
  months: number;
  isHormonal: boolean;
  /** After travel: what to add to a time of then to read it on her current clock. */
  clockShift: Hours;
};

export type MethodLog = {
  /** Exactly midnight means that only the day was given. */
  at: Hours;
  /** The day of the dose that was due on the date of the log. After travel, `at` may be past midnight. */
  day?: Day;
  value: ActivityCode;
  isNewPack: boolean;
  /** The user confirmed that her period started on that day. */
  isFirstDayPeriod: boolean;
  /** Whether a removal on the day of a change was that of the new one; absent if she hasn't told. */
  isNewOne?: boolean;
  /** She said that a pill was a placebo. */
  isPlacebo?: boolean;
  months: number;
  /** The same for this log. */
  clockShift: Hours;
};

export const hasTime = ({ at }: Pick<MethodLog, 'at'>) => at % 24 !== 0;

/** On the day of a change, a new one comes off after it was put on, and the old one at the same time if she gives none. */
export function removedAt({ at, isNewOne }: Pick<MethodLog, 'at' | 'isNewOne'>, putOn: Hours[]) {
  const changedAt = Math.min(...putOn.filter((on) => dayOf(on) === dayOf(at)));
  const isAfter = isNewOne || (isNewOne === false && !hasTime({ at }));
  return isAfter && Number.isFinite(changedAt) ? Math.max(at, changedAt + 1 / 3600) : at;
}

/** The protection at one moment, with the texts to show. */
export type Verdict = {
  /** NONE for methods without continuous protection. */
  protection: ProtectionStatusKey;
  /** The status ring's headline; without protection, the most urgent step. */
  headline: string;
  /** The status ring's last line. It is not next to the headline, so it must make sense alone. */
  note?: string;
  /** What to do and why, most urgent first. Each step must make sense alone: a plan may give it its own page. */
  advice: string[];
  /** The steps to keep when something weakens the method; by default the first, if it is pending. */
  keptSteps?: string[];
  /** Why a late or missed dose does no harm, or what is left to do for that. It must make sense alone. */
  promise?: string;
  /** She needs condoms, whatever she has not told us. */
  needsCondoms?: boolean;
  /** It depends on how long her IUD lasts, and others last longer than she has told. */
  asksUsage?: boolean;
  /** The app can't tell how well she is protected. */
  isUnclear?: boolean;
  /** The user still has to do something today. */
  isPending?: boolean;
  icon?: IconName;
};

export type Steps = string | string[];

/** Lists the steps that apply, each once. */
export const steps = (...all: (Steps | false | undefined)[]): string[] => [
  ...new Set(all.flat().filter((step) => step !== undefined && step !== false)),
];

/** The same as the text that the app shows, with one step to a line. */
export const inLines = (...all: Parameters<typeof steps>) => steps(...all).join('\n');

/** What happened on a day. */
export type DayMark =
  | 'NEW_PACK'
  | 'TAKEN'
  | 'MISSED'
  /** The break went on although a new pack was due. */
  | 'PACK_LATE'
  | 'PLACEBO'
  | 'BREAK'
  /** No pill is logged in non-stop use, where that may be a planned break. */
  | 'PAUSE'
  | 'REMOVED'
  /** Due, and neither taken nor missed yet. */
  | 'DUE';

export const isDose = (mark: DayMark | undefined) => mark === 'TAKEN' || mark === 'NEW_PACK';

export const isMissed = (mark: DayMark | undefined) => mark === 'MISSED' || mark === 'PACK_LATE';

export const isBreak = (mark: DayMark | undefined) =>
  mark === 'BREAK' || mark === 'PAUSE' || mark === 'PLACEBO';

export type MethodDay = {
  day: Day;
  /** Whether sex on that day was protected. Today's verdict may be lower, to make her act in time. */
  protection: ProtectionStatusKey;
  /** She was protected if she already used the method before and had no slip, which only she knows. */
  ifUsedBefore?: boolean;
  /** She was protected unless a medicine that the app can't judge weakens her method: what to do after sex. */
  inDoubt?: string;
  /** That holds for most mini-pills. Drospirenone needs more pills in a row. */
  exceptDrospirenone?: boolean;
  mark?: DayMark;
  /** A pill is logged, which may be a placebo. */
  isLogged?: boolean;
  /** When its pill is due, or her usual time for patch and ring. */
  dueAt?: Hours;
  /** Since when she is asked for this day's pill, patch or ring; absent once that is settled. */
  askedSince?: Day;
  /** She is asked to take her patch or ring off for the break, not to change it. */
  isEnding?: boolean;
  /** Its place in the pack, injection, implant or IUD, and the total; absent once she has stopped. */
  progress?: { days: number; totalDays: number };
};

/** A first and a last day. */
export type Span = { from: Day; until: Day };

/** The days on which an injection protects. */
export type Injection = Span & {
  /** She entered it in the set-up, and didn't log it. */
  isEntered: boolean;
};

export const isWithin = (day: Day, { from, until }: Span) => from <= day && day <= until;

/** The result of a method's rules: every day since the start, and the current verdict. */
export type Assessment = {
  days: MethodDay[];
  /** The doses of this method. */
  doses?: Dose[];
  /** The days on which her last injection protects her, whatever she does. */
  injection?: Injection;
  /** The planned mark of a future day, if it has one. */
  planFor?: (day: Day) => DayMark | undefined;
  verdict: Verdict;
  /** The last days on which she waited, or waits now, for an emergency pill. What she missed before them no longer matters. */
  wait?: Span;
  /** The day on which the next pack is due, or was due if she has yet to begin it. */
  packDueOn?: Day;
  /** The day on which the cycle's last patch or ring comes off. */
  cycleEndsOn?: Day;
  /** The first day of the current pill pack, also when she has stopped logging. */
  packStartsOn?: Day;
  /** The days before her set-up on which she may have missed a dose, if that changes what to do now. */
  unanswered?: Day[];
};

export const dayIn = (assessment: Assessment | undefined, day: Day) =>
  assessment?.days.find((candidate) => candidate.day === day);

/** A range of days in which the method protects less. */
export type Weakening = Span & {
  /** What to know before the next pill. */
  firstStep?: string | false;
  advice: string[];
  /** Whether it asks for condoms for longer than her method does by itself; absent if the app can't tell. */
  isLonger?: boolean;
  /** The app can't know whether it does, and says so. */
  isPossible?: boolean;
  /** What to do after sex on these days, if nothing else weakens her method. */
  inDoubt?: string;
  /** The status ring's last line, in place of "Use condoms". */
  note?: string;
};

/** The settings that applied at the start of a day. */
export const settingsOn = ({ settings }: Usage, day: Day): Settings =>
  settings.findLast(({ at }) => at < day * 24) ?? settings[0];

/** A new usual time counts on the same day only while both times are ahead, so it never makes a pill late or hides a late one. */
export function usualTimeOn(usage: Usage, day: Day) {
  let time = settingsOn(usage, day).usualTime;
  for (const { at, usualTime } of usage.settings) {
    const savedAt = at - day * 24;
    if (savedAt >= 0 && savedAt < Math.min(time, usualTime)) time = usualTime;
  }
  return time;
}

/** Whether the start or the pattern differs from the previous settings. */
export function isNewStart(settings: Usage['settings'], index: number) {
  const [before, now] = [settings[index - 1], settings[index]];
  return before?.start !== now?.start || before?.pattern !== now?.pattern;
}

/**
 * Applies corrections from the beginning: what she saves last on the day of the set-up counts alone. Later, a
 * start that had already come when earlier settings were saved takes the place of theirs, with the answers
 * that were given with it.
 */
export function applyCorrections(settings: Usage['settings']): Usage['settings'] {
  const correct = (saved: Settings, index: number): Settings => {
    const today = dayOf(saved.at);
    const isCorrection = ({ start = today + 1 }: Settings) => start <= today;
    const { start, pattern, months, isHormonal } =
      settings.slice(index + 1).findLast(isCorrection) ?? saved;
    return { ...saved, start, pattern, months, isHormonal };
  };
  const corrected = settings.map(correct);
  const isSetUp = ({ at }: Settings) => dayOf(at) === dayOf(settings[0].at);
  const setUp = corrected.findLast(isSetUp) ?? settings[0];
  return [{ ...setUp, awayFrom: undefined }, ...corrected.filter((saved) => !isSetUp(saved))];
}
