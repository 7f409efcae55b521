import {
  choice,
  notes,
  OTHER_CONDITIONS,
  options,
  PROFILE,
  question,
  sorry,
  start,
  symptoms,
  TREATMENT,
  textField,
  VIDEO_CALL,
  yesNo,
} from './entries';
import { consultation, type MedicalService } from './MedicalService';

const icon = 'hair-loss';

export const hairLossTeleconsultation: MedicalService = {
  entries: () => [
    start({
      name: 'Hair loss teleconsultation',
      title: 'Find out why your hair is thinning',
      duration: 'Takes about 4 minutes',
      stages: [VIDEO_CALL, TREATMENT],
      reviews: [
        'The doctor looked for the cause before suggesting anything.',
        'It was a relief to hear how common this is.',
      ],
    }),
    PROFILE,
    sorry(),
    question('LOOKING_FOR_HELP', 'What would you like help with?', {
      icon,
      options: options({
        CAUSE: 'Finding the cause',
        PREVENTION: 'Stopping further hair loss',
        REGROWTH: 'Regrowing hair',
        AFTER_PREGNANCY: 'Shedding after pregnancy or illness',
        NONE: 'None of the above',
      }),
    }),
    question('SELECT_SYMPTOMS', 'Which symptoms do you have?', {
      icon,
      options: symptoms({
        'thinning-hair': ['Thinning hair', 'thinning-hair'],
        'bald-spots': ['Bald spots', 'bald-spots'],
        'sudden-onset-of-hair-loss': ['Sudden hair loss', 'sudden-onset-of-hair-loss'],
        'painful-itchy-skin-scalp': ['Painful or itchy scalp', 'painful-itchy-skin-scalp'],
        'red-rings-or-rashes-in-scalp': [
          'Red rings or a rash on the scalp',
          'red-rings-or-rashes-in-scalp',
        ],
        'hair-loss-in-other-body-parts': ['Loss of body hair', 'hair-loss-in-other-body-parts'],
        'rashes-elsewhere-on-body': ['A rash elsewhere', 'rashes-elsewhere-on-body'],
        'acne-or-other-skin-issues': ['Acne or other skin issues', 'acne-or-other-skin-issues'],
      }),
      symptomOther: options({
        NO_SYMPTOMS: 'No symptoms',
        ENTER_MY_OWN_DESCRIPTION: 'Describe my own',
      }),
    }),
    question('IMPORTANT_TREATING_HAIR_LOSS', 'How important is treating your hair loss to you?', {
      icon,
      options: options({
        VERY: 'Very: it affects my daily life',
        SOMEWHAT: "Somewhat: I'd like to improve it",
        CURIOUS: "I'm only exploring my options",
      }),
    }),
    question('HAIR_LOSS_MEDICATION_OR_TREATMENT', 'Have you tried a treatment for hair loss?', {
      icon: 'pill-bottle',
      options: yesNo([
        textField('medicationsTaking', 'Which treatment?', 'Its name, and for how long'),
        choice({ name: 'selectedOption' }, 'medicationWork', 'Did it help?', yesNo()),
      ]),
    }),
    {
      ...OTHER_CONDITIONS,
      ...notes(
        'Please answer yes if you are pregnant, trying to be or breastfeeding, have anaemia, PCOS, or a thyroid or heart condition, or take other medicines.',
      ),
    },
  ],
  outcome: () => consultation('Hair loss teleconsultation'),
};
