import type { TabMemory } from './tabMemory.types';

/** Only a browser reloads. */
export const tabMemory: TabMemory = {
  get: () => undefined,
  keep: () => () => undefined,
  forget: () => undefined,
};
