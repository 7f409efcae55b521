/**
 * Medicines that make the body break hormones down faster, so that these protect less.
 *
 * Sources: US Selected Practice Recommendations 2024 and, for the time after, FSRH "Drug interactions with
 * hormonal contraception" 2022. Antibiotics other than rifampicin and rifabutin do no harm.
 *
 * What may be harmless, or is so in one country alone, is in neither list: the app then says that it can't judge.
 */

import { isPill } from '#/constants/methods';
import type { Medication } from '#/records/medications';
import { isInString } from '#/utils/text';
import { type Day, dayOf, type Hours, inWords } from '../../time/days';
import { PROVIDER } from './emergency';
import type { MethodKey } from './methods';
import { isWithin, steps, type Verdict, type Weakening } from './usage';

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

/**
 * It weakens nothing, but can cause blood clots together with oestrogen. The labels of the US, and of the UK for
 * sale without a prescription, rule it out with combined contraceptives. It is taken for up to 5 days of a period.
 */
const TRANEXAMIC_ACID = 'Tranexamic acid';
const TRANEXAMIC_ACID_DAYS: Day = 5;

const WITH_OESTROGEN: readonly MethodKey[] = ['THE_PILL', 'THE_PATCH', 'THE_RING'];

type Listed = Medication & {
  /** On the box, or what else people type. */
  otherNames: string[];
};

/** The app sends these ids, so add new medicines at the end of their list. */
const medicines = (
  firstId: number,
  isAffectBirthControlHormonal: boolean,
  names: Record<string, string[]>,
) =>
  Object.entries(names).map(
    ([name, otherNames], index): Listed => ({
      id: firstId + index,
      name,
      isAffectBirthControlHormonal,
      otherNames,
    }),
  );

