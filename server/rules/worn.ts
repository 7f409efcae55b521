/**
 * The patch and the ring: what is worn, since when, and how protected she is.
 *
 * Source: US Selected Practice Recommendations for Contraceptive Use 2024 (SPR).
 */
import type { Pattern } from './methods';
import { count, dayOf, type Hours, inWords, midnight, timeInWords } from './time';
import {
  type Assessment,
  type DayMark,
  isNearPeriod,
  isNewStart,
  type MethodDay,
  NEW_BEGINNING_AFTER_DAYS,
  toldFor,
  type Usage,
  type Verdict,
} from './usage';
import { EMERGENCY } from './words';

const DAY: Hours = 24;
const WEEK: Hours = 7 * DAY;

/** SPR: off or overdue for less than 48 hours does no harm; from then on protection is gone. */
const BARE_LIMIT: Hours = 48;
/** SPR: then it takes seven days of wearing without a gap to come back. */
const RESTORED_AFTER: Hours = WEEK;
/** One put on up to a day early is the next one, not a replacement. */
const EARLY: Hours = DAY;

/**
 * Holds all that tells the patch from the ring, so the functions below take a device instead of
 * asking which it is.
 */
type Device = {
  putOn: string;
  takenOff: string;
  /** How long one is worn. */
  lasts: Hours;
  /** How long one protects when it is left where it is. */
  protectsFor: Hours;
  words: Record<'name' | 'on' | 'off' | 'today' | 'put' | 'putNow' | 'takeOff' | 'free', string>;
};

/**
 * The patch stops protecting after the week it is worn; the ring has a fourth week to spare, which
 * bareSince() counts when no break is planned.
 */
const DEVICES: Record<'THE_PATCH' | 'THE_RING', Device> = {
  THE_PATCH: {
    putOn: 'ACTIVITY_LOG_PATCH_APPLIED',
    takenOff: 'ACTIVITY_LOG_PATCH_OFF',
    lasts: WEEK,
    protectsFor: WEEK,
    words: {
      name: 'patch',
      on: 'Patch on',
      off: 'Your patch is off',
      today: 'New patch today',
      put: 'put on a new patch',
      putNow: 'Put one on today',
      takeOff: 'Take it off',
      free: 'Patch-free week',
    },
  },
  THE_RING: {
    putOn: 'ACTIVITY_LOG_RING_INSERTED',
    takenOff: 'ACTIVITY_LOG_RING_REMOVED',
    lasts: 3 * WEEK,
    /** SPR: meant for three weeks, a ring still protects in the fourth. */
    protectsFor: 4 * WEEK,
    words: {
      name: 'ring',
      on: 'Ring in',
      off: 'Your ring is out',
      today: 'New ring today',
      put: 'put in a new ring',
      putNow: 'Put one in today',
      takeOff: 'Take it out',
      free: 'Ring-free week',
    },
  },
};

/** What she wears, from one change to the next. */
type Wear = {
  /** When the first patch or ring of this cycle was put on. */
  cycleStart: Hours;
  putOnAt: Hours;
  takenOffAt?: Hours;
  /** From when she is protected, as long as nothing comes between. */
  protectedFrom: Hours;
  cause: 'told' | 'began' | 'missed';
  pattern: Pattern;
};

type Change = {
  at: Hours;
  isOn: boolean;
  isNewPack: boolean;
  withPeriod: boolean;
  isTold: boolean;
  pattern: Pattern;
};

const cycleEnd = ({ cycleStart, pattern }: Wear) => cycleStart + pattern.active * DAY;

/** When the next one must be on, and whether a break comes before it. */
function nextOf(wear: Wear, { lasts }: Device) {
  // Which one of the cycle this is, with a day's grace, so that the change day stays fixed. A
  // patch put on at day 6 or 7 is the second and runs to day 14; a replacement at day 3 is still
  // the first and due at day 7.
  const worn = Math.floor((wear.putOnAt - wear.cycleStart + EARLY) / lasts) + 1;
  const changeAt = wear.cycleStart + worn * lasts;
  const end = cycleEnd(wear);
  // For patches with 21 active and 7 off days, the third would be changed at day 21, where the
  // cycle ends, so the next is due at day 28.
  const hasBreak = changeAt >= end && wear.pattern.off > 0;
  return { at: hasBreak ? end + wear.pattern.off * DAY : changeAt, hasBreak };
}

