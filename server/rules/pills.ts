/**
 * The pill and the mini-pill: what was taken when, and how protected she is.
 *
 * Sources: US Selected Practice Recommendations for Contraceptive Use 2024 (SPR), and where it says more,
 * the guidance of the UK Faculty of Sexual and Reproductive Healthcare (FSRH).
 */
import { lengthOf, type PackDay, readPills } from './pillLogs';
import { count, type Day, dayOf, type Hours, inWords, timeInWords } from './time';
import {
  type Assessment,
  type DayMark,
  type MethodDay,
  NEW_BEGINNING_AFTER_DAYS,
  type Usage,
  type Verdict,
} from './usage';
import { EMERGENCY } from './words';

type Tolerance = {
  /** So many hours after its time a pill is missed; before that it is only late. */
  missedAfter: Hours;
  /** So many missed pills in a row end the protection. */
  missesThatEnd: number;
  /** So many pills in a row, each in time, bring it back. */
  pillsThatRestore: number;
};

export const TOLERANCES = {
  /** SPR: late below 24 hours; one missed up to 48 hours does no harm; two or more need 7 days of pills. */
  THE_PILL: { missedAfter: 24, missesThatEnd: 2, pillsThatRestore: 7 },
  /**
   * SPR for norethindrone and norgestrel: more than 3 hours late is missed, then two days in time.
   * Desogestrel allows 12 hours and drospirenone 24: we don't ask which one she takes, so the strictest holds.
   */
  MINI_PILL: { missedAfter: 3, missesThatEnd: 1, pillsThatRestore: 2 },
} satisfies Record<string, Tolerance>;

/** Pills missed now and then add up: two within so many pills call for care. No guidance counts them; we do. */
const WATCHED_PILLS = 7;

/**
 * Late and ahead are both still open: nothing is logged, yet neither counts as a miss. A takenLate
 * pill counts first as a miss and then as a pill taken; off days ask for no pill.
 */
type Outcome = 'taken' | 'takenLate' | 'missed' | 'late' | 'ahead' | 'off';
type PillDay = PackDay & {
  day: Day;
  outcome: Outcome;
  isCovered: boolean;
  /** Why she is not covered. */
  cause: 'told' | 'began' | 'missed';
  /** Pills missed in a row up to this day. */
  missed: number;
  /** Pills taken in a row since protection ended. */
  inRow: number;
  /** Several were missed lately, though not in a row. */
  isOften: boolean;
};

/** Goes through her packs day by day, from the first pill to today. */
function follow(usage: Usage, tolerance: Tolerance, now: Hours) {
  const { first, taken, dueAt, packDayOn } = readPills(usage);
  const toldAt = usage.told[0].at;
  const days: PillDay[] = [];
  // One entry for each day that asks for a pill, true if it was missed or taken too late. Days off
  // leave none, so the last seven entries can reach across a break.
  const watched: boolean[] = [];
  let isCovered = false;
  // Turns to missed once a run of misses reaches the limit and never turns back, which does no
  // harm: it is read only while she is not covered.
  let cause: PillDay['cause'] = first?.isTold ? 'told' : 'began';
  let missed = 0;
  let inRow = 0;
  // Before any pill the distance to the last one is infinite, so the first pill counts as a new
  // beginning.
  let lastTaken = Number.NEGATIVE_INFINITY;

  function outcomeOf(day: Day, need: PackDay['need']): Outcome {
    if (need !== 'pill') return 'off';
    if (taken.has(day)) {
      return (taken.get(day) ?? 0) - dueAt(day) < tolerance.missedAfter ? 'taken' : 'takenLate';
    }
    // On the day of the set-up she may have taken it before she could log it.
    const late = now - (dayOf(toldAt) === day ? Math.max(dueAt(day), toldAt) : dueAt(day));
    // At the due time itself the pill turns from ahead to late. With a mini-pill due at 8:00 on
    // the day of a set-up at 20:00, lateness runs from 20:00, so it is missed at 23:00 and not at
    // 11:00.
    if (late < 0) return 'ahead';
    return late < tolerance.missedAfter ? 'late' : 'missed';
  }

  // Counts one more miss and starts the row anew. With the pill, the first miss leaves the
  // protection as it was and the second ends it; with the mini-pill the first one does.
  function miss() {
    missed += 1;
    inRow = 0;
    if (missed < tolerance.missesThatEnd) return;
    isCovered = false;
    cause = 'missed';
  }

  for (let day = first?.day ?? Number.POSITIVE_INFINITY; day <= dayOf(now); day++) {
    const pack = packDayOn(day);
    if (!pack) continue;
    const outcome = outcomeOf(day, pack.need);
    // Must be worked out before lastTaken moves to this day, or the distance would be 0.
    const isBeginning = day - lastTaken > NEW_BEGINNING_AFTER_DAYS;

    // Comes before the reset of missed below: a pill taken too late first counts as a miss, which
    // can end the protection, and then closes the run. The other way round, missed would stay at 1
    // although a pill was taken.
    if (outcome === 'missed' || outcome === 'takenLate') miss();
    if (outcome === 'taken') inRow += 1;
    // While she is not covered, the pills that bring protection back must come without days off
    // between them: 4 at the end of a pack and 3 after the break don't make 7.
    if (outcome === 'off' && !isCovered) inRow = 0;
    if (outcome === 'taken' || outcome === 'takenLate') {
      // Only a pill taken closes the run, days off don't: the last pill of one pack and the first
      // of the next, both missed, are two in a row.
      missed = 0;
      lastTaken = day;
    }
    if (inRow >= tolerance.pillsThatRestore) isCovered = true;
    // A beginning with her period covers her from the first pill, without waiting for the row, but
    // only if that pill was in time.
    if (outcome === 'taken' && isBeginning && pack.start.withPeriod) isCovered = true;
    if (outcome !== 'off') watched.push(outcome === 'missed' || outcome === 'takenLate');

    // Ruled out for the mini-pill, where a single miss already ends the protection. With the pill,
    // misses at the 3rd and the 8th meet in the window of seven; at the 10th pill the 3rd has
    // dropped out.
    const isOften =
      tolerance.missesThatEnd > 1 && watched.slice(-WATCHED_PILLS).filter(Boolean).length > 1;
    days.push({ ...pack, day, outcome, isCovered, cause, missed, inRow, isOften });
  }
  return { days, dueAt, packDayOn };
}

