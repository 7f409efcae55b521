import type { ComponentProps } from 'react';
import { ToggleRoundIcon } from '#/components/elements/buttons/ToggleRoundIcon';
import { Row } from '#/components/elements/layout/Row';
import { DateTimeSelector } from '#/components/elements/pickers/DateTimeSelector';
import { InputDate } from '#/components/elements/pickers/InputDate';
import { color } from '#/constants/theme';
import { Sample, Section } from './Section';

const TOGGLES: ComponentProps<typeof ToggleRoundIcon>[] = [
  { iconProps: { name: 'just-now' }, label: 'Just now', isChecked: true },
  { iconProps: { name: 'earlier-on' }, label: 'Earlier On' },
  { iconProps: { name: 'add-note' }, label: 'Note', isEditMode: true },
  { iconProps: { name: 'add-log' }, label: 'Medication', isEditMode: true, defaultIsHidden: true },
];

export const PickersSection = () => (
  <Section title="Pickers">
    <Sample name="DateTimeSelector: a date of birth, at most today">
      <DateTimeSelector
        mode="date"
        variant="input"
        aria-label="Date of birth"
        defaultTextColor={color.textSecondary}
        maximumDate={new Date()}
      />
    </Sample>
    <Sample name="a date">
      <DateTimeSelector mode="date" aria-label="First day" defaultValue="2027-01-04" />
    </Sample>
    <Sample name="a time">
      <DateTimeSelector mode="time" variant="inline" aria-label="Usual time" />
    </Sample>
    <Sample name="a time, small">
      <DateTimeSelector
        mode="time"
        variant="small"
        aria-label="Reminder"
        defaultValue="2027-01-04T21:00"
      />
    </Sample>
    <Sample name="a date and a time">
      <DateTimeSelector
        mode="datetime"
        variant="inline"
        aria-label="Logged at"
        defaultValue="2027-01-04T08:30"
      />
    </Sample>
    <Sample name="a month">
      <DateTimeSelector mode="monthYear" aria-label="Since" />
    </Sample>
    <Sample name="hours and minutes">
      <DateTimeSelector mode="timeHourMinute" aria-label="Sleep" />
    </Sample>
    <Sample name="InputDate">
      <InputDate type="year" range={[2, 11]} defaultValueInMonth={36} />
      <InputDate type="week" variant="sentence" />
    </Sample>
    <Sample name="ToggleRoundIcon: checked, unchecked, being edited">
      <Row>
        {TOGGLES.map((toggle) => (
          <ToggleRoundIcon key={toggle.label} {...toggle} containerStyle={{ flex: 1 }} />
        ))}
      </Row>
    </Sample>
  </Section>
);
