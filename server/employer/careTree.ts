// The care on offer to employees. Clinics are invented. Stored rows name these ids: never reuse one.
import { WHEN_TO_ASK_ABOUT_FERTILITY } from '#/constants/healthFacts';
import type { Hospital } from '#/records/employer';
import type { PictureRow } from '../media/picturePath';

/**
 * A clinic has no id and is not copied into an appointment. toAppointment reaches it through the
 * service each time, so a new address here also shows on appointments booked earlier. Several
 * services share one clinic, for example four at CLINICS.women. With satisfies, each entry is
 * checked against Hospital while the exact keys stay known, so a misspelt key such as
 * CLINICS.woman does not compile.
 */
const CLINICS = {
  family: {
    name: 'Tembusu Family Clinic',
    address: '18 Tembusu Walk, #02-04, Singapore',
    lat: 1.2931,
    lng: 103.852,
  },
  women: {
    name: 'Angsana Women’s Centre',
    address: '5 Angsana Rise, #08-11, Singapore',
    lat: 1.3204,
    lng: 103.8439,
  },
  body: {
    name: 'Saga Tree Health Studio',
    address: '42 Saga Tree Lane, #01-02, Singapore',
    lat: 1.2817,
    lng: 103.8448,
  },
  mind: {
    name: 'Quiet Harbour Practice',
    address: '9 Quiet Harbour Road, #05-01, Singapore',
    lat: 1.3048,
    lng: 103.8318,
  },
} satisfies Record<string, Hospital>;

/**
 * Needs hold these very objects and not their ids. The search in careRoutes.ts tests with
 * includes, which compares by identity, so a copy of a service with equal fields would not be
 * found.
 */
export type Service = {
  /**
   * Stored in the serviceId of an appointment. Services are numbered apart from categories: 1 is
   * the family physician here and Women’s Health there, so an id means nothing without its kind.
   */
  id: number;
  /**
   * Also shown as the category of an appointment, and one of the words by which a need is found.
   * Rewording it changes how existing appointments read.
   */
  title: string;
  /**
   * The plural in small letters, ready for the middle of a sentence. It is written out because it
   * can't be derived by adding an "s": Midwife becomes midwives.
   */
  providerName: string;
  /**
   * Sent to the client but not searched: keywordsOf takes only the title and the keywords of a
   * service. A word that should lead to the service has to stand in one of those two, or in a need
   * that lists it.
   */
  subTitle: string;
  /** Other words that find it in a search. */
  keywords: string;
  /**
   * Longer text for the reader, likewise not searched.
   */
  content: string;
  /**
   * One of the CLINICS. A service has exactly one, so the choice of service also settles where she
   * goes.
   */
  clinic: Hospital;
};

/**
 * The keys are names for use in code and can change freely, whereas stored rows depend on the ids.
 * The order of the entries matters, because search results follow it. As with CLINICS, satisfies
 * keeps the exact keys, which lets them be unpacked by name below.
 */
