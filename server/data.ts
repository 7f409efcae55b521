import { mkdir, readFile, rename, writeFile } from 'node:fs/promises';
import { dirname } from 'node:path';
import type { TrackingAnswers } from '#/store/entities/users/types';
import { firstData } from './seeds';

/** Everything the server knows: typed records in plain lists, so that the whole can be saved as it is. */
export type Data = {
  /** The lowest app version that may still be used. */
  minVersion: { ios: string; android: string };
  accounts: Account[];
  /** Live sign-ins: which token is whose. */
  sessions: { token: string; accountId: number; expiresAt: string }[];
};

/** A user, with what only the server may know of her. */
export type Account = {
  id: number;
  email: string;
  /** Salt and hash. */
  password: string;
  isVerified: boolean;
  country: string;
  roles: string[];
  /** Her tracking answers; none until the set-up is done. */
  answers?: TrackingAnswers;
};

const SAVE_AFTER = 200;

/**
 * Keeps the data in memory and saves it to one file a moment after a change.
 * The file is written beside the old one and then takes its place, so that it is always whole.
 */
export async function openData(file: string | undefined, fresh = false) {
  const saved = file && !fresh ? await readSaved(file) : undefined;
  let timer: NodeJS.Timeout | undefined;
  let writing = Promise.resolve();

  async function write() {
    if (!file) return;
    await mkdir(dirname(file), { recursive: true });
    await writeFile(`${file}.new`, JSON.stringify(store.data));
    await rename(`${file}.new`, file);
  }

  function saveNow() {
    clearTimeout(timer);
    timer = undefined;
    writing = writing.then(write);
    return writing;
  }

  const store = {
    data: saved ?? firstData(),
    /** Call after a change. */
    changed() {
      timer ??= setTimeout(saveNow, SAVE_AFTER);
    },
    reset() {
      store.data = firstData();
      return saveNow();
    },
    close: () => (timer ? saveNow() : writing),
  };
  return store;
}

export type Store = Awaited<ReturnType<typeof openData>>;

async function readSaved(file: string) {
  try {
    return JSON.parse(await readFile(file, 'utf8')) as Data;
  } catch (error) {
    if ((error as NodeJS.ErrnoException).code === 'ENOENT') return undefined;
    throw new Error(
      `The saved data in ${file} can't be read. Start anew with: npm start -- --fresh`,
      {
        cause: error,
      },
    );
  }
}
