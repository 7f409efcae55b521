// Nothing calls these yet.
import { range } from './lists';

/** Splits a list into rows of equal length; the last is padded with `undefined`. */
export const mapToRowsOfColumns = <Item>(items: readonly Item[] | undefined, columns: number) =>
  range(0, Math.ceil((items?.length ?? 0) / columns)).map((row) =>
    range(0, columns).map((column) => items?.[row * columns + column]),
  );

type Tree = Record<string, unknown>;

const isTree = (value: unknown): value is Tree => typeof value === 'object' && value !== null;

/** The keys that lead to a value, innermost first; several matches follow each other. */
export function findValuePath(tree: Tree, sought: unknown = 'default'): string[] {
  const entries = Object.entries(tree);
  const holder = entries.find(([, value]) => value === sought);
  if (holder) return [holder[0]];
  return entries.flatMap(([key, value]) => {
    const path = isTree(value) ? findValuePath(value, sought) : [];
    return path.length > 0 ? [...path, key] : [];
  });
}

/** Creates a path in a record and gives its end a default; what is already there stays. */
export function ensureSafeChaining(target: Tree, path: readonly string[], fallback?: unknown) {
  const [key, ...rest] = path;
  if (key === undefined || key === '__proto__') return;
  const own = Object.hasOwn(target, key) ? target[key] : undefined;
  const value = own ?? (rest.length > 0 ? {} : fallback);
  target[key] = value;
  if (isTree(value)) ensureSafeChaining(value, rest, fallback);
}

/** A record's n-th value, counted from 1. In an entity table the first has the smallest id. */
export const getObjNthItem = <Value>(record: Record<string, Value> | undefined, position: number) =>
  Object.values(record ?? {})[position - 1];
