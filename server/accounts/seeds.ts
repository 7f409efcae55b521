import { count, desc, inArray } from 'drizzle-orm';
import { eliminateAllSpaces } from '#/utils/text';
import type { Db, WriteContext } from '../db/store';
import { DEFAULT_ZONE } from '../http/api';
import { dayText, type Hours, midnight } from '../time/days';
import { instantOf, localDayOf } from '../time/zones';
import { DEFAULT_PROFILE } from './accounts';
import { hashPassword, verifyPassword } from './secrets';
import { type Account, accounts, type Profile } from './tables';

const DEFAULT_PASSWORD = 'Nolu123!';

/** Without spaces, which the app drops at the sign-in. */
export const SEED_PASSWORD = eliminateAllSpaces(process.env.ACCOUNT_PASSWORD ?? DEFAULT_PASSWORD);

type Seed = { description: string; profile: Partial<Profile>; isVerified?: boolean };

const consented = { isConsentAccepted: true };
const employee = { roles: ['employee'], isConsentAccepted: true };

/** The accounts after a reset, by the part of their address before "@nolu.test". */
export const SEED_ACCOUNTS = {
  new: { description: 'has an account, and nothing set up yet', profile: { firstName: 'Nadia' } },
  pill: {
    description: 'takes the pill, three months of logs',
    profile: { firstName: 'Mei', ...consented },
  },
  both: {
    description: 'tracks pill and periods, four months of both',
    profile: { firstName: 'Priya', ...consented },
  },
  period: { description: 'tracks her periods only', profile: { firstName: 'Aisha', ...consented } },
  ph: {
    description: 'like pill@, in the Philippines',
    profile: { firstName: 'Maria', country: 'PH', ...consented },
  },
  us: {
    description: 'like pill@, in the United States',
    profile: { firstName: 'Emma', country: 'US', ...consented },
  },
  employee: {
    description: 'works for a member company',
    profile: { firstName: 'Grace', ...employee },
  },
  newhire: {
    description: 'an employee who has not done the onboarding',
    profile: { firstName: 'Hana', ...employee, showOnboarding: true },
  },
  temp: {
    description: 'an employee with a temporary password',
    profile: { firstName: 'Joy', ...employee, needChangeNewPassword: true },
  },
  unverified: {
    description: 'has not confirmed her address yet',
    profile: { firstName: 'Lina' },
    isVerified: false,
  },
  invited: {
    description: 'like pill@, and is invited to track her periods too',
    profile: { firstName: 'Siti', showPeriodOnboarding: true, ...consented },
  },
  patch: {
    description: 'uses the patch; her birth-control check-in is due',
    profile: { firstName: 'Chloe', ...consented },
  },
  demo: {
    description: 'a demo account, for showing the app to others',
    profile: { firstName: 'Dana', ...consented },
  },
} satisfies Record<string, Seed>;

export type SeedName = keyof typeof SEED_ACCOUNTS;

export const seedEmail = (name: string) => `${name}@nolu.test`;

/** An account with the time zone in which she lives. */
export type SeedAccount = Account & { zone: string };

/** What a feature's `seed` receives. */
export type SeedContext = WriteContext & { accounts: Record<SeedName, SeedAccount> };

const ZONES: Record<string, string> = { PH: 'Asia/Manila', US: 'America/New_York' };

let seedPasswordHash: Promise<string> | undefined;

export async function seedAccounts({ db }: WriteContext, sampleZone?: string) {
  seedPasswordHash ??= hashPassword(SEED_PASSWORD);
  const passwordHash = await seedPasswordHash;
  const defaults = { ...DEFAULT_PROFILE, lastName: 'Tan', birthDate: '1994-05-17', country: 'SG' };
  const values = Object.entries<Seed>(SEED_ACCOUNTS).map(([name, seed]) => ({
    email: seedEmail(name),
    passwordHash,
    isVerified: seed.isVerified ?? true,
    profile: { ...defaults, ...seed.profile },
  }));
  const rows = await db.insert(accounts).values(values).returning();
  const byName = Object.fromEntries(
    rows.map((row) => {
      const zone = sampleZone ?? ZONES[row.profile.country ?? ''] ?? DEFAULT_ZONE;
      return [row.email.split('@')[0], { ...row, zone }];
    }),
  );
  return byName as SeedContext['accounts'];
}

/** The password that the accounts were created with, if it is the present or the default one. */
export async function findSeedPassword(db: Db) {
  // They share one hash, except those whose password was changed.
  const shared = await db
    .select({ hash: accounts.passwordHash })
    .from(accounts)
    .where(inArray(accounts.email, Object.keys(SEED_ACCOUNTS).map(seedEmail)))
    .groupBy(accounts.passwordHash)
    .orderBy(desc(count()))
    .get();
  for (const password of [SEED_PASSWORD, DEFAULT_PASSWORD]) {
    if (shared && (await verifyPassword(password, shared.hash))) return password;
  }
}

/** Dates for an account's seeds, counted back from today in her time zone. */
export function seedDates({ zone }: SeedAccount, now: Date) {
  const today = localDayOf(now, zone);
  return {
    zone,
    today,
    day: (daysAgo: number) => dayText(today - daysAgo),
    instant: (daysAgo: number, hour: Hours) =>
      instantOf(midnight(today - daysAgo) + hour, zone).toISOString(),
  };
}
