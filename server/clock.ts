/** The server's clock: the real one, unless the dev desk has set it; it runs on from where it was set. */
let ahead = 0;

export const clock = {
  now: () => new Date(Date.now() + ahead),
  /** Milliseconds between this clock and the real one. */
  ahead: () => ahead,
  set(now: string | null) {
    ahead = now === null ? 0 : new Date(now).getTime() - Date.now();
  },
};
