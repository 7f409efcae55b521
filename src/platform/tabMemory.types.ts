/** Values by name. */
export type TabValues = Partial<Record<string, unknown>>;

/** What a reload of the browser's tab must not lose. It never leaves the tab, and ends with the sign-in. */
export type TabMemory = {
  /** A value from before the reload. */
  get(name: string): unknown;
  /** Has these values read just before the next reload. Returns a function that undoes it. */
  keep(read: () => TabValues): () => void;
  forget(): void;
};
