/** The texts on Today for the pill and the mini-pill. */

import { count, dayOf, inWords, timeInWords } from '../../time/days';
import { EMERGENCY, EMERGENCY_SINCE } from './emergency';
import type { Course, PillDay } from './pillDays';
import { lengthOf } from './pillLogs';
import type { Verdict } from './usage';

export const NOTHING_LOGGED: Verdict = {
  protection: 'NOT_PROTECTED',
  headline: 'Log your first pill',
  note: 'Use condoms until then',
  advice:
    'Log your first pill, and from then on you can see here whether you are protected. Until then, use condoms.',
  isPending: true,
};

const isTaken = ({ outcome }: PillDay) => outcome === 'taken' || outcome === 'takenLate';

/** Yesterday's pill can still be taken in time, and today's is not due yet or not needed. */
const isYesterdayPending = ({ outcome, isCovered }: PillDay, { days }: Course) =>
  (outcome === 'ahead' || (outcome === 'off' && isCovered)) && days.at(-2)?.outcome === 'late';

const nextPackOn = ({ day, number, start }: PillDay) =>
  inWords(day - number + lengthOf(start.pattern) + 1);

/** Today's step in the pack, regardless of protection. */
export function describePack(today: PillDay, course: Course) {
  const { dueAt, packDayOn } = course;
  const { day, outcome, need, number, start } = today;
  const isForYesterday = isYesterdayPending(today, course);
  if (need !== 'pill' && !isForYesterday) {
    const { active, off } = start.pattern;
    const name = need === 'placebo' ? 'Placebo' : 'Break';
    return {
      headline: `${name}, day ${number - active} of ${off}`,
      note: `New pack on ${nextPackOn(today)}`,
      isPending: false,
    };
  }
  if (isTaken(today)) {
    const tomorrow = packDayOn(day + 1);
    const next = {
      pill:
        tomorrow?.number === 1
          ? 'New pack tomorrow'
          : `Next: tomorrow ${timeInWords(dueAt(day + 1))}`,
      placebo: 'Placebo pills from tomorrow',
      break: 'Your break starts tomorrow',
    };
    return {
      headline: 'Pill taken',
      note: next[tomorrow?.need ?? 'pill'],
      isPending: false,
      icon: 'pill-taken',
    };
  }
  const time = timeInWords(dueAt(isForYesterday ? day - 1 : day));
  if (outcome === 'ahead' && !isForYesterday) {
    return {
      headline: number === 1 ? 'New pack today' : 'Pill due today',
      note: `At ${time}`,
      isPending: true,
    };
  }
  const isNewPack = number === 1 && !isForYesterday;
  return {
    headline: isForYesterday
      ? "Take yesterday's pill"
      : isNewPack
        ? 'Start your new pack'
        : 'Take your pill now',
    note: `It was due at ${time}`,
    isPending: true,
    icon: 'pill-warning',
  };
}

type Advice = Pick<Verdict, 'advice'> & Partial<Verdict>;

/** Advice for the combined pill, most serious case first. */
export function advisePill(today: PillDay, course: Course, isSkipping: boolean): Advice {
  const { day, need, number, outcome, missed, isCovered, cause, toGo, missesOften, hasStopped } =
    today;
  const offDays = today.start.pattern.offIs === 'placebo' ? 'placebo pills' : 'break';
  const skip = isSkipping
    ? ` Then go straight on with your next pack: skip the ${offDays} this time.`
    : '';
  /** Every pill of the current pack was missed. */
  const isNewPack = number - missed <= 1;

  if (hasStopped) {
    return {
      headline: 'No pills logged',
      note: 'Use condoms',
      advice:
        'No pill is logged for more than a week. If you took them, log them on their days. To start again, begin a new pack today and use condoms until you have taken 7 pills in a row; take a pregnancy test if you had sex without a condom. Using something else now? Tell us under "Log", "Change Method".',
    };
  }
  if (!isCovered && need !== 'pill') {
    const why =
      cause === 'missed'
        ? `You missed pills before ${need === 'placebo' ? 'these placebo pills' : 'this break'}, so you are not protected now.`
        : 'Your protection had not built up yet.';
    return {
      note: 'Use condoms',
      advice: `${why} Start your next pack today if you can, and use condoms until you have taken 7 of its pills in a row.${cause === 'missed' ? ` ${EMERGENCY}` : ''}`,
    };
  }
  if (!isCovered && missed > 0 && cause === 'missed') {
    const takeThem =
      missed > 1
        ? 'Took them? Log them on their days. If not, take the last missed pill now, even if that makes two today, and leave the earlier ones.'
        : 'Took it? Log it on its day. If not, take it now, even if that makes two today.';
    return {
      headline: isNewPack ? 'Your new pack is late' : `${count(missed, 'pill')} missed`,
      note: 'Use condoms',
      advice: `${
        isNewPack
          ? 'Started it already? Log its pills on their days. If not, start it now, and log it as your new pack.'
          : takeThem
      } Use condoms until you have taken 7 pills in a row.${skip} ${EMERGENCY}`,
    };
  }
  if (!isCovered) {
    const why = {
      missed: 'You missed pills in a row, so your protection has to build up again.',
      began: 'Your protection is still building up.',
      entered:
        'Went straight on from your last pack? Then you are protected. If this is your first pack, or you had a longer break, your protection is still building up.',
    };
    const makeUp =
      missed > 0
        ? 'You missed a pill: take it now, even if that makes two today, or log it on its day. '
        : '';
    return {
      note:
        cause === 'entered'
          ? 'New to the pill? Use condoms'
          : `Condoms for ${count(toGo, 'more day')}`,
      advice: `${makeUp}${why[cause]} Use condoms until you have taken 7 pills in a row: ${toGo} to go.${skip}`,
    };
  }
  if (missed > 0 && need === 'pill') {
    return {
      headline: '1 pill missed',
      note: 'Take it now',
      advice: `You are still covered if you take it now, even if that makes two pills today. Already taken? Log it on its day.${isNewPack ? ' Starting your pack only now? Log it as your new pack.' : ''}`,
      icon: 'pill-warning',
    };
  }
  if (missesOften) {
    return {
      note: 'Use condoms to be safe',
      advice:
        'You missed several pills lately. One at a time does little harm, but they add up: use condoms until you have taken 7 in a row. A daily reminder may help, and a doctor can tell you about methods that ask for less.',
    };
  }
  if (isYesterdayPending(today, course)) {
    return {
      advice: `Take it now${need === 'pill' ? " and today's at your usual time" : ', as the last active pill of your pack'}: up to 24 hours late, you stay protected. Already taken? Log it on its day.`,
    };
  }
  if (need !== 'pill') {
    const next = nextPackOn(today);
    if (missed > 0) {
      return {
        advice: `You are protected, but without the last pill of your pack you began this ${need === 'placebo' ? 'week without hormones' : 'break'} a day early. Start your next pack a day early too, and no later than ${next}.`,
      };
    }
    return {
      advice:
        need === 'placebo'
          ? `These pills hold no hormones, so a forgotten one does no harm. You stay protected if you start your next pack on ${next}.`
          : `No pills today. You stay protected during the break if you start your next pack on ${next}. Not a day later: a longer break is what lets protection slip.`,
    };
  }
  if (isTaken(today)) {
    const before = course.days.at(-2);
    if (before?.outcome === 'missed' || before?.outcome === 'late') {
      return {
        note: "Yesterday's is still open",
        isPending: true,
        advice: `The pill of ${inWords(before.day)} is still open. Take it today as well: two on one day are fine, and you stay protected. Already taken? Log it on its day.`,
      };
    }
    const next = course.packDayOn(day + 1)?.need;
    return {
      advice:
        next === 'pill'
          ? 'You are up to date. Take your next pill at your usual time and you stay protected.'
          : `That was the last active pill of this pack, well done. You stay protected through the ${offDays}.`,
    };
  }
  return {
    advice:
      outcome === 'ahead'
        ? 'You are up to date. Log your pill once you have taken it.'
        : 'Take it as soon as you remember: up to 24 hours late, you stay protected. Already taken? Log it.',
  };
}

