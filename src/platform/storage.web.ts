import { savedStorage } from './browserStorage';
import type { Storage } from './storage.types';

export const storage: Storage = {
  get: async (key) => savedStorage.getItem(key),
  set: async (key, value) => savedStorage.setItem(key, value),
  remove: async (key) => savedStorage.removeItem(key),
  clear: async () => savedStorage.clear(),
};
