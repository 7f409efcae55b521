import { Calendar } from '#/components/elements/pickers/Calendar';
import { checkYMDIsValid, today } from '#/utils/dates';
import { readText } from '../answers';
import type { Question } from './Question';

/** A day up to today, picked on a calendar. */
export const pastDay = (field: string, { marksToday = false } = {}): Question<{ day: string }> => ({
  hasPaging: true,
  initial: ({ stored }) => ({ day: checkYMDIsValid(readText(stored[field])) || today() }),
  isComplete: () => true,
  toAnswer: ({ day }) => ({ [field]: day }),
  render: ({ form: { day }, change }) => (
    <Calendar
      current={day}
      maxDate={today()}
      markedDates={{ [today()]: { marked: marksToday }, [day]: { selected: true } }}
      onDayPress={({ dateString }) => change({ day: dateString })}
    />
  ),
});
