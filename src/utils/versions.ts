function partsOf(version: string | undefined) {
  const [numbers = ''] = (version || '0').split('-');
  return numbers.split('.');
}

/** 1 if `a` is the higher version, -1 if lower; ignores anything after a "-". */
export function versionCompare(a: string | undefined, b: string | undefined) {
  const others = partsOf(b);
  const parts = partsOf(a);
  for (const [index, other] of others.entries()) {
    const difference = Number.parseInt(parts[index] ?? other, 10) - Number.parseInt(other, 10);
    if (difference) return Math.sign(difference);
  }
  return Math.sign(parts.length - others.length);
}
