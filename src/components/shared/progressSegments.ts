const CAPACITIES = [33, 33, 34];

/** How full each third of a progress bar is, in percent, and on which of them the progress ends. */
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
