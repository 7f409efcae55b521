/** Below this, a difference can come from a slow response. */
const TOLERANCE_MS = 60_000;

let aheadMs = 0;

/** Notes the server's time from a response's `Date` header, which a cached response must not give. */
export function noteServerTime(date: string | null) {
  const difference = Date.now() - Date.parse(date ?? '');
  aheadMs = difference > TOLERANCE_MS ? difference : 0;
}

/** The present time. With a clock that is fast, it is the server's, which refuses logs from the future. */
export const serverNow = () => new Date(Date.now() - aheadMs);
