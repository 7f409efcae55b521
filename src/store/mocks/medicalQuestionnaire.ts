import { MEDICAL_QUESTIONNAIRES_ENDPOINTS } from '../endpoints';
import type { SampleSet } from './SampleSet';

const CONTINUE = { label: 'Continue', value: 'NEXT', userAction: { value: 'NEXT', params: null } };
const EXIT = { label: 'Exit', value: 'EXIT', userAction: { value: 'EXIT' } };

const CHOICE = { type: 'OPTION', multipleSelect: false, name: 'selectedOption' };

const asks = (text: string) => ({ questions: { default: text } });
const says = (...paragraphs: string[]) => ({ descriptions: { default: paragraphs, sub: '' } });

/** An option's value is its label in upper snake case. */
const optionsOf = (...labels: string[]) =>
  labels.map((label) => ({ value: label.toUpperCase().replace(/\W+/g, '_'), label }));

const yesOrNo = ({ yes, no }: { yes?: object[]; no?: object[] } = {}) => [
  { value: 'YES', label: 'Yes', ...(yes && { relations: yes }) },
  { value: 'NO', label: 'No', ...(no && { relations: no }) },
];

const textArea = (question: string) => ({
  elementType: { name: 'inputArea', column: 'full', row: 2, placeholder: 'Type here' },
  ...asks(question),
});

const about = (icon: string, title: string, text: string) => ({
  title,
  icon,
  descriptions: { default: [text] },
});

const ITEMS = [
  {
    key: 'START',
    icon: 'monitor',
    ...asks('Hi meitan, let’s find the right birth control for you'),
    descriptions: { default: ['Answer a few questions for the doctor.'], sub: 'Takes 5 minutes' },
    abouts: [
      about('tell-us', 'Tell us', 'Answer questions about your health.'),
      about('we-review', 'We review', 'A doctor checks what suits you.'),
      about('we-deliver', 'We deliver', 'It arrives in discreet packaging.'),
    ],
    userReviews: Object.entries({
      Amy: 'Quick and easy.',
      Bea: 'The doctor took time for my questions.',
      Cara: 'It arrived the same day.',
      Dina: 'Refills are simple.',
    }).map(([userName, content]) => ({ userName, content, star: 5 })),
  },
  {
    key: 'PROFILE',
    icon: 'app',
    ...asks('Confirm your information'),
    checkoutStep: 1,
    descriptions: { default: '', sub: '' },
    actions: [
      {
        ...CONTINUE,
        userAction: { value: 'NEXT', params: 2 },
        invalidUserAction: { value: 'NEXT', params: 3 },
      },
    ],
  },
  {
    key: 'INVALID',
    icon: 'eighteen-plus',
    ...asks('Sorry, we can’t help you online'),
    ...says('This service is for ages 18 and over.', 'A clinic near you can advise you.'),
    actions: [EXIT],
  },
  {
    key: 'BRAND_USED',
    icon: 'birth-control-request',
    ...asks('Have you used birth control before?'),
    ...says(),
    options: yesOrNo({
      yes: [
        {
          elementType: CHOICE,
          ...asks('Which brand did you use?'),
          options: optionsOf(...[...'ABCDEFGH'].map((letter) => `Brand ${letter}`), 'Other'),
        },
        {
          elementType: CHOICE,
          options: yesOrNo({ no: [textArea('What would you like to change?')] }),
        },
      ],
    }),
  },
  {
    key: 'MEDICAL_HISTORY',
    icon: 'question-form',
    ...asks('Have you had any of these conditions?'),
    options: optionsOf(
      'Blood clots',
      'Migraine with aura',
      'Heart disease',
      'Liver disease',
      'Breast cancer',
      'Diabetes',
      'None',
    ),
  },
  {
    key: 'HAD_BLOOD_PRESSURE_MEASURED_LAST_6_MONTH',
    icon: 'question-form',
    ...asks('Has your blood pressure been measured in the last 6 months?'),
    options: yesOrNo({
      yes: [
        {
          elementType: { type: 'QUESTION', size: 'NORMAL' },
          ...asks('What was the reading?'),
          options: optionsOf(
            'Below 90/60',
            '90/60 to 119/79',
            '120/80 to 139/89',
            '140/90 or more',
          ),
        },
      ],
      no: [
        {
          elementType: { type: 'DESCRIPTION', size: 'NORMAL' },
          ...asks('Please have it measured'),
          ...says(
            'Some birth control can raise blood pressure.',
            'A pharmacy or clinic can measure it.',
            'Tell the doctor your reading.',
          ),
        },
      ],
    }),
  },
  {
    key: 'DO_SMOKE',
    icon: 'question-form',
    ...asks('Do you smoke?'),
    ...says('This includes e-cigarettes.'),
    options: yesOrNo({
      yes: [
        {
          elementType: CHOICE,
          ...asks('How often?'),
          options: optionsOf('Occasionally', 'Under 15 a day', '15 or more a day'),
        },
      ],
    }),
  },
  {
    key: 'HAS_SMOKED',
    icon: 'question-form',
    ...asks('Smoking and birth control'),
    ...says(
      'Smoking raises the risk of blood clots with methods that contain oestrogen.',
      'The risk is highest from the age of 35.',
      'There are methods without oestrogen.',
      'The doctor will help you choose.',
    ),
  },
  {
    key: 'MEDICATION_BEING_TREATED',
    icon: 'question-form',
    questions: {
      default: 'Are you taking any of these medicines?',
      sub: 'Are you taking any other medicine?',
      sub1: 'Which ones?',
    },
    ...says(),
    options: yesOrNo(),
    medicationOptions: optionsOf(
      'Rifampicin',
      'Carbamazepine',
      'Phenytoin',
      'Topiramate',
      'Lamotrigine',
      'Efavirenz',
      'None',
    ),
  },
  {
    key: 'OTHER_MEDICAL_HISTORY',
    icon: 'birth-control-request',
    ...asks('Is there anything else that the doctor should know?'),
    ...says('Other conditions', 'Recent or planned operations', 'Illnesses in your family'),
    options: yesOrNo({ yes: [textArea('Please tell us more')] }),
  },
];

