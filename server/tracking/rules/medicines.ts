/**
 * Medicines that make the body break hormones down faster, so that these protect less.
 *
 * Sources: US Selected Practice Recommendations 2024 and, for the time after, FSRH "Drug interactions with
 * hormonal contraception" 2022. Antibiotics other than rifampicin and rifabutin do no harm.
 */

import { isPill } from '#/constants/methods';
import type { Medication } from '#/store/entities/medications/types';
import { isInString } from '#/utils/text';
import { type Day, dayOf, type Hours, inWords } from '../../time/days';
import type { MethodKey } from './methods';
import { steps, type Weakening } from './usage';

/** FSRH: the effect lasts for 28 days after the last dose. */
const EFFECT_DAYS: Day = 28;

/** Injection and IUDs keep protecting. */
export const WEAKENED: readonly MethodKey[] = [
  'THE_PILL',
  'MINI_PILL',
  'THE_PATCH',
  'THE_RING',
  'IMPLANT',
];

/** The app sends these ids, so add new medicines at the end of their list. */
const medicines = (firstId: number, isAffectBirthControlHormonal: boolean, names: string[]) =>
  names.map(
    (name, index): Medication => ({
      id: firstId + index,
      name,
      isAffectBirthControlHormonal,
    }),
  );

export const MEDICINES: readonly Medication[] = [
  ...medicines(1, true, [
    'Carbamazepine',
    'Efavirenz',
    'Eslicarbazepine',
    'Oxcarbazepine',
    'Phenobarbital',
    'Phenytoin',
    'Primidone',
    'Rifabutin',
    'Rifampicin',
    "St John's wort",
    'Topiramate',
    'Aprepitant',
    'Bosentan',
    'Cenobamate',
    'Felbamate',
    'Lumacaftor',
    'Modafinil',
    'Nevirapine',
    'Perampanel',
    'Phenobarbitone',
    'Rifampin',
    'Rifapentine',
    'Ritonavir',
    'Rufinamide',
    'Tirzepatide',
  ]),
  ...medicines(101, false, [
    'Amoxicillin',
    'Cetirizine',
    'Doxycycline',
    'Ibuprofen',
    'Mefenamic acid',
    'Metformin',
    'Omeprazole',
    'Paracetamol',
    'Aspirin',
    'Azithromycin',
    'Calcium',
    'Cefalexin',
    'Ciprofloxacin',
    'Citalopram',
    'Clarithromycin',
    'Clotrimazole',
    'Diclofenac',
    'Escitalopram',
    'Fexofenadine',
    'Fish oil',
    'Fluconazole',
    'Fluoxetine',
    'Folic acid',
    'Iron',
    'Levothyroxine',
    'Loratadine',
    'Magnesium',
    'Metronidazole',
    'Naproxen',
    'Nitrofurantoin',
    'Penicillin',
    'Probiotics',
    'Salbutamol',
    'Sertraline',
    'Tranexamic acid',
    'Trimethoprim',
    'Vitamin',
    'Zinc',
  ]),
];

/** The names on the box, by the medicine in it. */
const BRANDS: Partial<Record<string, string[]>> = {
  Carbamazepine: ['Tegretol', 'Carbatrol', 'Epitol', 'Equetro', 'Carbagen'],
  Efavirenz: ['Sustiva', 'Stocrin', 'Atripla'],
  Eslicarbazepine: ['Aptiom', 'Zebinix'],
  Oxcarbazepine: ['Trileptal', 'Oxtellar'],
  Phenobarbital: ['Luminal', 'Sezaby'],
  Phenytoin: ['Dilantin', 'Epanutin', 'Phenytek'],
  Primidone: ['Mysoline'],
  Rifabutin: ['Mycobutin'],
  Rifampicin: ['Rifadin', 'Rimactane', 'Rifinah', 'Rifater'],
  "St John's wort": ['Hypericum', "Saint John's wort", 'Jarsin'],
  Topiramate: ['Topamax', 'Trokendi', 'Qudexy', 'Qsymia'],
  Aprepitant: ['Emend'],
  Bosentan: ['Tracleer'],
  Cenobamate: ['Xcopri', 'Ontozry'],
  Felbamate: ['Felbatol'],
  Lumacaftor: ['Orkambi'],
  Modafinil: ['Provigil', 'Nuvigil', 'Modavigil', 'Alertec'],
  Nevirapine: ['Viramune'],
  Perampanel: ['Fycompa'],
  Rifapentine: ['Priftin'],
  Ritonavir: ['Norvir', 'Kaletra', 'Paxlovid'],
  Rufinamide: ['Banzel', 'Inovelon'],
  Tirzepatide: ['Mounjaro', 'Zepbound'],
  Amoxicillin: ['Amoxil', 'Augmentin'],
  Cetirizine: ['Zyrtec'],
  Doxycycline: ['Vibramycin', 'Doryx'],
  Ibuprofen: ['Nurofen', 'Advil', 'Motrin', 'Brufen'],
  Loratadine: ['Claritin', 'Clarityn', 'Clarityne'],
  'Mefenamic acid': ['Ponstan', 'Ponstel'],
  Metformin: ['Glucophage'],
  Naproxen: ['Naprosyn', 'Aleve'],
  Omeprazole: ['Losec', 'Prilosec'],
  Paracetamol: ['Panadol', 'Tylenol', 'Calpol', 'Biogesic', 'Acetaminophen'],
  Salbutamol: ['Ventolin', 'Albuterol'],
  Sertraline: ['Zoloft', 'Lustral'],
};

