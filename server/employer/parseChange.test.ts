import { dayText, toDay } from '../time/days';
import { parseChange } from './parseChange';

test.each([
  // A plain wish
  ['Cancel', 'cancel'],
  ['cancel please!!', 'cancel'],
  ["Hi, I'd like to cancel my appointment. Thanks", 'cancel'],
  ['pls cancel 🙏', 'cancel'],
  ['yes, cancel it', 'cancel'],
  ['Could you postpone it?', 'postpone'],
  ['Can I move my appointment?', 'postpone'],
  ['Yes please', 'yes'],
  ['ok thanks', 'yes'],
  ['Ok yes, I want to', 'yes'],
  // Dates
  ['Postpone to 10 April please', 'postpone 2026-04-10'],
  ['Can we postpone it to Friday, April 10th?', 'postpone 2026-04-10'],
  ['Please reschedule to 10 April', 'postpone 2026-04-10'],
  ['postpone to the 3rd of Jan', 'postpone 2027-01-03'],
  ['postpone to 10/4', undefined],
  ['postpone to 2026-04-10', undefined],
  ['postpone to next Friday', undefined],
  ['postpone to 45 May', undefined],
  ['postpone to 10 April at 3pm', undefined],
  ['postpone my 10 April appointment', undefined],
  // Questions
  ['Cancellation fee?', undefined],
  ['Is there a fee if I cancel?', undefined],
  ['How late can I still cancel?', undefined],
  // Two wishes, or two appointments
  ['cancel or postpone', undefined],
  ['Cancel it and book a new one for May', undefined],
  ['Cancel the physio, not the gynae', undefined],
  ['cancel both', undefined],
  // No wish
  ['I move to Manila next week', undefined],
  ['No, leave it', undefined],
  ["Please don't cancel", undefined],
  ['cancel. Actually no', undefined],
  ['cancle please', undefined],
  ['Yes but only if it is free', undefined],
  ['Yes, I need it', undefined],
  ['Thanks', undefined],
])('%s', (text, expected) => {
  const change = parseChange(text, toDay('2026-03-18') ?? 0);
  const { kind = 'yes', day } = change ?? {};
  expect(change && [kind, day && dayText(day)].filter(Boolean).join(' ')).toBe(expected);
});
