// Nothing calls these yet.
import { range } from './lists';

/** Splits a list into rows of equal length; the last is padded with `undefined`. */
export const mapToRowsOfColumns = <Item>(items: readonly Item[] | undefined, columns: number) =>
  range(0, Math.ceil((items?.length ?? 0) / columns)).map((row) =>
    range(0, columns).map((column) => items?.[row * columns + column]),
  );