/**
 * After a start she only told of, she may well be protected already, so not covered is softened to
 * affected. A missed pill weighs only on pill days: the break after it still counts as protected,
 * unless misses have added up.
 */
function protectionOf({ isCovered, cause, missed, isOften, need }: PillDay) {
  if (!isCovered) return cause === 'told' ? 'PROTECTION_AFFECTED' : 'NOT_PROTECTED';
  return (missed > 0 && need === 'pill') || isOften ? 'PROTECTION_AFFECTED' : 'PROTECTED';
}

const MARKS: Record<Outcome, DayMark | undefined> = {
  taken: 'TAKEN',
  takenLate: 'TAKEN',
  missed: 'MISSED',
  late: 'DUE',
  ahead: 'DUE',
  off: undefined,
};

const OFF_MARKS = { placebo: 'PLACEBO', break: 'BREAK' } as const;

function markOf({ outcome, need, number }: PillDay): DayMark | undefined {
  if (need !== 'pill') return OFF_MARKS[need];
  return number === 1 && MARKS[outcome] === 'TAKEN' ? 'NEW_PACK' : MARKS[outcome];
}

export function assessPills(usage: Usage, now: Hours): Assessment {
  const isMini = usage.method === 'MINI_PILL';
  const tolerance = TOLERANCES[isMini ? 'MINI_PILL' : 'THE_PILL'];
  const course = follow(usage, tolerance, now);
  const today = course.days.at(-1);
  if (!today) return { days: [], verdict: NOTHING_LOGGED };
  // The order of the spreads matters: the advice may replace the headline, note and icon from
  // sayPack(), and the protection is set last.
  return {
    days: course.days.map(
      (day): MethodDay => ({
        day: day.day,
        protection: protectionOf(day),
        mark: markOf(day),
      }),
    ),
    planFor(day) {
      const plan = course.packDayOn(day);
      if (plan?.need !== 'pill') return plan && OFF_MARKS[plan.need];
      return plan.number === 1 ? 'NEW_PACK' : undefined;
    },
    verdict: {
      ...sayPack(today, course),
      ...(isMini ? adviseMiniPill(today) : advisePill(today, course)),
      protection: protectionOf(today),
    },
    progress: { days: today.number, totalDays: lengthOf(today.start.pattern) },
  };
}

const NOTHING_LOGGED: Verdict = {
  protection: 'NOT_PROTECTED',
  headline: 'Log your first pill',
  note: 'Use condoms until then',
  advice:
    'Log your first pill, and from then on you can see here whether you are protected. Until then, use condoms.',
  isOpen: true,
};

type Course = ReturnType<typeof follow>;

/** She can still take the last day's pill in time, while today's is yet to come. */
const isYesterdayOpen = ({ outcome }: PillDay, { days }: Course) =>
  outcome === 'ahead' && days.at(-2)?.outcome === 'late';

