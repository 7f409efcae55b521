const CAPACITIES = [33, 33, 34];

/** The fill percentage of each third of a progress bar, and the third in which the progress ends. */
export function progressSegments(progress: number) {
  let left = progress;
  let end = 0;
  const fills = CAPACITIES.map((capacity, index) => {
    const part = Math.min(left, capacity);
    if (part > 0) end = index;
    left -= part;
    return (part / capacity) * 100;
  });
  return { fills, end };
}
