/**
 * Which question each list, and each field that is kept whole, waits for. The latest wins: an answer to an older one
 * comes too late, and the next page of a list belongs only to the list it was asked for.
 */
const asked = new Map<string, string>();
const shown = new Map<string, string>();

type Question = {
  /** True when the answer still belongs to the list; an answer that does is then the list shown. */
  claim(): boolean;
};

export function askFor(list: string, requestId: string, isLoadMore: boolean): Question {
  if (isLoadMore) {
    // While the latest question has no answer, the list shown is that of an older one.
    const continued = asked.get(list);
    const isShown = shown.get(list) === continued;
    return { claim: () => isShown && shown.get(list) === continued };
  }
  asked.set(list, requestId);
  return {
    claim() {
      if (asked.get(list) !== requestId) return false;
      shown.set(list, requestId);
      return true;
    },
  };
}
