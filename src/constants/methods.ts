/** The contraceptive methods by the keys that the servers know. */
export const METHOD_NONE = 'NONE';
export const METHOD_MINI_PILL = 'MINI_PILL';
export const METHOD_IUD = 'IUD';
export const METHOD_WITHDRAWAL = 'WITHDRAWAL';
export const METHOD_RHYTHM_METHOD = 'RHYTHM_METHOD';
export const METHOD_INJECTION = 'INJECTION';
export const METHOD_THE_PILL = 'THE_PILL';
export const METHOD_CONDOMS = 'CONDOMS';
export const METHOD_THE_PATCH = 'THE_PATCH';
export const METHOD_IMPLANT = 'IMPLANT';
export const METHOD_DIAPHRAGM = 'DIAPHRAGM';
export const METHOD_THE_RING = 'THE_RING';
/** Tracks periods alone; never offered as a method. */
export const METHOD_PERIOD_TRACKER = 'PERIOD_TRACKER';

export const CONTRACEPTIVE_METHOD_ANSWERS = {
  NONE: { label: 'None', value: METHOD_NONE },
  MINI_PILL: { label: 'Mini Pill', value: METHOD_MINI_PILL },
  IUD: { label: 'IUD', value: METHOD_IUD },
  WITHDRAWAL: { label: 'Withdrawal', value: METHOD_WITHDRAWAL },
  RHYTHM_METHOD: { label: 'Rhythm Method', value: METHOD_RHYTHM_METHOD },
  INJECTION: { label: 'Injection', value: METHOD_INJECTION },
  THE_PILL: { label: 'The Pill', value: METHOD_THE_PILL },
  CONDOMS: { label: 'Condoms', value: METHOD_CONDOMS },
  THE_PATCH: { label: 'The Patch', value: METHOD_THE_PATCH },
  IMPLANT: { label: 'Implant', value: METHOD_IMPLANT },
  DIAPHRAGM: { label: 'Diaphragm', value: METHOD_DIAPHRAGM },
  THE_RING: { label: 'The Ring', value: METHOD_THE_RING },
} as const;

export type OfferedMethodKey = keyof typeof CONTRACEPTIVE_METHOD_ANSWERS;
export type ContraceptiveMethodKey = OfferedMethodKey | typeof METHOD_PERIOD_TRACKER;

/** How Today and the log sheet show a method. */
export type MethodDisplayInfo = {
  /** Shown while the status brings no icon of its own. */
  mainIconProps?: {
    name: 'mini-pill' | 'iud' | 'injection' | 'the-pill' | 'condoms' | 'the-patch' | 'implant';
    type: 'image';
  };
  /** Hides the progress card: there is no pack or lifespan to follow. */
  progressBarInvisible?: boolean;
  todayLogTimeHeader?: string;
  /** The choice that means now; "Today" asks for a date instead of a time. */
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
  WITHDRAWAL: { mainIconProps: { name: 'the-patch', type: 'image' }, progressBarInvisible: true },
  RHYTHM_METHOD: {
    mainIconProps: { name: 'the-patch', type: 'image' },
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
  DIAPHRAGM: { mainIconProps: { name: 'the-patch', type: 'image' }, progressBarInvisible: true },
  THE_RING: { mainIconProps: { name: 'the-patch', type: 'image' } },
};

/** How long a method lasts unless the user says otherwise, in months. */
export const DEFAULT_VALUE_IN_MONTH = { IUD: 36, IMPLANT: 36, INJECTION: 1 } as const;
