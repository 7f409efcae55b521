import { storage } from './storage';

/** Browsers have no secure storage, so this is plain localStorage. */
export const protectedStorage = storage;
