import { type Day, MS_PER_DAY } from '../time/days';

/** What an employee wants done with her appointment: "cancel" or "postpone". A plain "yes" names neither. */
type Change = { kind?: string; day?: Day };

const MONTH = '((?:jan|feb|mar|apr|may|jun|jul|aug|sep|oct|nov|dec)[a-z]*)';
const DAY_OF_MONTH = '(\\d\\d?)(?:st|nd|rd|th)?';
/** "to 10 April", "to Friday, April 10th". Numbers alone are ambiguous: 4/10 can be either. */
const DATE = new RegExp(
  `\\bto (?:the |[a-z]+,? )?(?:${DAY_OF_MONTH} (?:of )?${MONTH}|${MONTH} ${DAY_OF_MONTH})\\b`,
  'i',
);

/** The next such day. */
function findDay(text: string, today: Day): Day | undefined {
  const found = DATE.exec(text);
  if (!found) return undefined;
  const date = found.slice(1).join(' ');
  const thisYear = new Date(today * MS_PER_DAY).getUTCFullYear();
  return [thisYear, thisYear + 1]
    .map((year) => Date.parse(`${date} ${year} UTC`) / MS_PER_DAY)
    .find((day) => day >= today);
}

/** Words that leave a wish as clear as it is, unlike "if", "not", "fee" or "both". */
const PLAIN_WORDS = new Set(
  'hi hello please pls thanks thank you sorry i i’d we would like want need have to can could let’s'.split(
    ' ',
  ),
);

/** "Yes, I need it" is no answer: it may be the appointment that she needs. */
const ANSWER =
  /^((?:yes|yep|yeah|ok|okay|sure) ?)*(?:(cancel|postpone)(?: (?:it|this|my|the|appointment))*)?$/;

/** Understands plain answers only: undefined for everything else. */
export function parseChange(text: string, today: Day): Change | undefined {
  const day = findDay(text, today);
  const words = (day ? text.replace(DATE, ' ') : text)
    .toLowerCase()
    .replace(/\b(move|reschedule)\b/, 'postpone')
    .replaceAll("'", '’')
    .match(/[\p{L}\p{N}’]+/gu)
    ?.filter((word) => !PLAIN_WORDS.has(word));
  const found = ANSWER.exec(words?.join(' ') ?? '');
  const [, yes, kind] = found ?? [];
  if (!found || (kind === 'cancel' && day)) return undefined;
  if (day) return { kind: 'postpone', day };
  return yes || kind ? { kind } : undefined;
}
