/**
 * Medicines that make the body break hormones down faster, so that these protect less.
 *
 * Sources: US Selected Practice Recommendations 2024 and, for the time after, FSRH "Drug interactions with
 * hormonal contraception" 2022. Antibiotics other than rifampicin and rifabutin do no harm.
 */

import type { Medication } from '#/store/entities/medications/types';
import { type Day, dayOf, type Hours, inWords } from '../../time/days';
import type { MethodKey } from './methods';
import { steps, type Weakening } from './usage';

/** FSRH: the effect lasts for 28 days after the last dose. */
const EFFECT_DAYS: Day = 28;

/** Injection and IUDs keep protecting. */
const WEAKENED: readonly MethodKey[] = [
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
  ]),
];

export type TakenMedicine = { at: Hours; name: string };

const lettersOf = (name: string) => name.toLowerCase().replace(/[^a-z]/g, '');

/** Also matches a typed name with a dose after it. */
const weakens = ({ name }: TakenMedicine) =>
  MEDICINES.some(
    (medicine) =>
      medicine.isAffectBirthControlHormonal && lettersOf(name).includes(lettersOf(medicine.name)),
  );

/** Whether an interfering medicine still has its effect on that day, whatever the method. */
export const isInterferingOn = (day: Day, taken: TakenMedicine[]) =>
  taken.some((medicine) => weakens(medicine) && day <= dayOf(medicine.at) + EFFECT_DAYS);

export function weakenedByMedicines(method: MethodKey, taken: TakenMedicine[]): Weakening[] {
  const harmful = WEAKENED.includes(method) ? taken.filter(weakens) : [];
  return harmful.map(({ at, name }) => {
    const until = dayOf(at) + EFFECT_DAYS;
    return {
      from: dayOf(at),
      until,
      advice: steps(
        `Use condoms: ${name} makes your contraception weaker.`,
        `That lasts for ${EFFECT_DAYS} days after the last dose, so at least until ${inWords(until)}.`,
        "Don't stop the medicine by yourself. Ask your doctor which contraception goes with it.",
      ),
    };
  });
}