export const MEDICINES: readonly Listed[] = [
  ...medicines(1, true, {
    Carbamazepine: ['Tegretol', 'Carbatrol', 'Epitol', 'Equetro', 'Carbagen'],
    Efavirenz: ['Sustiva', 'Stocrin', 'Atripla'],
    Eslicarbazepine: ['Aptiom', 'Zebinix'],
    Oxcarbazepine: ['Trileptal', 'Oxtellar'],
    Phenobarbital: ['Luminal', 'Sezaby'],
    Phenytoin: ['Dilantin', 'Epanutin', 'Phenytek'],
    Primidone: ['Mysoline'],
    Rifabutin: ['Mycobutin'],
    Rifampicin: [
      'Rifadin',
      'Rimactane',
      'Rifinah',
      'Rifater',
      'Rifamate',
      'Rimstar',
      'Myrin',
      'Fixcom',
      'Quadtab',
    ],
    "St John's wort": ['Hypericum', "Saint John's wort", 'St John wort', 'SJW', 'Jarsin'],
    Topiramate: ['Topamax', 'Trokendi', 'Qudexy', 'Qsymia'],
    Aprepitant: ['Emend'],
    Bosentan: ['Tracleer'],
    Cenobamate: ['Xcopri', 'Ontozry'],
    Felbamate: ['Felbatol'],
    Lumacaftor: ['Orkambi'],
    Modafinil: ['Provigil', 'Nuvigil', 'Modavigil', 'Alertec'],
    Nevirapine: ['Viramune'],
    Perampanel: ['Fycompa'],
    Phenobarbitone: [],
    Rifampin: [],
    Rifapentine: ['Priftin'],
    Ritonavir: ['Norvir', 'Kaletra'],
    Rufinamide: ['Banzel', 'Inovelon'],
    Tirzepatide: ['Mounjaro', 'Zepbound'],
    Butalbital: ['Fioricet', 'Fiorinal', 'Esgic'],
    Paxlovid: ['Nirmatrelvir'],
  }),
  ...medicines(101, false, {
    Amoxicillin: [
      'Amoxycillin',
      'Amoxil',
      'Augmentin',
      'Co-amoxiclav',
      'Clavulanic acid',
      'Clavulanate',
    ],
    Cetirizine: ['Zyrtec', 'Piriteze', 'Virlix'],
    Doxycycline: ['Vibramycin', 'Doryx'],
    Ibuprofen: ['Nurofen', 'Advil', 'Motrin', 'Brufen', 'Alaxan', 'Medicol'],
    'Mefenamic acid': ['Mefenamic', 'Ponstan', 'Ponstel', 'Dolfenal'],
    Metformin: ['Glucophage'],
    Omeprazole: ['Losec', 'Prilosec'],
    Paracetamol: [
      'Paracetemol',
      'Panadol',
      'Tylenol',
      'Calpol',
      'Biogesic',
      'Tempra',
      'Acetaminophen',
    ],
    Aspirin: ['Disprin'],
    Azithromycin: ['Zithromax'],
    Calcium: ['Caltrate'],
    Cefalexin: ['Cephalexin', 'Keflex'],
    Ciprofloxacin: ['Cipro'],
    Citalopram: ['Celexa', 'Cipramil'],
    Clarithromycin: ['Klacid', 'Biaxin'],
    Clotrimazole: ['Canesten'],
    Diclofenac: ['Voltaren', 'Voltarol', 'Cataflam'],
    Escitalopram: ['Lexapro', 'Cipralex'],
    Fexofenadine: ['Allegra', 'Telfast'],
    'Fish oil': ['Omega 3', 'Cod liver oil'],
    Fluconazole: ['Diflucan'],
    Fluoxetine: ['Prozac'],
    'Folic acid': ['Folic', 'Folate'],
    Iron: ['Ferrous', 'Sangobion'],
    Levothyroxine: ['Thyroxine', 'Synthroid', 'Euthyrox', 'Eltroxin'],
    Loratadine: ['Claritin', 'Clarityn', 'Clarityne', 'Clarinase'],
    Magnesium: [],
    Metronidazole: ['Flagyl'],
    Naproxen: ['Naprosyn', 'Aleve', 'Flanax', 'Synflex'],
    Nitrofurantoin: ['Macrobid', 'Macrodantin'],
    Penicillin: [],
    Probiotics: ['Probiotic', 'Lactobacillus'],
    Salbutamol: ['Ventolin', 'Albuterol'],
    Sertraline: ['Zoloft', 'Lustral'],
    [TRANEXAMIC_ACID]: [
      'Tranexamic',
      'Cyklokapron',
      'Cyklo-F',
      'Lysteda',
      'Evana',
      'Hemostan',
      'Transamin',
    ],
    Trimethoprim: ['Co-trimoxazole', 'Bactrim', 'Septrin', 'Sulfamethoxazole'],
    Vitamin: [
      'Vit B',
      'Vit C',
      'Vit D',
      'B complex',
      'Ascorbic acid',
      'Ceelin',
      'Fern-C',
      'Poten-Cee',
      'Myra E',
      'Berocca',
      'Centrum',
      'Conzace',
      'Enervon',
      'Redoxon',
      'Neurobion',
      'Pregnacare',
      'Elevit',
      'Prenatal',
    ],
    Zinc: [],
    Aciclovir: ['Acyclovir', 'Zovirax'],
    Adapalene: ['Differin'],
    Alprazolam: ['Xanax'],
    Amitriptyline: ['Elavil'],
    Amphetamine: ['Adderall'],
    Amlodipine: ['Norvasc'],
    Anadin: [],
    Antihistamine: ['Hay fever'],
    Atorvastatin: ['Lipitor'],
    Beechams: [],
    Benadryl: [],
    'Benzoyl peroxide': [],
    Benzydamine: ['Difflam'],
    Betamethasone: ['Betnovate'],
    Biotin: [],
    Bromhexine: ['Bisolvon'],
    Budesonide: ['Pulmicort', 'Rhinocort', 'Symbicort'],
    Bupropion: ['Wellbutrin', 'Zyban'],
    Carbocisteine: ['Solmux'],
    Cefuroxime: ['Zinnat', 'Ceftin'],
    Celecoxib: ['Celebrex'],
    Chlorphenamine: ['Chlorpheniramine', 'Piriton'],
    Clindamycin: ['Dalacin', 'Cleocin'],
    Codeine: ['Co-codamol', 'Panadeine', 'Solpadeine'],
    Collagen: [],
    Cranberry: [],
    Decolgen: [],
    Dequadin: [],
    Desloratadine: ['Aerius', 'Clarinex'],
    Dextromethorphan: ['Delsym', 'Tuseran'],
    Diazepam: ['Valium'],
    Diphenhydramine: [],
    Domperidone: ['Motilium'],
    Dramamine: [],
    Duac: [],
    Duloxetine: ['Cymbalta'],
    Erythromycin: [],
    Esomeprazole: ['Nexium'],
    Etoricoxib: ['Arcoxia'],
    Excedrin: [],
    Famotidine: ['Pepcid'],
    Feminax: [],
    Fluticasone: ['Flixonase', 'Flonase', 'Seretide', 'Advair'],
    Fosfomycin: ['Monurol'],
    Fybogel: [],
    Gabapentin: ['Neurontin'],
    Gaviscon: [],
    Guaifenesin: ['Mucinex'],
    Hydrocortisone: [],
    Hydroxyzine: ['Atarax'],
    Hyoscine: ['Buscopan'],
    Insulin: [],
    'Kremil-S': [],
    Lansoprazole: ['Prevacid', 'Zoton'],
    Lemsip: [],
    Levetiracetam: ['Keppra'],
    Levocetirizine: ['Xyzal'],
    Liraglutide: ['Saxenda', 'Victoza'],
    Lisdexamfetamine: ['Vyvanse', 'Elvanse'],
    Loperamide: ['Imodium', 'Diatabs'],
    Lorazepam: ['Ativan'],
    Losartan: [],
    Lymecycline: ['Tetralysal'],
    Melatonin: ['Circadin'],
    Methylphenidate: ['Ritalin', 'Concerta'],
    Metoclopramide: ['Maxolon', 'Reglan'],
    Miconazole: ['Daktarin', 'Monistat'],
    Midol: [],
    Minocycline: [],
    Mirtazapine: ['Remeron'],
    Mometasone: ['Nasonex'],
    Montelukast: ['Singulair'],
    Neozep: [],
    Bioflu: [],
    DayQuil: [],
    'Night Nurse': ['Day Nurse'],
    NyQuil: [],
    Robitussin: [],
    Ondansetron: ['Zofran'],
    Oseltamivir: ['Tamiflu'],
    Pantoprazole: ['Protonix', 'Pantoloc'],
    Paroxetine: ['Paxil', 'Seroxat'],
    Prednisolone: [],
    Prednisone: [],
    Pregabalin: ['Lyrica'],
    Promethazine: ['Phenergan'],
    Propranolol: ['Inderal'],
    Pseudoephedrine: ['Sudafed'],
    Rennie: [],
    Rizatriptan: ['Maxalt'],
    Semaglutide: ['Ozempic', 'Wegovy', 'Rybelsus'],
    Strepsils: ['Strepsil'],
    Sumatriptan: ['Imitrex', 'Imigran'],
    Theraflu: [],
    Tramadol: [],
    Trazodone: [],
    Tums: [],
    Valaciclovir: ['Valacyclovir', 'Valtrex'],
    Venlafaxine: ['Effexor', 'Efexor'],
    Vicks: [],
    Zantac: ['Ranitidine'],
    Zolpidem: ['Ambien', 'Stilnox'],
    Zopiclone: ['Imovane'],
    Caffeine: [],
    Phenylephrine: [],
    Acetylcysteine: ['Fluimucil'],
    Actifed: [],
    Aripiprazole: ['Abilify'],
    Beclometasone: ['Clenil'],
    Clonazepam: ['Klonopin'],
    Diphenoxylate: ['Lomotil'],
    Lisinopril: [],
    Mebeverine: [],
    'Pepto-Bismol': [],
    Quetiapine: ['Seroquel'],
    Serrapeptase: ['Danzen'],
    Unisom: [],
    Vaccine: ['Vaccination', 'HPV', 'Flu shot', 'Flu jab', 'Gardasil', 'Cervarix', 'Havrix', 'MMR'],
  }),
];

