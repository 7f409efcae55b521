import { createAccount, hashPassword } from '../accounts';
import type { Account, Profile } from '../data';

/** All accounts that are always there have the same password. */
export const SEED_PASSWORD = process.env.ACCOUNT_PASSWORD ?? 'Nolu123!';

type Seed = { email: string; who: string; profile: Partial<Profile>; isVerified?: boolean };

const settled = { isConsentAccepted: true };
const employee = { roles: ['employee'], isConsentAccepted: true };

/** Who can sign in after a reset. */
export const ACCOUNTS: readonly Seed[] = [
  {
    email: 'new@nolu.test',
    who: 'has an account, and nothing set up yet',
    profile: { firstName: 'Nadia' },
  },
  {
    email: 'pill@nolu.test',
    who: 'takes the pill, three months of logs',
    profile: { firstName: 'Mei', ...settled },
  },
  {
    email: 'both@nolu.test',
    who: 'tracks pill and periods, four months of both',
    profile: { firstName: 'Priya', ...settled },
  },
  {
    email: 'period@nolu.test',
    who: 'tracks her periods only',
    profile: { firstName: 'Aisha', ...settled },
  },
  {
    email: 'ph@nolu.test',
    who: 'as pill@, in the Philippines',
    profile: { firstName: 'Maria', country: 'PH', ...settled },
  },
  {
    email: 'us@nolu.test',
    who: 'as pill@, in the United States',
    profile: { firstName: 'Emma', country: 'US', ...settled },
  },
  {
    email: 'employee@nolu.test',
    who: 'works for a member company',
    profile: { firstName: 'Grace', ...employee },
  },
  {
    email: 'newhire@nolu.test',
    who: 'the same, with her onboarding still to do',
    profile: { firstName: 'Hana', ...employee, showOnboarding: true },
  },
  {
    email: 'temp@nolu.test',
    who: 'the same, with a temporary password',
    profile: { firstName: 'Joy', ...employee, needChangeNewPassword: true },
  },
  {
    email: 'unverified@nolu.test',
    who: 'has not confirmed her address yet',
    profile: { firstName: 'Lina' },
    isVerified: false,
  },
  {
    email: 'invited@nolu.test',
    who: 'as pill@, and hears that she can track her periods too',
    profile: { firstName: 'Siti', showPeriodOnboarding: true, ...settled },
  },
];

let hashing: Promise<string> | undefined;

export async function seedAccounts(): Promise<Account[]> {
  hashing ??= hashPassword(SEED_PASSWORD);
  const password = await hashing;
  return ACCOUNTS.map(({ email, profile, isVerified = true }, index) =>
    createAccount({
      id: index + 1,
      email,
      password,
      isVerified,
      profile: { lastName: 'Tan', birthDate: '1994-05-17', country: 'SG', ...profile },
    }),
  );
}
