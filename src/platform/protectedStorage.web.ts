import { storage } from './storage';

/** A browser has no protected store: what is kept here is as open as the rest of the page's storage. */
export const protectedStorage = storage;