/** Since when she wears nothing that protects; breaks as planned don't count. */
function bareSince(wear: Wear, device: Device): Hours {
  const next = nextOf(wear, device);
  // Taken off within the last day of the cycle, later or not at all, it belongs to the planned
  // break. Taken off at day 19 of 21 it leaves a gap, and she is bare from then on.
  const isBreak = next.hasBreak && (wear.takenOffAt ?? cycleEnd(wear)) >= cycleEnd(wear) - EARLY;
  if (wear.takenOffAt !== undefined && !isBreak) return wear.takenOffAt;
  // A replacement may protect past the change day: a patch put on at day 3 is due at day 7 but
  // protects until day 10.
  return isBreak ? next.at : Math.max(next.at, wear.putOnAt + device.protectsFor);
}

/** What a change makes of what was worn before. */
function change(wear: Wear | undefined, event: Change, device: Device): Wear | undefined {
  const { at, isOn, isNewPack, withPeriod, isTold, pattern } = event;
  if (!isOn) return wear && { ...wear, takenOffAt: at };

  const fresh = { cycleStart: at, putOnAt: at, pattern };
  if (!wear) {
    const cause = isTold ? 'told' : 'began';
    return { ...fresh, protectedFrom: withPeriod ? at : at + RESTORED_AFTER, cause };
  }
  const end = cycleEnd(wear);
  // One put on from a day before the end of the cycle opens a new cycle, even if it is not logged
  // as a new pack.
  const isNewCycle = isNewPack || at >= end - EARLY;
  // Both keep protectedFrom and cause: a change in time carries over the protection, or the wait
  // for it.
  const kept = isNewCycle
    ? { ...wear, ...fresh, takenOffAt: undefined }
    : { ...wear, putOnAt: at, takenOffAt: undefined };

  const bare = at - bareSince(wear, device);
  if (withPeriod && bare > NEW_BEGINNING_AFTER_DAYS * DAY) return { ...kept, protectedFrom: at };
  const tookBreak = isNewCycle && at - end > EARLY;
  const isInterrupted = at < wear.protectedFrom && bare > 0;
  // Three things start the seven days over: 48 hours bare, a gap while protection was building up,
  // and a break taken before it was complete. Restarted at day 16 of 21, protection is due at day
  // 23: going straight on at day 21 keeps that date, a break loses it.
  if (bare >= BARE_LIMIT || isInterrupted || (tookBreak && wear.protectedFrom > end)) {
    return { ...kept, protectedFrom: at + RESTORED_AFTER, cause: 'missed' };
  }
  return kept;
}

/** What she told as if she had logged it: the changes from the start to that day, where she logged none. */
function toldChanges(usage: Usage, { lasts, putOn }: Device): Change[] {
  return usage.told.flatMap(({ at, start, pattern, usualTime }, index) => {
    if (start === undefined || start > dayOf(at) || !isNewStart(usage.told, index)) return [];
    // One logged change is enough: then only the start itself is added, since filling in the
    // planned ones as well could double what she logged.
    const isLogging = usage.logs.some(
      (log) => log.value === putOn && log.at >= midnight(start) && log.at < at,
    );
    const changes: Change[] = [];
    for (let day = start; day === start || (day < dayOf(at) && !isLogging); day++) {
      const place = (day - start) % (pattern.active + pattern.off);
      // With 21 active and 7 off, patches fall on places 0, 7 and 14, a ring on place 0 alone.
      if (place >= pattern.active || (place * DAY) % lasts !== 0) continue;
      // No told change lies later than the telling: a start told at 15:00 the same day, with a
      // usual time of 20:00, counts from 15:00.
      changes.push({
        at: Math.min(midnight(day) + usualTime, at),
        isOn: true,
        isNewPack: day === start,
        withPeriod: day === start && isNearPeriod(start, usage),
        isTold: true,
        pattern,
      });
    }
    return changes;
  });
}

