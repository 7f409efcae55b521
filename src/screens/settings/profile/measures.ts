export const UNITS = { height: 'cm', weight: 'kgs' } as const;
export type Measure = keyof typeof UNITS;

export const formatMeasure = (measure: Measure, value?: number | null) =>
  value ? `${value} ${UNITS[measure]}` : '';

/** Reads a number with or without its unit: null for an empty field or zero, NaN for other text. */
export function parseMeasure(measure: Measure, text: string) {
  const [, digits, unit] = text.trim().match(/^(\d*(?:[.,]\d*)?)\s*([a-z]*)$/i) ?? [];
  // A unit that is partly deleted still counts.
  if (digits === undefined || !UNITS[measure].startsWith(unit?.toLowerCase() ?? '')) return NaN;
  const value = Number(digits.replace(',', '.'));
  return value === 0 ? null : value;
}
