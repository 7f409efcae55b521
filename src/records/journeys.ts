import type { IconName } from '#/constants/IconName';

/** Selects the view; without a key the server uses the user's method. */
export type OfView = { methodKey?: 'PERIOD_TRACKER' };

/** A month, or the days around today, as computed by the server. */
export type Journey = {
  calendar?: {
    /** By day, "YYYY-MM-DD", in their order. */
    dates?: Record<string, JourneyDay>;
    /** The legend, by the values that the days' labels have. */
    journeyCalendarLabels?: Record<string, JourneyLegendEntry>;
  };
};

/** A border style for the kit: "solid", "dashed" or "dotted". */
export type BorderStyle = 'solid' | 'dashed' | 'dotted';

export type JourneyLegendEntry = {
  label: string;
  color: string;
  border?: BorderStyle;
  borderColor?: string;
  order: number;
};

export type JourneyDay = {
  /** The day itself, "YYYY-MM-DD". */
  key: string;
  isFuture?: boolean;
  journeyCalendarLabel?: {
    /** What the day is, for example "NEW_PACK". */
    value?: string;
    color?: string;
    bgColor?: string;
    border?: BorderStyle;
    borderColor?: string;
  };
  showChart?: boolean;
  chartItems?: { color: string }[];
  logs?: { label?: string; icon?: IconName; data?: { name: string }[] }[];
  symptoms?: { symptom: { name: string; icon: IconName } }[];
  benefits?: { benefit: { name: string; icon: IconName } }[];
};

/** The current day of the pack or cycle. */
export type JourneyProgress = { current?: number; total?: number };

export type JourneyStat = {
  label: string;
  data: { value: number; caption: string };
  /** Shown on the back of the card. */
  description?: string;
  color?: string;
  isShowSymbol?: boolean;
  fullRingSymbol?: 'star' | 'warning';
  /** The value of a full ring, for all time and for the last month. */
  allTimeDenominator: number;
  monthlyDenominator: number;
};
