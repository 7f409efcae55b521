import {
  ACCESS_TOKEN_KEY,
  DAILY_REMINDER_TIME,
  USER_KEY,
  WP_TOKEN_KEY,
} from '#/constants/storageKeys';
import { protectedStorage } from '#/platform/protectedStorage';
import { savedValues } from '#/platform/savedValues';
import { storage } from '#/platform/storage';
import { report } from '#/store/report';
import type { User } from './types';

/** A sign-in as the device keeps it; without a token nobody is signed in. */
type SavedCredential = { user?: User; token: string; wpToken: string };

/** One change after the other, so that a sign-out in the middle of a sign-in leaves nothing behind. */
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

/** Reads the sign-in that an earlier run has saved; what can't be read counts as not there. */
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
    return undefined; // The server tells anew who she is.
  }
}

export function saveSignIn({ user, token, wpToken }: SavedCredential & { user: User }) {
  const { token: _, wpToken: __, refreshToken: ___, ...record } = user;
  const dailyAt = user.userAnswer?.data?.dailyAt;
  return change([
    () => protectedStorage.set(USER_KEY, JSON.stringify(record)),
    () => protectedStorage.set(ACCESS_TOKEN_KEY, token),
    () => protectedStorage.set(WP_TOKEN_KEY, wpToken),
    () =>
      dailyAt
        ? savedValues.set(DAILY_REMINDER_TIME, dailyAt)
        : savedValues.remove(DAILY_REMINDER_TIME),
  ]);
}

/** Forgets the sign-in, and with it what the device keeps for this user alone. */
export const forgetSignIn = (ownKeys: readonly string[] = []) =>
  change([
    ...[USER_KEY, ACCESS_TOKEN_KEY, WP_TOKEN_KEY].map((key) => () => protectedStorage.remove(key)),
    ...ownKeys.map((key) => () => storage.remove(key)),
  ]);