/** What her pack asks for today, whether or not she is protected. */
function sayPack(today: PillDay, course: Course) {
  const { dueAt, packDayOn } = course;
  const { day, outcome, need, number, start } = today;
  if (need !== 'pill') {
    const { active, off } = start.pattern;
    const name = need === 'placebo' ? 'Placebo' : 'Break';
    // Days are numbered through the whole pack: with 21 active and 7 off, number 22 is day 1 of 7,
    // and the new pack begins 28 - 22 + 1 = 7 days on.
    return {
      headline: `${name}, day ${number - active} of ${off}`,
      note: `New pack on ${inWords(day + lengthOf(start.pattern) - number + 1)}`,
      isOpen: false,
    };
  }
  if (outcome === 'taken' || outcome === 'takenLate') {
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
      isOpen: false,
      icon: 'pill-taken',
    };
  }
  // A mini-pill due at 22:00 is open like this from midnight until 1:00, the pill from midnight
  // until today's due time. It goes before the plain notice of a new pack.
  const isForYesterday = isYesterdayOpen(today, course);
  if (!isForYesterday && (outcome === 'ahead' || number === 1)) {
    return {
      headline: number === 1 ? 'New pack today' : 'Pill due today',
      note: `At ${timeInWords(dueAt(day))}`,
      isOpen: true,
    };
  }
  return {
    headline: isForYesterday ? "Take yesterday's pill" : 'Take your pill now',
    note: `It was due at ${timeInWords(dueAt(day))}`,
    isOpen: true,
    icon: 'pill-warning',
  };
}

type Advice = Pick<Verdict, 'advice'> & Partial<Verdict>;

/** The pill: what her day means for her protection, the gravest first. */
function advisePill(today: PillDay, course: Course): Advice {
  const { days, packDayOn } = course;
  const { day, need, number, outcome, missed, isCovered, cause, inRow, isOften, start } = today;
  const { active, off } = start.pattern;
  // Read only while she is not covered, when inRow is still below 7 and at least one pill is to
  // go.
  const toGo = TOLERANCES.THE_PILL.pillsThatRestore - inRow;
  const isOpen = need === 'pill' && outcome !== 'taken' && outcome !== 'takenLate';
  // Counts today's pill only while it is open. At pill 17 of 21, not yet taken, 5 are left: too
  // few if all 7 are still to go, just enough if 2 of them are done.
  const pillsLeft = active - number + (isOpen ? 1 : 0);
  const skipBreak =
    off > 0 && need === 'pill' && pillsLeft < toGo
      ? ` Then go straight on with your next pack: skip the ${start.pattern.offIs === 'placebo' ? 'placebo pills' : 'break'} this time.`
      : '';

  // Must come before the checks on missed, which can stay above 0 through the break and would have
  // her take a pill on a day without one.
  if (!isCovered && need !== 'pill' && cause === 'missed') {
    return {
      note: 'Use condoms',
      advice: `You missed pills before this ${need === 'placebo' ? 'placebo week' : 'break'}, so you are not protected now. Start your next pack today if you can, and use condoms until you have taken 7 of its pills in a row. ${EMERGENCY}`,
    };
  }
  if (!isCovered && missed > TOLERANCES.THE_PILL.pillsThatRestore) {
    return {
      headline: 'No pills logged',
      note: 'Use condoms',
      advice: `No pill is logged for more than a week. If you took them, log them on their days. To start again, begin a new pack today and use condoms until you have taken 7 pills in a row; take a pregnancy test if you had sex without a condom. Using something else now? Change your method in Settings.`,
    };
  }
  if (!isCovered && missed > 0 && cause === 'missed') {
    // True if the run reaches back to the first pill: with pill 3 still open and 2 missed, 3 - 2 =
    // 1, so both earlier ones are missing. With pill 4 open it is 2, and pill 1 was taken.
    const isNewPack = number - missed <= 1;
    const many =
      'Took them? Log them on their days. If not, take the last missed pill now, even if that makes two today, and leave the earlier ones.';
    // A single miss gets here only if protection was still gone from an earlier run.
    const one = 'Took it? Log it on its day. If not, take it now, even if that makes two today.';
    return {
      headline: isNewPack ? 'Your new pack is late' : `${count(missed, 'pill')} missed`,
      note: 'Use condoms',
      advice: `${
        isNewPack
          ? 'Started it already? Log its pills on their days. If not, start it now.'
          : missed > 1
            ? many
            : one
      } Use condoms until you have taken 7 pills in a row.${skipBreak} ${EMERGENCY}`,
    };
  }
  if (!isCovered) {
    const why = {
      missed: 'You missed pills in a row, so your protection has to build up again.',
      began: 'Your protection is still building up.',
      told: 'Went straight on from your last pack? Then you are protected. If this is your first pack, or you had a longer break, your protection is still building up.',
    };
    const until = `Use condoms until you have taken 7 pills in a row: ${toGo} to go.`;
    return {
      note:
        cause === 'told'
          ? 'New to the pill? Use condoms'
          : `Condoms for ${count(toGo, 'more day')}`,
      advice: `${why[cause]} ${until}${skipBreak}`,
    };
  }
  // Exactly one is missed here, since a second in a row would have ended the protection.
  if (missed > 0 && need === 'pill') {
    return {
      headline: '1 pill missed',
      note: 'Take it now',
      advice: `You are still covered if you take it now, even if that makes two pills today. Already taken? Log it on its day.${number - missed <= 1 ? ' Log it as your new pack.' : ''}`,
      icon: 'pill-warning',
    };
  }
  if (isOften) {
    return {
      note: 'Use condoms to be safe',
      advice:
        'You missed several pills lately. One at a time does little harm, but they add up: use condoms until you have taken 7 in a row. A daily reminder may help, and a doctor can tell you about methods that ask for less.',
    };
  }
  if (need !== 'pill') {
    const next = inWords(day + lengthOf(start.pattern) - number + 1);
    // With 21 active and 7 off, the missed last pill makes 8 days without one; starting a day
    // early brings them back to 7.
    if (missed > 0) {
      return {
        advice: `You are protected, but without the last pill of your pack this break began a day early. Start your next pack a day early too, and no later than ${next}.`,
      };
    }
    return {
      advice:
        need === 'placebo'
          ? `These pills hold no hormones, so a forgotten one does no harm. You stay protected if you start your next pack on ${next}.`
          : `No pills today. You stay protected during the break if you start your next pack on ${next}. Not a day later: a longer break is what lets protection slip.`,
    };
  }
  if (!isOpen) {
    const before = days.at(-2);
    // Today's pill has already set missed back to 0, so only the entry of the day before still
    // tells of the miss.
    if (before?.outcome === 'missed') {
      return {
        advice: `You missed the pill of ${inWords(before.day)}. You can still take it today, and you stay protected. Already taken? Log it on its day.`,
      };
    }
    const next = packDayOn(day + 1)?.need;
    return {
      advice:
        next === 'pill'
          ? 'You are up to date. Take your next pill at your usual time and you stay protected.'
          : `That was the last active pill of this pack, well done. You stay protected through ${next === 'placebo' ? 'the placebo pills' : 'the break'}.`,
    };
  }
  if (isYesterdayOpen(today, course)) {
    return {
      advice:
        "Take it now and today's at your usual time: up to 24 hours late, you stay protected. Already taken? Log it on its day.",
    };
  }
  return {
    advice:
      outcome === 'ahead'
        ? 'You are up to date. Log your pill once you have taken it.'
        : 'Take it as soon as you remember: up to 24 hours late, you stay protected. Already taken? Log it.',
  };
}

