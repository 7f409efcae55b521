/** Finds where the app promises a protection that her doses don't give: now, on a past day, or until a date. */

import { range } from '#/utils/lists';
import { type Day, dayOf, type Hours, inWords, MINUTE, midnight } from '../time/days';
import type { Tracking } from './tracking';

/** The last moment that a sentence promises, if she does what it says: "on Tue 12 May, and no later", "before 8:05 PM tomorrow". */
function promisedUntil(sentence: string, today: Day): Hours | undefined {
  if (!sentence.includes('stay protected')) return undefined;
  const [, hour = 0, minute = 0, half, word] =
    /before (\d+):(\d\d) ([AP]M) (today|tomorrow)?/.exec(sentence) ?? [];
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

/** Given whether the doses so far cover a moment. A past day shows how it ended. */
export function falsePromises({ methods, now }: Tracking, isCovered: (at: Hours) => boolean) {
  const { verdict, days } = methods.at(-1)?.assessment ?? {};
  if (!verdict || !days) return [];
  const today = dayOf(now);
  const { protection, headline, note, advice } = verdict;
  const said = `"${headline}", "${note}"`;
  return [
    protection === 'PROTECTED' && !isCovered(now) && `${said}: not by her doses. ${advice}`,
    ...days
      .filter((one) => one.protection === 'PROTECTED' && one.day < today && one.day > today - 9)
      .filter(({ day }) => !isCovered(midnight(day + 1) - MINUTE))
      .map(({ day }) => `${said}: ${inWords(day)} was not protected`),
    ...advice.filter((sentence) => {
      const until = promisedUntil(sentence, today);
      return until !== undefined && until > now && !isCovered(until);
    }),
  ].filter((one) => one !== false);
}
