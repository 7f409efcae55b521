import type { RoleName } from '#/records/community';
import type { SeedName } from '../../accounts/seeds';

type Person = { name: string; role?: RoleName; country?: string };

/** Invented members, whose accounts nobody can sign in to. */
export const INVENTED = {
  drOng: { name: 'Dr Hui Min Ong', role: 'Doctor', country: 'SG' },
  drNair: { name: 'Dr Anjali Nair', role: 'Doctor', country: 'SG' },
  drReyes: { name: 'Dr Liza Reyes', role: 'Doctor', country: 'PH' },
  mod: { name: 'Tess from Nolu', role: 'Moderator' },
  kopi: { name: 'KopiGirl' },
  luna: { name: 'LunaRuns' },
  maya: { name: 'MayaBakes' },
  jas: { name: 'JasmineTea' },
  owl: { name: 'NightOwl88' },
  fern: { name: 'FernAndIvy' },
  sunny: { name: 'SunnySideUp' },
  anon: { name: 'Anonymous' },
  tala: { name: 'TalaNgGabi', country: 'PH' },
  ube: { name: 'UbeHalaya', country: 'PH' },
  deals: { name: 'GlowDeals' },
} satisfies Record<string, Person>;

/** The seeded accounts that have joined the community, with their display names. */
export const JOINED = {
  pill: 'MorningMoon',
  ph: 'Sampaguita',
  us: 'MapleLatte',
  period: 'QuietRiver',
  employee: 'DeskPlant',
  patch: 'PaperCrane',
  invited: 'TehTarik',
  demo: 'WillowTree',
} satisfies Partial<Record<SeedName, string>>;

export type Author = keyof typeof INVENTED | keyof typeof JOINED;
