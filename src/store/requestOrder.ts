/** Per list or field: the id of the latest request, and of the request whose response is shown. */
const latest = new Map<string, string>();
const shown = new Map<string, string>();

type TrackedRequest = {
  /** Call when the response arrives: true if it may be stored, and from then on it counts as shown. */
  isLatest(): boolean;
};

/** The latest request for a list wins, and a next page only continues the list that it was requested for. */
export function trackRequest(list: string, requestId: string, isLoadMore: boolean): TrackedRequest {
  if (isLoadMore) {
    // While the latest request is pending, the list on screen belongs to an older one.
    const continued = latest.get(list);
    const isShown = shown.get(list) === continued;
    return { isLatest: () => isShown && shown.get(list) === continued };
  }
  latest.set(list, requestId);
  return {
    isLatest() {
      if (latest.get(list) !== requestId) return false;
      shown.set(list, requestId);
      return true;
    },
  };
}
