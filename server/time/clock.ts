let offsetMs = 0;

/** The server's clock. The dev desk can set it; it then keeps running from that time. */
export const clock = {
  now: () => new Date(Date.now() + offsetMs),
  /** How far this clock is ahead of the real one. */
  offsetMs: () => offsetMs,
  set(now: string | null) {
    offsetMs = now === null ? 0 : new Date(now).getTime() - Date.now();
  },
};