/** Her changes in order. */
function changesOf(usage: Usage, device: Device): Change[] {
  const logged = usage.logs
    .filter(({ value }) => value === device.putOn || value === device.takenOff)
    .map((log): Change => {
      const day = dayOf(log.at);
      const { usualTime, pattern } = toldFor(usage, day + 1);
      return {
        at: log.at === midnight(day) ? log.at + usualTime : log.at,
        isOn: log.value === device.putOn,
        isNewPack: log.isNewPack,
        withPeriod: log.isFirstDayPeriod || isNearPeriod(day, usage),
        isTold: false,
        pattern,
      };
    });
  // The order matters because change() builds on what came before. At the same moment the told
  // change comes first, as the sort is stable, and the logged one has the last word.
  return [...toldChanges(usage, device), ...logged].sort((one, two) => one.at - two.at);
}

/** How things are at a moment, given what she wore last. */
function situationAt(at: Hours, wear: Wear, device: Device) {
  const next = nextOf(wear, device);
  const end = cycleEnd(wear);
  const since = bareSince(wear, device);
  // True if the gap is counted from the moment it came off, not from a change that is due.
  const isOff = wear.takenOffAt === since;
  const bare = at - since;
  // Protection that is not complete by the end of the cycle does not become so during the break:
  // due at day 23 with the cycle ending at day 21, isRestored stays false until a new one is put
  // on.
  return {
    next,
    end,
    since,
    /** How long she has worn nothing that protects; below 0 while she does. */
    bare,
    isOff,
    /** Due is a whole day; only what fell off counts at once. */
    isOverdue: isOff ? bare > 0 : dayOf(at) > dayOf(since),
    inBreak: next.hasBreak && at >= end - EARLY && (at >= end || wear.takenOffAt !== undefined),
    isRestored:
      bare < BARE_LIMIT && at >= wear.protectedFrom && (at < end || wear.protectedFrom <= end),
  };
}

function protectionAt(at: Hours, wear: Wear, device: Device) {
  const { bare, isRestored, isOverdue } = situationAt(at, wear, device);
  if (isRestored) return isOverdue ? 'PROTECTION_AFFECTED' : 'PROTECTED';
  // Whether she was protected before a told start is unknown, so affected is the answer until 48
  // hours bare settle it.
  const isUnknown = wear.cause === 'told' && bare < BARE_LIMIT;
  return isUnknown ? 'PROTECTION_AFFECTED' : 'NOT_PROTECTED';
}

function markAt(at: Hours, wear: Wear, device: Device): DayMark {
  const { bare, isOverdue, end } = situationAt(at, wear, device);
  // A patch that stops protecting on Monday at 8:00 is DUE for the rest of Monday and MISSED from
  // Tuesday; one that fell off is MISSED at once.
  if (bare > 0) return isOverdue ? 'MISSED' : 'DUE';
  if (at >= end && wear.pattern.off > 0) return 'BREAK';
  return dayOf(at) === dayOf(wear.cycleStart) ? 'NEW_PACK' : 'TAKEN';
}

export function assessWorn(usage: Usage, now: Hours): Assessment {
  const device = DEVICES[usage.method === 'THE_RING' ? 'THE_RING' : 'THE_PATCH'];
  const { name, put } = device.words;
  const states: { at: Hours; wear: Wear }[] = [];
  for (const event of changesOf(usage, device)) {
    const wear = change(states.at(-1)?.wear, event, device);
    if (wear && event.at <= now) states.push({ at: event.at, wear });
  }
  const [first] = states;
  const last = states.at(-1);
  if (!first || !last) {
    return {
      days: [],
      verdict: {
        protection: 'NOT_PROTECTED',
        headline: `Log your first ${name}`,
        note: 'Use condoms until then',
        advice: `Log when you ${put}, and from then on you can see here whether you are protected. Until then, use condoms.`,
        isOpen: true,
      },
    };
  }

  const days: MethodDay[] = [];
  for (let day = dayOf(first.at); day <= dayOf(now); day++) {
    // Past days are judged a minute before midnight, when their changes are in; today is judged as
    // of now.
    const at = Math.min(now, midnight(day + 1) - 1 / 60);
    const state = states.findLast((candidate) => candidate.at <= at) ?? first;
    days.push({
      day,
      protection: protectionAt(at, state.wear, device),
      mark: markAt(at, state.wear, device),
    });
  }
  const { wear } = last;
  const length = wear.pattern.active + wear.pattern.off;
  const place = dayOf(now) - dayOf(wear.cycleStart);
  const next = nextOf(wear, device);
  return {
    days,
    planFor(day) {
      if (day === dayOf(next.at)) return next.hasBreak ? 'NEW_PACK' : 'DUE';
      const isBreak = next.hasBreak && day >= dayOf(cycleEnd(wear)) && day < dayOf(next.at);
      return isBreak ? 'BREAK' : undefined;
    },
    verdict: { ...say(now, wear, device), protection: protectionAt(now, wear, device) },
    progress: { days: Math.min(place + 1, length), totalDays: length },
  };
}

