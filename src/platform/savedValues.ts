import type {
  BADGE_NUMBER,
  CHECK_IN_PUT_OFF,
  COMMENT_SORT_BY,
  DAILY_REMINDER_TIME,
  DID_AWARE_COMMUNITY_NOTIFICATION,
  DID_AWARE_NOTIFICATION,
  FINISH_TUTORIAL,
  FORCE_INTERACTION_BATCH,
  FORCE_INTERACTION_SCREEN,
  GROUP_SORT_BY,
  LAST_USER_ID,
  LATEST_INSTALLED_VERSION,
  SHOW_NOTIFICATION_NO_METHOD_NFW,
  SHOW_PERIOD_KEY,
  TOPIC_SORT_BY,
} from '#/constants/storageKeys';
import { storage } from './storage';

/** Unencrypted values in device storage, by key. */
type SavedValues = {
  [SHOW_PERIOD_KEY]: boolean;
  [FINISH_TUTORIAL]: boolean;
  [LAST_USER_ID]: number | string;
  [DAILY_REMINDER_TIME]: string;
  [LATEST_INSTALLED_VERSION]: string;
  [CHECK_IN_PUT_OFF]: string;
  [SHOW_NOTIFICATION_NO_METHOD_NFW]: boolean;
  [DID_AWARE_NOTIFICATION]: boolean;
  [DID_AWARE_COMMUNITY_NOTIFICATION]: boolean;
  [TOPIC_SORT_BY]: string;
  [COMMENT_SORT_BY]: string;
  [GROUP_SORT_BY]: string;
  [FORCE_INTERACTION_SCREEN]: string;
  [FORCE_INTERACTION_BATCH]: string;
  [BADGE_NUMBER]: number;
};

/** Earlier versions stored plain strings, which are not valid JSON. */
function read(text: string) {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}

/** Typed values that persist across launches; undefined if never saved. */
export const savedValues = {
  async get<Key extends keyof SavedValues>(key: Key): Promise<SavedValues[Key] | undefined> {
    const text = await storage.get(key);
    return text === null ? undefined : read(text);
  },
  set: <Key extends keyof SavedValues>(key: Key, value: SavedValues[Key]) =>
    storage.set(key, JSON.stringify(value)),
  remove: (key: keyof SavedValues) => storage.remove(key),
};
