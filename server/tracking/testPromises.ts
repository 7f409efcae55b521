/** Finds where the app promises a protection that her doses don't give: now, on a past day, or until a date. */

import { range } from '#/utils/lists';
import { DAY, type Day, dayOf, type Hours, inWords, MINUTE, midnight } from '../time/days';
import { asksToAnswer } from './rules/unanswered';
import { UNKNOWN_HOURS } from './testDoses';
import type { Tracking } from './tracking';

/** The last moment before the one that a sentence names: "on Tue 12 May, and no later", "before 8:05 PM tomorrow". */
function momentIn(sentence: string, today: Day): Hours | undefined {
  const [, hour = 0, minute = 0, half, word] =
    /(\d+):(\d\d) ([AP]M) (today|tomorrow)?/.exec(sentence) ?? [];
  const date = /\w{3} \d+ \w{3}/.exec(sentence)?.[0];
  const day = date
    ? range(today - 9, today + 60).find((one) => inWords(one) === date)
    : word && today + (word === 'today' ? 0 : 1);
  if (day === undefined || day === '') return undefined;
  if (!half) return midnight(day) + 8;
  return (
    midnight(day) + (Number(hour) % 12) + (half === 'PM' ? 12 : 0) + Number(minute) / 60 - MINUTE
  );
}

/** When she no longer needs condoms, if she goes on as she should. */
function endOfCondoms(sentence: string, now: Hours): Hours | undefined {
  if (!sentence.startsWith('Use condoms until')) return undefined;
  if (sentence.endsWith('until then.')) return now;
  const [, pills] = /: (\d) to go/.exec(sentence) ?? [];
  if (pills) return now + Number(pills) * DAY;
  return /until \d/.test(sentence) ? momentIn(sentence, dayOf(now)) : undefined;
}

/**
 * Given whether the doses so far cover a moment, or would if she went on from now without a break. A past day
 * shows how it ended.
 */
export function falsePromises(
  { methods, now }: Tracking,
  isCovered: (at: Hours, goesOn?: boolean) => boolean,
) {
  const { verdict, days } = methods.at(-1)?.assessment ?? {};
  if (!verdict || !days) return [];
  const today = dayOf(now);
  const { protection, headline, note, advice } = verdict;
  const said = `"${headline}", "${note}"`;
  /** Her answer, or her first log, may bring another end. */
  const isOpen = advice.some((step) => asksToAnswer(step) || step.includes(' to see '));
  return [
    protection === 'PROTECTED' && !isCovered(now) && `${said}: not by her doses. ${advice}`,
    ...days
      .filter((one) => one.protection === 'PROTECTED' && one.day < today && one.day > today - 9)
      .filter(({ day }) => !isCovered(midnight(day + 1) - MINUTE))
      .map(({ day }) => `${said}: ${inWords(day)} was not protected`),
    ...advice.filter((sentence) => {
      if (!sentence.includes('stay protected')) return false;
      const until = momentIn(sentence, today);
      return until !== undefined && until > now && !isCovered(until);
    }),
    ...(isOpen ? [] : advice).filter((sentence) => {
      const until = endOfCondoms(sentence, now);
      return until !== undefined && !isCovered(until + UNKNOWN_HOURS, true);
    }),
  ].filter((one) => one !== false);
}
