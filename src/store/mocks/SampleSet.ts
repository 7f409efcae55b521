/** Response data by request URL (without its query) and method. */
export type SampleSet = Record<string, Partial<Record<string, unknown>>>;

/** `count` consecutive ids. */
export const idsFrom = (first: number, count: number) =>
  Array.from({ length: count }, (_, index) => first + index);

/** Takes the values in turn, starting over at the end. */
export const cycle = <Values extends readonly [unknown, ...unknown[]]>(
  values: Values,
  index: number,
): Values[number] => values[index % values.length];
