import { matches } from '#/utils/text';

type Filter = { q?: string; from?: string; to?: string };

/** Filters history records by search text and by time range (`to` is exclusive), newest first. */
export function searchHistory<T>(
  records: T[],
  { q, from, to }: Filter,
  describe: (record: T) => { at: string; words: (string | number)[] },
) {
  return records
    .map((record) => ({ record, ...describe(record) }))
    .filter(({ at }) => (!from || at >= from) && (!to || at < to))
    .filter(({ words }) => matches(q, words))
    .reverse()
    .sort((a, b) => b.at.localeCompare(a.at))
    .map(({ record }) => record);
}
