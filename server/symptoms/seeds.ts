import { type SeedContext, type SeedName, seedDates } from '../accounts/seeds';
import { insertAll } from '../db/queries';
import { BREAK_BLEEDS, PERIODS, PILL_USERS } from '../tracking/seeds';
import { activityLogs } from '../tracking/tables';
import { medicationLog } from './medicationRoutes';
import { benefitLogs, symptomLogs } from './tables';

type Entry = { daysAgo: number; symptoms?: number[]; benefits?: number[]; medicines?: string[] };

const ON_THE_PILL: Entry[] = [
  { daysAgo: 2, benefits: [201, 101] },
  { daysAgo: 8, symptoms: [2] },
  { daysAgo: 15, symptoms: [1, 3], benefits: [4] },
  { daysAgo: 44, symptoms: [2, 8], medicines: ['Paracetamol'] },
];

const crampsOnFirstDay = ([daysAgo]: [number, number]): Entry => ({ daysAgo, symptoms: [1, 6] });

const HISTORIES: [SeedName, Entry[]][] = [
  ...PILL_USERS.map((name): [SeedName, Entry[]] => [name, ON_THE_PILL]),
  ['both', [...BREAK_BLEEDS.map(crampsOnFirstDay), ...ON_THE_PILL]],
  [
    'period',
    [
      ...PERIODS.map(crampsOnFirstDay),
      { daysAgo: 10, symptoms: [3, 202] },
      { daysAgo: 2, symptoms: [101], benefits: [201] },
    ],
  ],
];

export async function seedSymptoms({ db, accounts, now }: SeedContext) {
  const entries = HISTORIES.flatMap(([name, history]) => {
    const account = accounts[name];
    const { instant, zone } = seedDates(account, now);
    return history.map(({ daysAgo, ...entry }) => ({
      ...entry,
      log: { accountId: account.id, activityAt: instant(daysAgo, 19), zone },
    }));
  });
  await insertAll(
    db,
    symptomLogs,
    entries.flatMap(({ log, symptoms = [] }) =>
      symptoms.map((symptomId) => ({ ...log, symptomId })),
    ),
  );
  await insertAll(
    db,
    benefitLogs,
    entries.flatMap(({ log, benefits = [] }) =>
      benefits.map((benefitId) => ({ ...log, benefitId })),
    ),
  );
  await insertAll(
    db,
    activityLogs,
    entries.flatMap(({ log, medicines }) => (medicines ? [medicationLog(log, medicines)] : [])),
  );
}