/** The mini-pill: it forgives three hours, no more. */
function adviseMiniPill({ outcome, missed, isCovered, cause, inRow }: PillDay): Advice {
  const toGo = TOLERANCES.MINI_PILL.pillsThatRestore - inRow;
  const LEAFLET =
    'Some newer mini-pills allow 12 or 24 hours: your leaflet or pharmacist can tell you about yours.';

  // With the mini-pill any run of misses lands here, as the first one ends the protection. Once
  // the pill is logged late, missed is 0 and the next branch takes over; that pill does not count
  // among the 2 in time.
  if (!isCovered && missed > 0) {
    return {
      headline: missed > 1 ? `${count(missed, 'pill')} missed` : 'Take your pill now',
      note: 'Use condoms',
      advice: `Took it in time? Log it with its time. If not, take one pill now, go on at your usual time, and use condoms until you have taken 2 more in time. ${LEAFLET} ${EMERGENCY}`,
      icon: 'pill-warning',
    };
  }
  if (!isCovered) {
    const why = {
      missed: `A pill was more than 3 hours late, so your protection has to build up again. ${LEAFLET}`,
      began: 'Your protection is still building up.',
      told: 'Took your pills in time before? Then you are protected. If you have just started, your protection is still building up.',
    };
    return {
      note:
        cause === 'told' ? 'Just started? Use condoms' : `Condoms for ${count(toGo, 'more pill')}`,
      advice: `${why[cause]} Use condoms until you have taken ${count(toGo, 'more pill')} in time.`,
    };
  }
  return {
    advice:
      outcome === 'late'
        ? 'Take it right away: up to 3 hours late, you stay protected. Already taken? Log it with its time.'
        : 'You are up to date. The mini-pill forgives only 3 hours, so keep to your usual time; a daily alarm helps.',
  };
}
