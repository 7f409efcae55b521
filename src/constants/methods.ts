/** The selectable methods, by API key. */
export const CONTRACEPTIVE_METHOD_ANSWERS = {
  NONE: { label: 'None', value: 'NONE' },
  MINI_PILL: { label: 'Mini Pill', value: 'MINI_PILL' },
  IUD: { label: 'IUD', value: 'IUD' },
  WITHDRAWAL: { label: 'Withdrawal', value: 'WITHDRAWAL' },
  RHYTHM_METHOD: { label: 'Rhythm Method', value: 'RHYTHM_METHOD' },
  INJECTION: { label: 'Injection', value: 'INJECTION' },
  THE_PILL: { label: 'The Pill', value: 'THE_PILL' },
  CONDOMS: { label: 'Condoms', value: 'CONDOMS' },
  THE_PATCH: { label: 'The Patch', value: 'THE_PATCH' },
  IMPLANT: { label: 'Implant', value: 'IMPLANT' },
  DIAPHRAGM: { label: 'Diaphragm', value: 'DIAPHRAGM' },
  THE_RING: { label: 'The Ring', value: 'THE_RING' },
} as const;

export type OfferedMethodKey = keyof typeof CONTRACEPTIVE_METHOD_ANSWERS;
/** Period-only tracking counts as a method, but is not offered as one. */
export type ContraceptiveMethodKey = OfferedMethodKey | 'PERIOD_TRACKER';

export const isPill = (key?: string) => key === 'THE_PILL' || key === 'MINI_PILL';

/** How Today and the log sheet show a method. */
type MethodDisplayInfo = {
  /** The fallback when the status has no icon. */
  mainIconProps?: {
    name:
      | 'the-pill'
      | 'mini-pill'
      | 'the-patch'
      | 'the-ring'
      | 'injection'
      | 'implant'
      | 'iud'
      | 'condoms'
      | 'diaphragm'
      | 'withdrawal'
      | 'rhythm-method';
    type: 'image';
  };
  /** Hides the progress card: there is no pack or lifespan to follow. */
  progressBarInvisible?: boolean;
  todayLogTimeHeader?: string;
  /** The label of the "now" option; "Today" asks for a date instead of a time. */
  todayLogTimeNowText?: 'Today';
  durationUnit?: 'year' | 'week';
};

export const CONTRACEPTIVE_METHOD_INFO: { [Key in ContraceptiveMethodKey]?: MethodDisplayInfo } = {
  NONE: { progressBarInvisible: true },
  MINI_PILL: { mainIconProps: { name: 'mini-pill', type: 'image' } },
  IUD: {
    mainIconProps: { name: 'iud', type: 'image' },
    todayLogTimeHeader: 'Date inserted',
    todayLogTimeNowText: 'Today',
    durationUnit: 'year',
  },
  WITHDRAWAL: { mainIconProps: { name: 'withdrawal', type: 'image' }, progressBarInvisible: true },
  RHYTHM_METHOD: {
    mainIconProps: { name: 'rhythm-method', type: 'image' },
    progressBarInvisible: true,
  },
  INJECTION: {
    mainIconProps: { name: 'injection', type: 'image' },
    todayLogTimeHeader: 'Date injected',
    todayLogTimeNowText: 'Today',
    durationUnit: 'week',
  },
  THE_PILL: { mainIconProps: { name: 'the-pill', type: 'image' } },
  CONDOMS: { mainIconProps: { name: 'condoms', type: 'image' }, progressBarInvisible: true },
  THE_PATCH: { mainIconProps: { name: 'the-patch', type: 'image' } },
  IMPLANT: {
    mainIconProps: { name: 'implant', type: 'image' },
    todayLogTimeHeader: 'Date inserted',
    todayLogTimeNowText: 'Today',
    durationUnit: 'year',
  },
  DIAPHRAGM: { mainIconProps: { name: 'diaphragm', type: 'image' }, progressBarInvisible: true },
  THE_RING: { mainIconProps: { name: 'the-ring', type: 'image' } },
};

/** Default method lifespans, in months. */
export const DEFAULT_VALUE_IN_MONTH = { IUD: 36, IMPLANT: 36, INJECTION: 1 } as const;

/** How often an injection is repeated. None is known to last longer than 13 weeks. */
export const weeksOfInjection = (months: number) => Math.min(13, Math.floor((months * 13) / 3));

/** Methods whose usage pattern can be changed in the tracker settings. */
export const ALLOW_CHANGE_USAGE_METHOD: readonly ContraceptiveMethodKey[] = [
  'IUD',
  'THE_PILL',
  'MINI_PILL',
  'THE_PATCH',
  'INJECTION',
  'IMPLANT',
];
