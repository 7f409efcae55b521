import type { Cycle } from '#/records/cycles';
import { formatLongDate } from '#/utils/dates';

/** A cycle's date range; the current cycle has no end. */
export const cycleTitle = ({ isCurrentPeriod, periodStartAt, periodEndAt }: Cycle) =>
  isCurrentPeriod
    ? `Current cycle: from ${formatLongDate(periodStartAt)}`
    : `${formatLongDate(periodStartAt)} - ${formatLongDate(periodEndAt)}`;
