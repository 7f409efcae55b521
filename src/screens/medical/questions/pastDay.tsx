import { Calendar } from '#/components/elements/pickers/Calendar';
import { checkYMDIsValid, today } from '#/utils/dates';
import { readText } from '../answers';
import type { BodyProps, Question } from './Question';

type Form = Record<string, string>;
type Props = { field: string; marksToday?: boolean };

function PastDay({ field, marksToday, form, change }: BodyProps<Form> & Props) {
  const lastDay = today();
  const day = form[field];
  return (
    <Calendar
      current={day || lastDay}
      maxDate={lastDay}
      markedDates={{
        [lastDay]: { marked: marksToday },
        ...(day && { [day]: { selected: true } }),
      }}
      onDayPress={({ dateString }) => change({ [field]: dateString })}
    />
  );
}

/** A day up to today, picked on a calendar. */
export const pastDay = (
  field: string,
  look?: Pick<Props, 'marksToday'>,
): Question<Form, Props> => ({
  initial: ({ stored }) => ({ [field]: checkYMDIsValid(readText(stored[field])) }),
  isComplete: (form) => form[field] !== '',
  Body: PastDay,
  props: { ...look, field },
});
