import { color } from './theme';

/** A calendar legend entry; in a pattern it covers `amount` days. */
export type CalendarLabel = {
  label: string;
  color: string;
  amount?: number;
  /** Whether the method is used on these days; undefined for entries without days. */
  isTaken?: boolean;
};

export type CalendarPattern = { value: string; label: string; calendarData: CalendarLabel[] };

const NEW_GREEN = '#64BF99';

export const CALENDAR_LABEL_PILL: CalendarLabel = { label: 'Pill', color: color.primaryBackground };
export const CALENDAR_LABEL_PLACEBO: CalendarLabel = { label: 'Placebo', color: '#EACBB9' };
export const CALENDAR_LABEL_NO_PILL: CalendarLabel = {
  label: 'No pill',
  color: color.voidBackground,
};
export const CALENDAR_LABEL_NEW_PACK: CalendarLabel = { label: 'New pack', color: NEW_GREEN };
export const CALENDAR_LABEL_PATCH_ON: CalendarLabel = {
  label: 'Patch on',
  color: color.primaryBackground,
};
export const CALENDAR_LABEL_PATCH_OFF: CalendarLabel = {
  label: 'Patch off',
  color: color.voidBackground,
};
export const CALENDAR_LABEL_RING_ON: CalendarLabel = {
  label: 'Ring on',
  color: color.primaryBackground,
};
export const CALENDAR_LABEL_RING_OFF: CalendarLabel = {
  label: 'Ring off',
  color: color.voidBackground,
};
export const CALENDAR_LABEL_NEW_RING: CalendarLabel = { label: 'New ring', color: NEW_GREEN };

const taken = (label: CalendarLabel, amount: number) => ({ ...label, amount, isTaken: true });
const notTaken = (label: CalendarLabel, amount: number) => ({ ...label, amount, isTaken: false });
/** A legend entry without any days in the pattern. */
const none = (label: CalendarLabel) => ({ ...label, amount: 0 });

/** Each method's 28-day usage patterns. The values are stored by the server. */
export const PILL_ANSWERS = {
  DAYS_28_PLACEBO_7: {
    value: 'DAYS_28_PLACEBO_7',
    label: '28 days without break (21 active pills)',
    calendarData: [
      taken(CALENDAR_LABEL_PILL, 21),
      taken(CALENDAR_LABEL_PLACEBO, 7),
      none(CALENDAR_LABEL_NO_PILL),
      none(CALENDAR_LABEL_NEW_PACK),
    ],
  },
  DAYS_28: {
    value: 'DAYS_28',
    label: '28 days without break (24 active pills)',
    calendarData: [
      taken(CALENDAR_LABEL_PILL, 24),
      taken(CALENDAR_LABEL_PLACEBO, 4),
      none(CALENDAR_LABEL_NO_PILL),
      none(CALENDAR_LABEL_NEW_PACK),
    ],
  },
  DAYS_24: {
    value: 'DAYS_24',
    label: '24 days without break',
    calendarData: [
      taken(CALENDAR_LABEL_PILL, 24),
      none(CALENDAR_LABEL_PLACEBO),
      none(CALENDAR_LABEL_NO_PILL),
      taken(CALENDAR_LABEL_NEW_PACK, 4),
    ],
  },
  DAYS_21: {
    value: 'DAYS_21',
    label: '21 days without break',
    calendarData: [
      taken(CALENDAR_LABEL_PILL, 21),
      none(CALENDAR_LABEL_PLACEBO),
      none(CALENDAR_LABEL_NO_PILL),
      taken(CALENDAR_LABEL_NEW_PACK, 7),
    ],
  },
  DAYS_21_BREAK_7: {
    value: 'DAYS_21_BREAK_7',
    label: '21 days with 7 days break',
    calendarData: [
      taken(CALENDAR_LABEL_PILL, 21),
      none(CALENDAR_LABEL_PLACEBO),
      notTaken(CALENDAR_LABEL_NO_PILL, 7),
      none(CALENDAR_LABEL_NEW_PACK),
    ],
  },
} satisfies Record<string, CalendarPattern>;

export const PATCH_ANSWERS = {
  WEEK_ONCE_BREAK_1: {
    value: 'WEEK_ONCE_BREAK_1',
    label: 'Once a week, with 1 week break',
    calendarData: [taken(CALENDAR_LABEL_PATCH_ON, 21), notTaken(CALENDAR_LABEL_PATCH_OFF, 7)],
  },
  WEEK_ONCE_BREAK_0: {
    value: 'WEEK_ONCE_BREAK_0',
    label: 'Once a week without break',
    calendarData: [
      taken(CALENDAR_LABEL_PATCH_ON, 21),
      none(CALENDAR_LABEL_PATCH_OFF),
      taken(CALENDAR_LABEL_NEW_PACK, 7),
    ],
  },
} satisfies Record<string, CalendarPattern>;

export const RING_ANSWERS = {
  WEEK_3_BREAK_1: {
    value: 'WEEK_3_BREAK_1',
    label: 'For 3 weeks with 1 week break',
    calendarData: [
      taken(CALENDAR_LABEL_RING_ON, 21),
      notTaken(CALENDAR_LABEL_RING_OFF, 7),
      none(CALENDAR_LABEL_NEW_RING),
    ],
  },
  WEEK_3_BREAK_0: {
    value: 'WEEK_3_BREAK_0',
    label: 'For 3 weeks without a break',
    calendarData: [
      taken(CALENDAR_LABEL_RING_ON, 21),
      none(CALENDAR_LABEL_RING_OFF),
      taken(CALENDAR_LABEL_NEW_RING, 7),
    ],
  },
} satisfies Record<string, CalendarPattern>;