export const SERVICES = {
  physician: {
    id: 1,
    title: 'Family Physician',
    providerName: 'family physicians',
    subTitle: 'General health enquiries',
    keywords: 'doctor GP general practitioner',
    clinic: CLINICS.family,
    content:
      'A family physician is a good first stop for most concerns. She can examine you, order tests, prescribe medicine and refer you to a specialist.',
  },
  gynaecologist: {
    id: 2,
    title: 'Gynaecologist',
    providerName: 'gynaecologists',
    subTitle: 'Periods, pelvic health and hormones',
    keywords: 'doctor gynecologist OB-GYN OBGYN obstetrician',
    clinic: CLINICS.women,
    content:
      'A gynaecologist specialises in the reproductive organs. See one for symptoms that persist, for a scan, or to have an IUD or implant fitted.',
  },
  fertility: {
    id: 3,
    title: 'Fertility Specialist',
    providerName: 'fertility specialists',
    subTitle: 'Tests, egg freezing and IVF',
    keywords: 'doctor',
    clinic: CLINICS.women,
    content:
      'A fertility specialist looks into why a pregnancy is not happening, for both partners, and explains the treatments with their chances and costs.',
  },
  midwife: {
    id: 4,
    title: 'Midwife',
    providerName: 'midwives',
    subTitle: 'Pregnancy, birth and the first weeks',
    keywords: 'midwives doula',
    clinic: CLINICS.women,
    content:
      'A midwife follows you through pregnancy, helps you prepare for the birth, and checks on you and your baby afterwards.',
  },
  lactation: {
    id: 5,
    title: 'Lactation Consultant',
    providerName: 'lactation consultants',
    subTitle: 'Breastfeeding and pumping',
    keywords: 'breastfeeding',
    clinic: CLINICS.women,
    content:
      'A lactation consultant helps with latching, soreness and milk supply, and with a pumping plan for your return to work.',
  },
  dietitian: {
    id: 6,
    title: 'Dietitian',
    providerName: 'dietitians',
    subTitle: 'Eating for your health',
    keywords: 'dietician nutritionist',
    clinic: CLINICS.body,
    content:
      'A dietitian turns your health needs into meals that fit your tastes, your budget and your working day.',
  },
  physiotherapist: {
    id: 7,
    title: 'Physiotherapist',
    providerName: 'physiotherapists',
    subTitle: 'Pain, posture and the pelvic floor',
    keywords: 'physical therapy therapist',
    clinic: CLINICS.body,
    content:
      'A physiotherapist assesses how you move and teaches you exercises that ease pain and rebuild strength, including in the pelvic floor.',
  },
  counsellor: {
    id: 8,
    title: 'Counsellor',
    providerName: 'counsellors',
    subTitle: 'Someone to talk to, in confidence',
    keywords: 'counselor counselling counseling',
    clinic: CLINICS.mind,
    content:
      'A counsellor listens without judging and helps you find ways to cope with stress, loss or change. You need no diagnosis to see one.',
  },
  sleep: {
    id: 9,
    title: 'Sleep Therapist',
    providerName: 'sleep therapists',
    subTitle: 'Falling asleep and staying asleep',
    keywords: 'therapy',
    clinic: CLINICS.mind,
    content:
      'A sleep therapist works with you on the habits and thoughts that keep you awake, usually over a few weeks and without medicine.',
  },
  nurse: {
    id: 10,
    title: 'Screening Nurse',
    providerName: 'screening nurses',
    subTitle: 'Routine tests and vaccinations',
    keywords: 'tests',
    clinic: CLINICS.family,
    content:
      'A screening nurse tells you which tests and vaccines are due at your age, carries them out, and explains when to expect the results.',
  },
} satisfies Record<string, Service>;

/**
 * A need links the words of a reader to the services that treat it. Searches run over needs, and
 * services are reached through them, so a service that no need lists would never turn up in a
 * search.
 */
export type Need = {
  /**
   * The category's id followed by a running number: 42 is the second need of category 4. Needs and
   * categories share one range, because findCategory searches both together and returns the first
   * match, with categories ahead. A category with id 11 would therefore hide the need 11; 7 to 10
   * are still free.
   */
  id: number;
  /**
   * Counts most in a search: needs that match by title are moved ahead of the others.
   */
  title: string;
  /**
   * Searched along with the title, both for services and in the list of needs.
   */
  subTitle: string;
  /**
   * Searched for services, so its words need not be repeated among the keywords. "Birth control"
   * stands only in the description of need 12 and is still covered. The list of needs looks at
   * title and subtitle alone.
   */
  description: string;
  /** Other words that find it in a search. */
  keywords: string;
  /**
   * At least one, since a need without services could match a search and yet add nothing to the
   * results. The client receives them in this order.
   */
  services: Service[];
};
/**
 * The top level of the tree. It has no keywords of its own, and its list is searched by title and
 * subtitle.
 */
export type Category = {
  id: number;
  /**
   * Added to the searchable words of each need in the category, so "nutrition" covers need 41
   * although its own texts do not use the word.
   */
  title: string;
  /**
   * Not passed on to the needs in that way: it counts only when the categories themselves are
   * listed.
   */
  subTitle: string;
  picture: PictureRow;
  /**
   * A need stands in one category only. Listing it in two would put it into NEEDS twice.
   */
  needs: Need[];
};

/**
 * Short names for the tree below. They refer to the same objects as SERVICES, as the comparison by
 * identity requires.
 */
