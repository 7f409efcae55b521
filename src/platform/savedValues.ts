import type {
  BADGE_NUMBER,
  DAILY_REMINDER_TIME,
  DID_AWARE_COMMUNITY_NOTIFICATION,
  DID_AWARE_NOTIFICATION,
  FINISH_TUTORIAL,
  FORCE_INTERACTION_SCREEN,
  LATEST_INSTALLED_VERSION,
  SHOW_NOTIFICATION_NO_METHOD_NFW,
  SHOW_PERIOD_KEY,
} from '#/constants/storageKeys';
import { storage } from './storage';

/** What the device keeps in the open, by key. */
type SavedValues = {
  [SHOW_PERIOD_KEY]: boolean;
  [FINISH_TUTORIAL]: boolean;
  [DAILY_REMINDER_TIME]: string;
  [LATEST_INSTALLED_VERSION]: string;
  [SHOW_NOTIFICATION_NO_METHOD_NFW]: boolean;
  [DID_AWARE_NOTIFICATION]: boolean;
  [DID_AWARE_COMMUNITY_NOTIFICATION]: boolean;
  [FORCE_INTERACTION_SCREEN]: string;
  [BADGE_NUMBER]: number;
};

/** A text that an earlier version wrote as it was is no JSON: it stands for itself. */
function read(text: string) {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}

/** Values that outlive the app's run; one that was never saved is absent. */
export const savedValues = {
  async get<Key extends keyof SavedValues>(key: Key): Promise<SavedValues[Key] | undefined> {
    const text = await storage.get(key);
    return text === null ? undefined : read(text);
  },
  set: <Key extends keyof SavedValues>(key: Key, value: SavedValues[Key]) =>
    storage.set(key, JSON.stringify(value)),
  remove: (key: keyof SavedValues) => storage.remove(key),
};
