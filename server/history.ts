type Asked = { q?: string; from?: string; to?: string };

/** What a search of her history finds: by words and by a span of time, the newest first. */
export function searchHistory<T>(
  records: T[],
  { q = '', from = '', to = '' }: Asked,
  describe: (record: T) => { at: string; words: (string | number)[] },
) {
  const text = q.trim().toLowerCase();
  const [first, end] = [Date.parse(from), Date.parse(to)];
  return records
    .map((record) => ({ record, ...describe(record) }))
    .filter(({ at, words }) => {
      const moment = Date.parse(at);
      // A bound that is not given is no number, and nothing lies beyond it.
      const isInSpan = !(moment < first) && !(moment >= end);
      return isInSpan && words.join(' ').toLowerCase().includes(text);
    })
    .reverse()
    .sort((one, two) => two.at.localeCompare(one.at))
    .map(({ record }) => record);
}