/**
 * The listed medicines that match a search. One found by its brand shows it. Of what she picks here, and does not
 * weaken hormones, the app says that she may go on taking it, so tranexamic acid is for her to type.
 */
export const searchMedicines = (query: string): Medication[] =>
  MEDICINES.flatMap(({ otherNames, ...medicine }) => {
    if (medicine.name === TRANEXAMIC_ACID) return [];
    if (isInString(medicine.name, query)) return medicine;
    const other = otherNames.find((name) => isInString(name, query));
    return other ? { ...medicine, name: `${other} (${medicine.name})` } : [];
  });

export type TakenMedicine = { at: Hours; name: string };

/** Divides what she typed in one line. */
export const medicineNamesIn = (line: string) =>
  line
    .split(/[,;/+&\n]|\s(?:and|plus|with)\s/i)
    .map((name) => name.trim())
    .filter(Boolean);

const lettersOf = (name: string) => name.toLowerCase().replace(/[^a-z]/g, '');

/** The listed medicine. Also matches a typed name with a dose after it, and those that weaken hormones first. */
const listed = ({ name }: TakenMedicine) =>
  MEDICINES.find((medicine) =>
    [medicine.name, ...medicine.otherNames].some((one) => lettersOf(name).includes(lettersOf(one))),
  );

