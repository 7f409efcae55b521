import {
  options,
  PROFILE,
  question,
  SUBMIT,
  sorry,
  start,
  symptoms,
  TREATMENT,
  VIDEO_CALL,
} from './entries';
import { consultation, type MedicalService } from './MedicalService';

export const menstrualHealth: MedicalService = {
  entries: () => [
    start({
      name: 'Menstrual health teleconsultation',
      title: 'Get help with your periods',
      duration: 'Takes about 4 minutes',
      stages: [
        VIDEO_CALL,
        TREATMENT,
        [
          'health-shield',
          'When not to wait',
          'Get urgent care if you soak a pad every hour, faint, or have sudden, severe pain.',
        ],
      ],
      reviews: [
        'It was the first time that someone took my cramps seriously.',
        'I now know which tests to ask for, and why.',
      ],
    }),
    PROFILE,
    sorry(),
    question('LAST_PERIOD_AT', 'About when did your last period start?'),
    question('PERIODS_USUAL_LAST_FOR', 'How long do your periods usually last?', {
      options: options({
        UNDER_3_DAYS: '1 or 2 days',
        FROM_3_TO_7_DAYS: '3 to 7 days',
        OVER_7_DAYS: 'More than 7 days',
        VARIES: 'It varies a lot',
      }),
    }),
    question('MENSTRUAL_CYCLE', 'How often does your period come?', {
      options: options({
        UNDER_21_DAYS: 'More often than every 21 days',
        FROM_21_TO_35_DAYS: 'Every 21 to 35 days',
        OVER_35_DAYS: 'Less often than every 35 days',
        IRREGULAR: "I can't predict it",
        ABSENT: 'I have had none for 3 months or more',
      }),
    }),
    question('CHOOSE_ILLNESS', 'Have you been diagnosed with any of these?', {
      options: options({
        ENDOMETRIOSIS: 'Endometriosis or adenomyosis',
        FIBROIDS: 'Fibroids or polyps',
        PCOS: 'Polycystic ovary syndrome (PCOS)',
        THYROID: 'A thyroid condition',
        BLOOD: 'Anaemia, or a bleeding or clotting disorder',
        STOMACH_OR_ASTHMA: 'A stomach ulcer, kidney disease or asthma',
        NONE: 'None of the above',
      }),
    }),
    question('SELECT_SYMPTOMS', 'Which symptoms do you have?', {
      options: symptoms({
        'severe-cramps-in-lower-abdomen': ['Severe cramps', 'cramps'],
        'bleeding-that-disrupts-daily-life': ['Bleeding that disrupts my day', 'heavy-bleeding'],
        'light-bleeding-between-periods': ['Bleeding between periods', 'spotting'],
        'severe-lower-back-pain': ['Severe lower back pain', 'backache'],
        'pain-radiating-down-the-legs': ['Pain down the legs', 'leg-pain'],
        'nausea-or-vomiting': ['Nausea or vomiting', 'nausea'],
        'dizziness-or-fainting': ['Dizziness or fainting', 'dizziness'],
        'lacking-energy-or-weakness': ['Tiredness or weakness', 'fatigue'],
        'pain-during-sex': ['Pain during sex', 'lighting'],
      }),
      symptomOther: options({
        NO_SYMPTOMS: 'No symptoms',
        ENTER_MY_OWN_DESCRIPTION: 'Describe my own',
      }),
    }),
    question('HOW_TO_DEAL', 'What have you tried so far?', {
      options: options({
        PARACETAMOL: 'Paracetamol',
        NSAID: 'Ibuprofen, naproxen or mefenamic acid',
        TRANEXAMIC_ACID: 'Tranexamic acid',
        HORMONES: 'Hormonal birth control',
        SELF_CARE: 'Heat, rest or exercise',
        NONE: 'None of the above',
      }),
      actions: SUBMIT,
    }),
  ],
  outcome: () => consultation('Menstrual health teleconsultation'),
};