/**
 * The checks run from the gravest to the calmest, and each relies on those before it: past the two
 * on isRestored she is protected, and what follows only tells her how to stay so.
 */
function say(now: Hours, wear: Wear, device: Device): Omit<Verdict, 'protection'> {
  const { name, on, off, today, put, putNow, takeOff, free } = device.words;
  const { next, end, since, bare, isOff, isOverdue, inBreak, isRestored } = situationAt(
    now,
    wear,
    device,
  );
  if (!isRestored && bare > 0) {
    // A gap that began in the last week leaves fewer than seven days of wearing before the break.
    const isLastWeek = wear.pattern.off > 0 && since >= end - WEEK && since < end;
    return {
      headline:
        bare < BARE_LIMIT
          ? `No ${name} now`
          : `No ${name} for ${count(Math.floor(bare / DAY), 'day')}`,
      note: 'Use condoms',
      advice: `Already done? Log it on its day. If not, ${put} now and use condoms until you have worn it for 7 days in a row.${isLastWeek ? ' Skip the break this time.' : ''} ${EMERGENCY}`,
      isOpen: true,
    };
  }
  if (!isRestored) {
    const why = {
      missed: `You were without a ${name} for too long, so your protection has to build up again.`,
      began: 'Your protection is still building up.',
      told: 'Went straight on from your last one? Then you are protected. If this is your first, or you had a longer break, your protection is still building up.',
    };
    if (inBreak) {
      return {
        headline: free,
        note: 'Use condoms',
        advice: `Your protection had not built up again before this break. If you can, ${put} today, and use condoms until you have worn it for 7 days in a row.`,
        isOpen: true,
      };
    }
    const until = inWords(dayOf(wear.protectedFrom));
    return {
      headline: on,
      note: `Condoms until ${until}`,
      advice: `${why[wear.cause]} Use condoms until ${until}${wear.protectedFrom > end && wear.pattern.off > 0 ? ', and skip the break this time' : ''}.`,
    };
  }
  if (isOverdue) {
    // Still ahead at this point, because isRestored means less than 48 hours bare: counted from
    // Monday at 8:00, it ends on Wednesday at 8:00.
    const until = since + BARE_LIMIT;
    return {
      headline: isOff ? off : `Your new ${name} is late`,
      note: putNow,
      advice: `You are still covered if you ${put} before ${timeInWords(until)} on ${inWords(dayOf(until))}. Keep your usual day for the next change. Already done? Log it.`,
      isOpen: true,
    };
  }
  if (dayOf(now) === dayOf(next.at)) {
    return {
      headline: today,
      note: `At ${timeInWords(next.at)}`,
      advice: `Today is the day to ${put}. Log it once it is done, and you stay protected.`,
      isOpen: true,
    };
  }
  // Reached only without a break and while it protects past its change day: a patch replaced at
  // day 3 and due at day 7 is still covered on days 8 to 10.
  if (now > next.at) {
    return {
      headline: today,
      note: `Due since ${inWords(dayOf(next.at))}`,
      advice: `You are still protected, but its time is over. Change it now, and no later than ${inWords(dayOf(since))}.`,
      isOpen: true,
    };
  }
  if (inBreak) {
    const first = inWords(dayOf(next.at));
    // If it came off up to a day early, the break has already begun and there is nothing left to
    // take off.
    const isFirstDay = dayOf(now) === dayOf(end) && wear.takenOffAt === undefined;
    return {
      headline: isFirstDay ? `${takeOff} today` : free,
      note: `New ${name} on ${first}`,
      advice: `You stay protected during the break if you ${put} on ${first}. Not a day later: a longer break is what lets protection slip.`,
      isOpen: isFirstDay,
    };
  }
  const changeDay = inWords(dayOf(next.hasBreak ? end : next.at));
  return {
    headline: on,
    note: next.hasBreak ? `${takeOff} on ${changeDay}` : `Next one on ${changeDay}`,
    advice: `You are up to date. Check now and then that it is in place: up to 48 hours without it does no harm.`,
  };
}
