import { useState } from 'react';
import { Calendar } from '#/components/elements/pickers/Calendar';
import type { DayMark } from '#/components/elements/pickers/CalendarDay';
import { Text } from '#/components/elements/text/Text';
import { color } from '#/constants/theme';
import { addDays, today } from '#/utils/dates';
import { Sample, Section } from './Section';

const LEGEND = [
  { label: 'Start date', color: color.primaryBackground },
  { label: 'Pill taken', color: color.selectedLabel },
  { label: 'Break', color: 'transparent', borderStyle: 'dashed', borderColor: color.primary },
] as const;

/** Marks the days since a start date, as the pack questions do. */
function marksFrom(start: string) {
  const marks: Record<string, DayMark> = { [start]: { selected: true } };
  for (let day = addDays(start, 1); day < today(); day = addDays(day, 1)) {
    marks[day] = { selected: true, selectedColor: color.selectedLabel, label: 'Pill taken' };
  }
  return marks;
}

const Footer = () => (
  <Text variant="small" textAlign="center" mt={3}>
    No logs for this date
  </Text>
);

export function CalendarSection() {
  const [start, setStart] = useState(addDays(today(), -3));
  const lastDay = today();
  return (
    <Section title="Calendar">
      <Sample name="the last 28 days, with a legend and a footer">
        <Calendar
          annotations={LEGEND}
          markedDates={marksFrom(start)}
          minDate={addDays(today(), -28)}
          maxDate={lastDay}
          onDayPress={({ dateString }) => setStart(dateString)}
          footer={Footer}
        />
      </Sample>
      <Sample name="with another title, and today disabled">
        <Calendar headerTitle="My Journey" markedDates={{ [lastDay]: { disabled: true } }} />
      </Sample>
    </Section>
  );
}