const brandsOf = ({ name }: Medication) => BRANDS[name] ?? [];

/** The listed medicines that match a search. One found by its brand shows it. */
export const searchMedicines = (query: string): Medication[] =>
  MEDICINES.flatMap((medicine) => {
    if (isInString(medicine.name, query)) return medicine;
    const brand = brandsOf(medicine).find((name) => isInString(name, query));
    return brand ? { ...medicine, name: `${brand} (${medicine.name})` } : [];
  });

export type TakenMedicine = { at: Hours; name: string };

/** Divides what she typed in one line. */
export const medicineNamesIn = (line: string) =>
  line
    .split(/[,;/+&\n]|\s(?:and|plus|with)\s/i)
    .map((name) => name.trim())
    .filter(Boolean);

const lettersOf = (name: string) => name.toLowerCase().replace(/[^a-z]/g, '');

/** The listed medicine. Also matches a typed name with a dose after it. */
const listed = ({ name }: TakenMedicine) =>
  MEDICINES.find((medicine) =>
    [medicine.name, ...brandsOf(medicine)].some((one) => lettersOf(name).includes(lettersOf(one))),
  );

/** Taken for days or months. The others are usually taken for good, so one log says nothing about their end. */
const SHORT_COURSES = [
  'Aprepitant',
  'Rifabutin',
  'Rifampicin',
  'Rifampin',
  'Rifapentine',
  "St John's wort",
];

/** FSRH: it delays the stomach, so only pills are affected: four weeks after the first and each higher dose. */
const TIRZEPATIDE = 'Tirzepatide';

const isLongTerm = (medicine: Medication) =>
  medicine.name !== TIRZEPATIDE && !SHORT_COURSES.includes(medicine.name);

function weakenedBy(method: MethodKey, entry: TakenMedicine): Weakening[] {
  const medicine = listed(entry);
  if (!medicine?.isAffectBirthControlHormonal) return [];
  const from = dayOf(entry.at);
  const until = from + EFFECT_DAYS;
  if (medicine.name === TIRZEPATIDE) {
    const advice = steps(
      `Use condoms until ${inWords(until)}: tirzepatide can weaken your pill for 4 weeks after the first dose and after each higher one.`,
      'Log it again when your dose goes up, not each week.',
      'Ask your doctor about a method that it does not affect, such as a patch, ring, implant or IUD.',
    );
    return isPill(method) ? [{ from, until, advice }] : [];
  }
  const now: Weakening = {
    from,
    until,
    advice: steps(
      `Use condoms: ${entry.name} makes your contraception weaker.`,
      `The effect of ${entry.name} lasts for ${EFFECT_DAYS} days after the last dose, so at least until ${inWords(until)}. Still taking it? Log it.`,
      "Don't stop the medicine by yourself. Ask your doctor which contraception goes with it.",
    ),
  };
  if (!isLongTerm(medicine)) return [now];
  const later: Weakening = {
    from: until + 1,
    until: Number.POSITIVE_INFINITY,
    advice: steps(
      `Still taking ${entry.name}? Log it, and use condoms: it makes your contraception weaker.`,
      `Stopped it over ${EFFECT_DAYS} days ago? Delete it in your log history, and you are up to date again.`,
      `Ask your doctor which contraception goes with ${entry.name}.`,
    ),
  };
  return [now, later];
}

/** Whether one of the medicines weakens her method on that day. They all weaken the pill. */
export const isWeakenedOn = (day: Day, taken: TakenMedicine[], method: MethodKey = 'THE_PILL') =>
  WEAKENED.includes(method) &&
  taken.some((entry) => weakenedBy(method, entry).some(({ until }) => day <= until));

/** What she typed herself may be the name of anything. */
function notJudged(taken: TakenMedicine[], today: Day): Weakening[] {
  const unknown = taken.filter((entry) => !listed(entry));
  const recent = unknown.filter(({ at }) => dayOf(at) <= today && dayOf(at) + EFFECT_DAYS >= today);
  const names = [...new Set(recent.map(({ name }) => `"${name}"`))].join(', ');
  const advice = steps(
    `We can't judge whether ${names} makes your contraception weaker. Ask a pharmacist or doctor, and use condoms until you know.`,
    'The medicine is harmless? Delete it in your log history, and you are up to date again.',
  );
  return unknown.map(({ at }) => ({
    from: dayOf(at),
    until: dayOf(at) + EFFECT_DAYS,
    isPossible: true,
    note: 'Unknown medicine: use condoms',
    advice,
  }));
}

export function weakenedByMedicines(
  method: MethodKey,
  taken: TakenMedicine[],
  today: Day,
): Weakening[] {
  if (!WEAKENED.includes(method)) return [];
  return [...taken.flatMap((entry) => weakenedBy(method, entry)), ...notJudged(taken, today)];
}
