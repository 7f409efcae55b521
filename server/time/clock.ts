let offsetMs = 0;
let last = 0;

/**
 * The server's clock. The dev desk can set it; it then keeps running from that time. Each reading is later than the one
 * before, so that what happens later is also saved as later.
 */
export const clock = {
  now() {
    const time = Date.now() + offsetMs;
    // When the machine's own clock is set back, this one follows.
    last = last - time > 1000 ? time : Math.max(last + 1, time);
    return new Date(last);
  },
  /** How far this clock is ahead of the real one. */
  offsetMs: () => offsetMs,
  set(now: string | null) {
    offsetMs = now === null ? 0 : new Date(now).getTime() - Date.now();
    last = 0;
  },
};
