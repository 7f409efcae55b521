import type { Cycle } from '#/store/entities/cycles/types';
import { formatLongDate } from '#/utils/dates';

/** Which days a cycle took; the one that she is in has no end yet. */
export const cycleTitle = ({ isCurrentPeriod, periodStartAt, periodEndAt }: Cycle) =>
  isCurrentPeriod
    ? `Current cycle: from ${formatLongDate(periodStartAt)}`
    : `${formatLongDate(periodStartAt)} - ${formatLongDate(periodEndAt)}`;
