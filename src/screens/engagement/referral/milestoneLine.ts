import type { ReferralMilestone } from '#/records/referrals';

/** A segment whose start would be below this starts at 0. */
const MIN_START = 5;

function fillOf(progress: number, from: number, to: number) {
  if (progress >= to) return 1;
  return progress <= from ? 0 : (progress - from) / (to - from);
}

const midpoint = (a: number, b: number) => Math.floor((a + b) / 2);

/** How far the line above and below a milestone is filled, from 0 to 1. The last has no line below. */
export function getLineFills(
  { totalRefer, point }: Pick<ReferralMilestone, 'totalRefer' | 'point'>,
  previousPoint = 0,
  nextPoint?: number,
) {
  const start = midpoint(previousPoint, point);
  return {
    upper: fillOf(totalRefer, start < MIN_START ? 0 : start, point),
    lower:
      nextPoint === undefined ? undefined : fillOf(totalRefer, point, midpoint(point, nextPoint)),
  };
}
