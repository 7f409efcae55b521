import dayjs, { type Dayjs } from 'dayjs';
import { range } from '#/utils/lists';
import { Row } from '../layout/Row';
import { type DateTimeDialogProps, PICKER_TITLES } from './DateTimeDialog.types';
import { PickerSheet } from './PickerSheet';
import { Wheel } from './Wheel';

type Field = {
  label: string;
  flex?: number;
  /** The unit by which `maximumDate` limits the options. */
  unit?: 'day' | 'month' | 'year';
  options: (value: Dayjs) => readonly string[];
  /** What can be typed for them, if it is more than the options. */
  typeable?: readonly string[];
  index: (value: Dayjs) => number;
  withIndex: (value: Dayjs, index: number) => Dayjs;
};

const FIRST_YEAR = 1900;
const twoDigits = (number: number) => String(number).padStart(2, '0');

const DAYS = range(1, 32).map(String);
const MONTHS = range(1, 13).map((month) => dayjs(`2000-${month}-1`).format('MMMM'));
const YEARS = range(FIRST_YEAR, 2101).map(String);
const HOURS = range(1, 13).map(String);
const HOURS_24 = range(0, 24).map(twoDigits);
const MINUTES = range(0, 60).map(twoDigits);
const HALVES = ['AM', 'PM'];

const day: Field = {
  label: 'Day',
  unit: 'day',
  options: (value) => DAYS.slice(0, value.daysInMonth()),
  index: (value) => value.date() - 1,
  withIndex: (value, index) => value.date(index + 1),
};
const month: Field = {
  label: 'Month',
  unit: 'month',
  flex: 2,
  options: () => MONTHS,
  typeable: MONTHS.map((name, index) => `${index + 1} ${name}`),
  index: (value) => value.month(),
  withIndex: (value, index) => value.month(index),
};
const year: Field = {
  label: 'Year',
  unit: 'year',
  options: () => YEARS,
  index: (value) => value.year() - FIRST_YEAR,
  withIndex: (value, index) => value.year(FIRST_YEAR + index),
};
const hour: Field = {
  label: 'Hour',
  options: () => HOURS,
  // Each half of the day starts at 12.
  index: (value) => (value.hour() + 11) % 12,
  withIndex: (value, index) => value.hour(Math.floor(value.hour() / 12) * 12 + ((index + 1) % 12)),
};
const hour24: Field = {
  label: 'Hours',
  options: () => HOURS_24,
  index: (value) => value.hour(),
  withIndex: (value, index) => value.hour(index),
};
const minute: Field = {
  label: 'Minutes',
  options: () => MINUTES,
  index: (value) => value.minute(),
  withIndex: (value, index) => value.minute(index),
};
const half: Field = {
  label: 'AM or PM',
  options: () => HALVES,
  index: (value) => Math.floor(value.hour() / 12),
  withIndex: (value, index) => value.hour((value.hour() % 12) + index * 12),
};

const DATE = [day, month, year];
const TIME = [hour, minute, half];
const TIME_24 = [hour24, minute];

const ROWS = {
  date: [DATE],
  time: [TIME],
  datetime: [DATE, TIME],
  monthYear: [[month, year]],
  timeHourMinute: [TIME_24],
};

/** `typed` has the rows that she has typed for the day, month and year, which outlast changes of the other wheels. */
type Draft = { date: Dayjs; typed: Readonly<Record<string, number | undefined>> };

/** A wheel's options, given the other wheels' values, up to `maximumDate`. */
function availableOptions({ options, withIndex, unit }: Field, value: Dayjs, maximumDate?: Date) {
  const all = options(value);
  const tooLate = all.findIndex(
    (_, index) => unit && maximumDate && withIndex(value, index).isAfter(maximumDate, unit),
  );
  return tooLate < 0 ? all : all.slice(0, tooLate);
}

/** A wheel-based date and time picker. */
export function DateTimeWheels({
  mode,
  value,
  maximumDate,
  is24Hour,
  onPick,
  ...sheet
}: DateTimeDialogProps) {
  const limit = (date: Dayjs) =>
    maximumDate && date.isAfter(maximumDate) ? dayjs(maximumDate) : date;
  /** The nearest date: when she types 27 May 2024, that day and month may not have come this year. */
  const dateOf = ({ date, typed }: Draft) =>
    limit(
      [year, month, day].reduce((at, field) => {
        const last = availableOptions(field, at, maximumDate).length - 1;
        return field.withIndex(at, Math.min(typed[field.label] ?? field.index(date), last));
      }, date),
    );
  const change = (draft: Draft, field: Field, index: number, isTyped = false): Draft => {
    const isKept = isTyped && field.unit;
    return {
      date: isKept ? draft.date : limit(field.withIndex(dateOf(draft), index)),
      typed: { ...draft.typed, [field.label]: isKept ? index : undefined },
    };
  };
  return (
    <PickerSheet
      {...sheet}
      title={PICKER_TITLES[mode]}
      value={{ date: dayjs(value), typed: {} }}
      onDone={(draft) => onPick(dateOf(draft).toDate())}
    >
      {(draft, setDraft) =>
        ROWS[mode].map((fields) => (
          <Row key={fields[0]?.label} style={{ gap: 8 }}>
            {(is24Hour && fields === TIME ? TIME_24 : fields).map((field) => (
              <Wheel
                key={field.label}
                label={field.label}
                flex={field.flex ?? 1}
                options={availableOptions(field, dateOf(draft), maximumDate)}
                // January has every day.
                typeable={field.typeable ?? field.options(draft.date.month(0))}
                index={field.index(dateOf(draft))}
                // Functional update: two wheels may settle at once.
                onChange={(...next) => setDraft((now) => change(now, field, ...next))}
              />
            ))}
          </Row>
        ))
      }
    </PickerSheet>
  );
}
