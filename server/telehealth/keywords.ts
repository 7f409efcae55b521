/** Other words that find a product in a search, by its navigation name. */
export const KEYWORDS: Partial<Record<string, string>> = {
  BIRTH_CONTROL_PILLS: 'contraception contraceptives the pill combined mini minipill',
  MINI_PILLS: 'contraception contraceptives minipill progestogen breastfeeding',
  BIRTH_CONTROL_PATCHES: 'contraception contraceptives',
  BIRTH_CONTROL_REFILL: 'contraceptives pills patches repeat renew prescription',
  BIRTH_CONTROL_CONSULTATION: 'contraception contraceptives pill IUD coil implant injection ring',
  EMERGENCY_CONTRACEPTION: 'emergency contraceptives condom broke pregnant pregnancy test',
  UTI_TREATMENT: 'urinary tract bladder infection cystitis burning pee urine',
  YEAST_INFECTION_TREATMENT: 'thrush candida vaginal itchy itching discharge',
  BACTERIAL_VAGINOSIS_TREATMENT: 'BV vaginal infection smelly discharge odour odor',
  MENSTRUAL_HEALTH:
    'periods cramps painful heavy irregular late missed bleeding PMS PCOS endometriosis fibroids',
  SEXUAL_HEALTH_TELECONSULTATION:
    'painful sex vaginal dryness itching discharge low libido sex drive',
  HIV_TEST: 'AIDS STI STD',
  AT_HOME_STI_TEST: 'STD chlamydia gonorrhoea gonorrhea syphilis herpes',
  STI_TELECONSULTATION: 'STD chlamydia gonorrhoea gonorrhea syphilis herpes HPV genital warts',
  ACNE_TELECONSULTATION: 'pimples spots breakouts',
  HAIR_LOSS_TELECONSULTATION: 'hair fall falling alopecia bald',
  FERTILITY_CONSULTATION: 'pregnant pregnancy conceive baby infertility eggs IVF',
  THYROID_FUNCTION_TEST: 'hormones TSH',
  INTIMATE_WASH: 'vaginal feminine hygiene soap',
  INTIMATE_CARE_SET: 'vaginal feminine hygiene soap spray',
  DAILY_PROBIOTIC: 'good bacteria',
  CRANBERRY_SACHETS: 'drink',
  IRON_AND_FOLIC_ACID: 'vitamins anaemia anemia tired pregnant pregnancy',
};
