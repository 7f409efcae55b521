import {
  CALENDAR_LABEL_NEW_PACK,
  CALENDAR_LABEL_NEW_RING,
  CALENDAR_LABEL_NO_PILL,
  CALENDAR_LABEL_PATCH_OFF,
  CALENDAR_LABEL_PATCH_ON,
  CALENDAR_LABEL_PILL,
  CALENDAR_LABEL_PLACEBO,
  CALENDAR_LABEL_RING_OFF,
  CALENDAR_LABEL_RING_ON,
  type CalendarLabel,
  type CalendarPattern,
  PATCH_ANSWERS,
  PILL_ANSWERS,
  RING_ANSWERS,
} from '#/constants/calendarPatterns';
import { DEFAULT_VALUE_IN_MONTH, type OfferedMethodKey } from '#/constants/methods';

/** One question about a method. */
export type MethodStep = PatternStep | PackStartStep | LifespanStep | DateTimeStep;

/** The 28-day usage pattern. */
export type PatternStep = {
  asks: 'pattern';
  title: string;
  patterns: CalendarPattern[];
  /** The legend shown until a pattern is selected. */
  legend: CalendarLabel[];
};

/** The start date of the current pack, patch cycle or ring. */
export type PackStartStep = {
  asks: 'packStart';
  title: string;
  takenLabel: string;
  /** Patterns by value, used to mark the days after the start. */
  patterns: Record<string, CalendarPattern>;
};

/** The method's lifespan. */
export type LifespanStep = {
  asks: 'lifespan';
  title: string;
  unit: 'month' | 'year';
  /** In the given unit; the upper bound is exclusive. */
  range: [number, number];
  /** The picker's initial value, in months. */
  usual: number;
  /** Whether the usual lifespan is preselected. */
  isPreset: boolean;
  /** If set, first asks whether the method is hormonal. */
  typeTitle?: string;
};

/** The insertion date or the usual time of day. */
export type DateTimeStep = { asks: 'insertion' | 'time'; title: string };

const { DAYS_21_BREAK_7, DAYS_21, DAYS_24, DAYS_28_PLACEBO_7, DAYS_28 } = PILL_ANSWERS;

const packStart: PackStartStep = {
  asks: 'packStart',
  title: 'My current pack started on',
  takenLabel: 'Pill taken',
  patterns: PILL_ANSWERS,
};
const pillTime: DateTimeStep = { asks: 'time', title: 'I usually take my pill at' };

/** Each method's questions, in order. */
export const METHOD_STEPS: Record<OfferedMethodKey, MethodStep[]> = {
  THE_PILL: [
    {
      asks: 'pattern',
      title: 'How I take the pill',
      patterns: [DAYS_21_BREAK_7, DAYS_21, DAYS_24, DAYS_28_PLACEBO_7, DAYS_28],
      legend: [
        CALENDAR_LABEL_PILL,
        CALENDAR_LABEL_PLACEBO,
        CALENDAR_LABEL_NO_PILL,
        CALENDAR_LABEL_NEW_PACK,
      ],
    },
    packStart,
    pillTime,
  ],
  MINI_PILL: [{ ...packStart, patterns: {} }, pillTime],
  THE_PATCH: [
    {
      asks: 'pattern',
      title: 'How I use the patch',
      patterns: [PATCH_ANSWERS.WEEK_ONCE_BREAK_1, PATCH_ANSWERS.WEEK_ONCE_BREAK_0],
      legend: [CALENDAR_LABEL_PATCH_ON, CALENDAR_LABEL_PATCH_OFF, CALENDAR_LABEL_NEW_PACK],
    },
    { ...packStart, takenLabel: 'Patch on', patterns: PATCH_ANSWERS },
    { asks: 'time', title: 'I usually apply my patch at' },
  ],
  THE_RING: [
    {
      asks: 'pattern',
      title: 'How I use the ring',
      patterns: [RING_ANSWERS.WEEK_3_BREAK_1, RING_ANSWERS.WEEK_3_BREAK_0],
      legend: [CALENDAR_LABEL_RING_ON, CALENDAR_LABEL_RING_OFF, CALENDAR_LABEL_NEW_RING],
    },
    {
      asks: 'packStart',
      title: 'My current ring was inserted on',
      takenLabel: 'Ring taken',
      patterns: RING_ANSWERS,
    },
    { asks: 'time', title: 'I usually apply my ring at' },
  ],
  IUD: [
    {
      asks: 'lifespan',
      title: 'The lifespan of my IUD',
      unit: 'year',
      range: [2, 11],
      usual: DEFAULT_VALUE_IN_MONTH.IUD,
      isPreset: true,
      typeTitle: 'Type of IUD I am using',
    },
    { asks: 'insertion', title: 'My IUD was inserted on' },
  ],
  INJECTION: [
    {
      asks: 'lifespan',
      title: 'My injection is supposed to last',
      unit: 'month',
      range: [1, 30],
      usual: DEFAULT_VALUE_IN_MONTH.INJECTION,
      isPreset: false,
    },
    { asks: 'insertion', title: 'My last injection was on' },
  ],
  IMPLANT: [
    {
      asks: 'lifespan',
      title: 'My implant is supposed to last',
      unit: 'month',
      range: [24, 61],
      usual: DEFAULT_VALUE_IN_MONTH.IMPLANT,
      isPreset: true,
    },
    { asks: 'insertion', title: 'My implant was inserted on' },
  ],
  CONDOMS: [],
  DIAPHRAGM: [],
  WITHDRAWAL: [],
  RHYTHM_METHOD: [],
  NONE: [],
};