const {
  physician,
  gynaecologist,
  fertility,
  midwife,
  lactation,
  dietitian,
  physiotherapist,
  counsellor,
  sleep,
  nurse,
} = SERVICES;

/**
 * The order here is the order of both lists sent to the client. Keywords hold what people may type
 * and the visible texts lack: everyday words, abbreviations, and British and American spellings
 * such as gonorrhoea and gonorrhea. Need 61 also lists words of crisis, so that such a search
 * leads to a counsellor, a physician and the advice to call an emergency number. Keep those words
 * when editing.
 */
export const CATEGORIES: Category[] = [
  {
    id: 1,
    title: 'Women’s Health',
    subTitle: 'From first periods to menopause',
    picture: ['ph:flower-tulip', 'rose'],
    needs: [
      {
        id: 11,
        title: 'Period problems',
        subTitle: 'Painful, heavy or irregular periods',
        keywords: 'cramps PMS PMDD menstruation menstrual late missed bleeding',
        services: [physician, gynaecologist],
        description:
          'Periods should not keep you from your usual day. Causes such as endometriosis, fibroids or PCOS can be found and treated, and so can acne and migraines that follow your cycle.',
      },
      {
        id: 12,
        title: 'Contraception',
        subTitle: 'Start, change or stop a method',
        keywords:
          'contraceptives condoms Plan B morning-after emergency mini pill ring coil injection',
        services: [physician, gynaecologist],
        description:
          'Compare the pill, patch, implant and IUD, or get help with the side effects of your birth control.',
      },
      {
        id: 13,
        title: 'Menopause',
        subTitle: 'Hot flushes, sleep and mood',
        keywords: 'perimenopause flashes sweats vaginal dryness HRT',
        services: [gynaecologist, physician, counsellor],
        description:
          'Symptoms can begin years before your last period. There are treatments with and without hormones.',
      },
      {
        id: 14,
        title: 'Vaginal & urinary health',
        subTitle: 'Discharge, itching and UTIs',
        keywords:
          'yeast infection candida bacterial vaginosis BV itchy smelly burning pee urine bladder painful sex',
        services: [physician, gynaecologist],
        description:
          'Thrush, cystitis and most other infections are common and quick to treat. With a fever or back pain, see a doctor today.',
      },
    ],
  },
  {
    id: 2,
    title: 'Fertility & Family Planning',
    subTitle: 'Now, later or not sure yet',
    picture: ['ph:plant', 'jade'],
    needs: [
      {
        id: 21,
        title: 'Planning a pregnancy',
        subTitle: 'Check-ups before you start trying',
        keywords: 'pregnant trying for a baby to conceive ovulation folic acid',
        services: [physician, gynaecologist, dietitian],
        description:
          'One visit covers your medicines, vaccines and supplements, and how to time your attempts.',
      },
      {
        id: 22,
        title: 'Trouble conceiving',
        subTitle: 'Tests and treatment for both partners',
        keywords: 'pregnant pregnancy infertility infertile IVF IUI miscarriage',
        services: [fertility, counsellor],
        description: `Ask for tests ${WHEN_TO_ASK_ABOUT_FERTILITY}.`,
      },
      {
        id: 23,
        title: 'Egg freezing',
        subTitle: 'Understand your options',
        keywords: 'freeze frozen eggs IVF',
        services: [fertility],
        description:
          'Learn what the process involves, what it costs and what it can and can’t promise at your age.',
      },
    ],
  },
  {
    id: 3,
    title: 'Pregnancy & Postpartum',
    subTitle: 'Before and after the birth',
    picture: ['ph:baby', 'warm'],
    needs: [
      {
        id: 31,
        title: 'Pregnancy care',
        subTitle: 'Check-ups, scans and questions',
        keywords: 'pregnant prenatal ultrasound morning sickness miscarriage abortion',
        services: [midwife, gynaecologist],
        description:
          'Regular antenatal care keeps you and your baby well. With bleeding, severe pain or fewer movements, go to a hospital now.',
      },
      {
        id: 32,
        title: 'Recovery after birth',
        subTitle: 'Your body and your mood',
        keywords:
          'mental health depressed baby blues caesarean C-section pelvic floor incontinence',
        services: [midwife, physiotherapist, counsellor],
        description:
          'Healing takes months. Leaking, pain and postnatal depression are common, and all can be treated.',
      },
      {
        id: 33,
        title: 'Feeding your baby',
        subTitle: 'At home and back at work',
        keywords: 'nursing breast milk formula mastitis bottle',
        services: [lactation, midwife],
        description: 'Get practical help with breastfeeding, pumping, mixed feeding or weaning.',
      },
    ],
  },
  {
    id: 4,
    title: 'Nutrition & Physical Therapy',
    subTitle: 'Eat and move well',
    picture: ['ph:bowl-food', 'sand'],
    needs: [
      {
        id: 41,
        title: 'Eating well',
        subTitle: 'Energy, iron and weight',
        keywords: 'food vitamins lose weight loss obesity anemia eating disorder',
        services: [dietitian, physician],
        description: 'Get a diet that suits your life, also with anaemia, PCOS or diabetes.',
      },
      {
        id: 42,
        title: 'Back & neck pain',
        subTitle: 'Aches from desk work or sport',
        keywords: 'backache headaches shoulder knee joint muscle posture',
        services: [physiotherapist, physician],
        description:
          'Most back and neck pain improves with the right movement. Have it assessed if it lasts more than a few weeks.',
      },
    ],
  },
  {
    id: 5,
    title: 'Disease Prevention',
    subTitle: 'Screening and vaccines',
    picture: ['ph:shield-check', 'jade'],
    needs: [
      {
        id: 51,
        title: 'Health screening',
        subTitle: 'Cervical, breast and heart health',
        keywords:
          'check-up checkup papsmear cancer lump cholesterol blood pressure diabetes thyroid',
        services: [nurse, physician],
        description:
          'Pap and HPV tests, mammograms and blood tests find problems early, when they are easiest to treat.',
      },
      {
        id: 52,
        title: 'Sexual health tests',
        subTitle: 'Confidential STI testing',
        keywords: 'HIV AIDS HPV warts herpes gonorrhoea gonorrhea syphilis',
        services: [nurse, physician],
        description:
          'Many STIs (STDs), such as chlamydia, cause no symptoms. A test usually needs only urine, a swab or a little blood.',
      },
      {
        id: 53,
        title: 'Vaccinations',
        subTitle: 'HPV, flu and travel',
        keywords: 'vaccines jabs shots immunisation immunization',
        services: [nurse],
        description: 'Check which vaccines you have had, and catch up on the ones that are due.',
      },
    ],
  },
  {
    id: 6,
    title: 'Sleep & Stress Management',
    subTitle: 'Rest and peace of mind',
    picture: ['ph:moon-stars', 'warm'],
    needs: [
      {
        id: 61,
        title: 'Stress & anxiety',
        subTitle: 'Worry, low mood and burnout',
        keywords:
          'work mental health psychologist psychiatrist therapist therapy anxious stressed overwhelmed worried nervous scared angry crying lonely hopeless unhappy depression depressed sad panic attacks grief trauma abuse violence rape suicide suicidal die died dying dead kill myself end life live self-harm',
        services: [counsellor, physician],
        description:
          'It helps to talk early. If you feel unsafe right now, call your local emergency number.',
      },
      {
        id: 62,
        title: 'Sleep problems',
        subTitle: 'Insomnia and daytime tiredness',
        keywords: "can't sleep tired fatigue exhausted",
        services: [sleep, physician],
        description:
          'Poor sleep that lasts for weeks has causes that can be found, and treatments that work.',
      },
    ],
  },
];

/**
 * The 17 needs in the order of the tree: 11 to 14, then 21 and so on. They are the same objects as
 * in CATEGORIES, which keywordsOf relies on to find the category of a need. It is computed once at
 * loading and has to stand after CATEGORIES.
 */
export const NEEDS = CATEGORIES.flatMap(({ needs }) => needs);

/**
 * Gives undefined for an unknown id and for undefined itself, so a caller has to deal with a
 * missing service, as toAppointment does.
 */
export const findService = (id: number | undefined): Service | undefined =>
  Object.values(SERVICES).find((service) => service.id === id);

/** A category or a health need. */
export const findCategory = (id: number | undefined) =>
  [...CATEGORIES, ...NEEDS].find((category) => category.id === id);
