import {
  ACCESS_TOKEN_KEY,
  DAILY_REMINDER_TIME,
  USER_KEY,
  WP_TOKEN_KEY,
} from '#/constants/storageKeys';
import { isBrowser } from '#/platform/device';
import { protectedStorage } from '#/platform/protectedStorage';
import { savedValues } from '#/platform/savedValues';
import { storage } from '#/platform/storage';
import type { User } from '#/records/users';
import { report } from '#/store/report';

/** The stored sign-in; an empty token means signed out. */
type SavedCredential = { user?: User; token: string; wpToken: string };

/** Writes are queued, so that a sign-out during a sign-in leaves nothing stored. */
let lastChange: Promise<unknown> = Promise.resolve();

function change(steps: readonly (() => Promise<void>)[]) {
  const run = async () => {
    for (const step of steps) {
      await step().catch(report);
    }
  };
  lastChange = lastChange.then(run);
  return lastChange;
}

async function read(key: string) {
  try {
    return await protectedStorage.get(key);
  } catch (error) {
    report(error);
    return null;
  }
}

/** Reads the stored sign-in; unreadable values count as missing. */
export async function lookupSavedCredential(): Promise<SavedCredential> {
  const user = await read(USER_KEY);
  const token = await read(ACCESS_TOKEN_KEY);
  const wpToken = await read(WP_TOKEN_KEY);
  return { user: parseUser(user), token: token ?? '', wpToken: wpToken ?? '' };
}

function parseUser(text: string | null): User | undefined {
  try {
    return text ? JSON.parse(text) : undefined;
  } catch {
    return undefined; // The record is fetched again anyway.
  }
}

export function saveSignIn({ user, token, wpToken }: SavedCredential & { user: User }) {
  const { token: _, wpToken: __, refreshToken: ___, ...record } = user;
  const { id, roles, userAnswer } = record;
  const { dailyAt, hasPeriodTracker } = userAnswer?.data ?? {};
  // A browser's files keep for a while what is removed, so they get only what start-up reads.
  const stored = isBrowser ? { id, roles, userAnswer: { data: { hasPeriodTracker } } } : record;
  return change([
    () => protectedStorage.set(USER_KEY, JSON.stringify(stored)),
    () => protectedStorage.set(ACCESS_TOKEN_KEY, token),
    () => protectedStorage.set(WP_TOKEN_KEY, wpToken),
    () =>
      dailyAt
        ? savedValues.set(DAILY_REMINDER_TIME, dailyAt)
        : savedValues.remove(DAILY_REMINDER_TIME),
  ]);
}

/** Removes the stored sign-in and the given per-user keys. */
export const forgetSignIn = (userKeys: readonly string[] = []) =>
  change([
    ...[USER_KEY, ACCESS_TOKEN_KEY, WP_TOKEN_KEY].map((key) => () => protectedStorage.remove(key)),
    ...userKeys.map((key) => () => storage.remove(key)),
  ]);
