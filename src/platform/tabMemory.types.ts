/** What a reload of the browser's tab must not lose. It never leaves the tab, and ends with the sign-in. */
export type TabMemory = {
  /** A value from before the reload. */
  get(name: string): unknown;
  /** Saves the value of `read` before the next reload, until the returned function is called. */
  keep(name: string, read: () => unknown): () => void;
  forget(): void;
};
