import { mkdir, readFile, rename, writeFile } from 'node:fs/promises';
import { dirname } from 'node:path';
import type { WcOrder } from '#/store/entities/orders/types';
import type { TrackingAnswers, User } from '#/store/entities/users/types';
import type { ActivityCode, MethodKey } from './rules/methods';
import { firstData } from './seeds';

/** Everything the server knows: typed records in plain lists, so that the whole can be saved as it is. */
export type Data = {
  /** The lowest app version that may still be used. */
  minVersion: { ios: string; android: string };
  accounts: Account[];
  /** Live sign-ins. */
  sessions: Session[];
  /** What the links in mails open. */
  links: {
    key: string;
    accountId: number;
    purpose: 'confirm' | 'new-password';
    expiresAt: string;
  }[];
  /** Where pushes for an account go. */
  devices: { deviceToken: string; deviceType: number; accountId: number }[];
  methodUses: MethodUse[];
  activityLogs: ActivityLog[];
  symptomLogs: SymptomLog[];
  benefitLogs: BenefitLog[];
  medicationLogs: MedicationLog[];
  periods: ToldPeriod[];
  /** What she ordered in the web shop. */
  orders: (WcOrder & { accountId: number; dateModified: string })[];
  /** The last id that was given to a record. */
  lastId: number;
};

export type Session = {
  accountId: number;
  token: string;
  refreshToken: string;
  wpToken: string;
  expiresAt: string;
};

/** Those fields of a user's record that are kept as they are; the others are worked out when the app reads it. */
export type Profile = Omit<
  User,
  | 'id'
  | 'email'
  | 'name'
  | 'fullName'
  | 'userAnswer'
  | 'notifications'
  | 'setting'
  | 'expiredIn'
  | 'token'
  | 'wpToken'
  | 'refreshToken'
  | '$avatarPlaceholder'
  | '$displayName'
>;

/** A user. What the app may read of her as it is stands in her profile, the rest is for the server. */
export type Account = {
  id: number;
  email: string;
  /** Salt and hash. */
  password: string;
  isVerified: boolean;
  profile: Profile;
  /** Her tracking answers; none until the set-up is done. */
  answers?: TrackingAnswers;
  /** Languages whose topics she sees in the community. */
  languagesFilterDefault?: string[];
};

/** What she told of her method at some time; the latest holds, the earlier ones explain older days. */
export type MethodUse = {
  accountId: number;
  toldAt: string;
  method: MethodKey;
  pattern?: string;
  /** The day on which her pack, patch, ring, injection, implant or IUD began, "YYYY-MM-DD". */
  startDate?: string;
  /** An instant at her usual time of day. */
  dailyAt?: string;
  /** In months. */
  duration?: number;
  isHormonal: boolean;
};

type Logged = { id: number; accountId: number; activityAt: string };

/** Something she did or noted: a pill, a new patch, a day of her period, a weight. */
export type ActivityLog = Logged & {
  value: ActivityCode;
  /** The method that she used then. */
  contraceptiveMethodKey: MethodKey;
  updatedAt: string;
  isNewPack: boolean;
  /** Whether a new pack began with her period: 1 yes, 2 no, 3 unsure; null when not asked. */
  isFirstDayPeriod: 1 | 2 | 3 | null;
  /** How long an injection, implant or IUD lasts, in months; 0 when she didn't say. */
  duration: number;
  note: string;
  /** What was measured, in words. */
  measures: string[];
};

export type SymptomLog = Logged & { symptomId: number };
type BenefitLog = Logged & { benefitId: number };
type MedicationLog = Logged & { medicationIds: number[]; customMedications: string[] };

/** A period that she told of as a whole, in the set-up or by correcting a cycle. */
type ToldPeriod = {
  id: number;
  accountId: number;
  /** Its first day. */
  startDate: string;
  /** Its days; null when she wasn't sure. */
  duration: number | null;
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
    // What could not be written now is in the next save: nobody's request fails for it.
    writing = writing.then(write).catch((error) => console.error(`${file} was not saved:`, error));
    return writing;
  }

  const store = {
    data: saved ?? (await firstData()),
    /** Call after a change. */
    changed() {
      timer ??= setTimeout(saveNow, SAVE_AFTER);
    },
    async reset() {
      store.data = await firstData();
      return saveNow();
    },
    close: () => (timer ? saveNow() : writing),
  };
  return store;
}

export type Store = Awaited<ReturnType<typeof openData>>;

async function readSaved(file: string) {
  try {
    const saved: Partial<Data> = JSON.parse(await readFile(file, 'utf8'));
    // Lists that the file does not know yet start as on the first day.
    return { ...(await firstData()), ...saved };
  } catch (error) {
    if ((error as NodeJS.ErrnoException).code === 'ENOENT') return undefined;
    throw new Error(`${file} can't be read. Start anew with: npm start -- --fresh`, {
      cause: error,
    });
  }
}
