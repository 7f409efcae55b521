/** How many days the chart is wide; the second where one of her cycles is longer. */
const MAX_CYCLE_LENGTH_1 = 40;
const MAX_CYCLE_LENGTH_2 = 60;

/** How wide a number of days is drawn beside cycles of which the longest is known. */
export function toWidth(days: number, longest: number): `${number}%` {
  const scale = longest > MAX_CYCLE_LENGTH_1 ? MAX_CYCLE_LENGTH_2 : MAX_CYCLE_LENGTH_1;
  return `${Math.min(days / scale, 1) * 100}%`;
}

/** In whole days. */
export const averageLength = (lengths: readonly number[]) =>
  Math.round(lengths.reduce((sum, length) => sum + length, 0) / Math.max(lengths.length, 1));