/** FSRH for desogestrel, SPR for drospirenone. */
const OTHER_MINI_PILLS =
  'That holds for most mini-pills. One with desogestrel may be up to 12 hours late, one with drospirenone up to 24, but after two missed it needs 7 pills in a row.';
const DROSPIRENONE_PILLS = 7;

/** Advice for the mini-pill, which may be at most three hours late. */
export function adviseMiniPill(today: PillDay, course: Course): Advice {
  const { day, outcome, missed, isCovered, cause, coveredFrom, inRow, hasStopped } = today;
  if (hasStopped) {
    return {
      headline: 'No pills logged',
      note: 'Use condoms',
      advice:
        'No pill is logged for more than a week. If you took them, log them on their days. To start again, take one today and use condoms for the next 2 days; take a pregnancy test if you had sex without a condom. Using something else now? Tell us under "Log", "Change Method".',
    };
  }
  if (!isCovered && missed > 0) {
    return {
      headline: missed > 1 ? `${count(missed, 'pill')} missed` : 'Take your pill now',
      note: 'Use condoms',
      advice: `Took it in time? Log it with its time. If not, take one pill now, go on at your usual time, and use condoms for the next 2 days. ${OTHER_MINI_PILLS} ${EMERGENCY_SINCE}`,
      icon: 'pill-warning',
    };
  }
  if (!isCovered) {
    const why = {
      missed: 'A pill was more than 3 hours late, so your protection has to build up again.',
      began: 'Your protection is still building up.',
      entered:
        'Took your pills in time before? Then you are protected. If you have just started, your protection is still building up.',
    };
    const lastDay = inWords(dayOf(coveredFrom ?? course.dueAt(day + 2)));
    const until = coveredFrom ? `${timeInWords(coveredFrom)} on ${lastDay}` : lastDay;
    return {
      note: cause === 'entered' ? 'Just started? Use condoms' : `Condoms until ${lastDay}`,
      advice: `${why[cause]} Take each pill in time, and use condoms until ${until}. ${OTHER_MINI_PILLS}`,
    };
  }
  if (outcome === 'late' || isYesterdayPending(today, course)) {
    return {
      advice:
        'Take it right away: up to 3 hours late, you stay protected. Already taken? Log it with its time.',
    };
  }
  const next = isTaken(today) ? day + 1 : day;
  const keepTime =
    course.dueAt(next) < course.usualAt(next)
      ? `You took your last pill early, and the mini-pill forgives only 3 hours: take the next one at ${timeInWords(course.dueAt(next))}. To get back to your usual time, take it up to 2 hours later each day.`
      : 'You are up to date. The mini-pill forgives only 3 hours, so keep to your usual time; a daily alarm helps.';
  const isNew = cause !== 'entered' && inRow < DROSPIRENONE_PILLS;
  return {
    advice: `${keepTime}${isNew ? ` Yours is one with drospirenone? Then use condoms until you have taken ${DROSPIRENONE_PILLS} pills in a row.` : ''}`,
  };
}