/** Taken for days or weeks. The others are taken for months or for good, so one log says nothing about their end. */
const SHORT_COURSES = ['Aprepitant', 'Butalbital', 'Paxlovid', "St John's wort"];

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

/** What is left of "Panadol Cold & Flu", "Calcium + D3" or "HPV vaccine, second dose" when they are divided. */
const REST_OF_NAME = /^(?:cold|flu|sinus|[b-ek]\d*|(?:first|second|third|\d\w*) dose(?! of))\b/i;

/** What she typed herself may be the name of anything. */
function notJudged(taken: TakenMedicine[], today: Day): Weakening[] {
  const unknown = taken.filter((entry) => !listed(entry) && !REST_OF_NAME.test(entry.name));
  const recent = unknown.filter(({ at }) => dayOf(at) <= today && dayOf(at) + EFFECT_DAYS >= today);
  const names = [...new Set(recent.map(({ name }) => `"${name}"`))].join(', ');
  const advice = steps(
    `We can't judge whether ${names} makes your contraception weaker. Ask a pharmacist or doctor, and use condoms until you know.`,
    'The medicine is harmless? Delete it in your log history, and you are up to date again.',
  );
  const inDoubt = `Ask ${PROVIDER} today whether ${names} makes your contraception weaker. Only if it does, you need emergency contraception.`;
  return unknown.map(({ at }) => ({
    from: dayOf(at),
    until: dayOf(at) + EFFECT_DAYS,
    isPossible: true,
    note: 'Unknown medicine: use condoms',
    advice,
    inDoubt,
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

/** Adds a question about a medicine that leaves her protected, but may not go with her method. */
export function askAboutClots(
  verdict: Verdict,
  method: MethodKey,
  taken: TakenMedicine[],
  today: Day,
): Verdict {
  const isTaking = taken.some(
    (entry) =>
      listed(entry)?.name === TRANEXAMIC_ACID &&
      isWithin(today, { from: dayOf(entry.at), until: dayOf(entry.at) + TRANEXAMIC_ACID_DAYS - 1 }),
  );
  if (!isTaking || !WITH_OESTROGEN.includes(method)) return verdict;
  const { protection, isPending, note, advice } = verdict;
  return {
    ...verdict,
    note: protection === 'PROTECTED' && !isPending ? 'Ask about tranexamic acid' : note,
    advice: steps(
      advice,
      'Before you take more tranexamic acid, ask the doctor or pharmacist who gave it to you: with your contraception, it can raise the risk of blood clots. It does not weaken your protection.',
    ),
  };
}