const USER = {
  wpUserId: 321,
  fullName: 'Mei Tan',
  drugAllergies: 'NO',
};

/** An answer whose text fields are all empty. */
const unanswered = (screen: number, texts: string[], lists = {}) => ({
  index: `SCREEN_${screen}`,
  data: { ...lists, ...Object.fromEntries(texts.map((name) => [name, ''])) },
});

const sample = {
  questionnaires: ITEMS.map((item, index) => ({
    index: `SCREEN_${index + 1}`,
    actions: [CONTINUE],
    ...item,
  })),
  collectData: {
    PROFILE: {
      index: 'SCREEN_2',
      data: {
        user: {
          ...USER,
          dateOfBirth: '1994-05-17',
          sex: 'Female',
          photoIDType: 'Passport',
          idNumber: 'X0000000',
          photoIDURL: 'https://nolu.example.com/sample-id.png',
        },
      },
    },
    BRAND_USED: unanswered(4, [
      'selectedOption',
      'brandUsed',
      'selectedHappyOption',
      'medicationsTaking',
    ]),
    MEDICAL_HISTORY: unanswered(5, ['selectedOption']),
    HAD_BLOOD_PRESSURE_MEASURED_LAST_6_MONTH: unanswered(6, ['selectedOption', 'selectedBlood']),
    DO_SMOKE: unanswered(7, ['selectedOption', 'selectedSmoke']),
    MEDICATION_BEING_TREATED: unanswered(9, ['selectedOtherMedication', 'medicationsTaking'], {
      selectedMedication: [],
    }),
    OTHER_MEDICAL_HISTORY: unanswered(10, ['selectedOption', 'selectedMedication']),
    CHOOSE_PRODUCT_PACKAGE: unanswered(13, ['selectedOption']),
    SELECT_SYMPTOMS: unanswered(8, ['symptomOther'], { selectedOptions: [] }),
    HOW_TO_DEAL: unanswered(9, ['selectedOption']),
  },
  wpAuthUser: {
    ...USER,
    preferredName: 'Mei',
    dateOfBirth: '17-05-1994',
    photoIDType: '',
    idNumber: '',
    photoIDURL: '',
    id: USER.wpUserId,
    login: 'meitan',
    nicename: 'meitan',
    email: 'mei@example.com',
    first_name: 'Mei',
    last_name: 'Tan',
    sex: '',
    phone: '',
  },
};

export const medicalQuestionnaire: SampleSet = {
  [MEDICAL_QUESTIONNAIRES_ENDPOINTS.QUESTIONNAIRES]: { get: sample },
};
