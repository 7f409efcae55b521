import {
  choice,
  notes,
  OTHER_CONDITIONS,
  options,
  PROFILE,
  question,
  SEE_DOCTOR_TODAY,
  sorry,
  start,
  symptoms,
  TREATMENT,
  textField,
  VIDEO_CALL,
  yesNo,
} from './entries';
import { consultation, type MedicalService } from './MedicalService';

const EARLIER_CONDITIONS = options({
  UTI: 'Urinary tract infection',
  YEAST: 'Yeast infection',
  BV: 'Bacterial vaginosis',
  UNSURE: "I'm not sure",
});

export const sexualHealth: MedicalService = {
  entries: () => [
    start({
      name: 'Sexual health teleconsultation',
      title: 'Get help with intimate symptoms',
      duration: 'Takes about 4 minutes',
      stages: [VIDEO_CALL, TREATMENT, ['health-shield', 'When not to wait', SEE_DOCTOR_TODAY]],
      reviews: [
        'I spoke to a doctor in my lunch break.',
        'It was much easier to describe my symptoms here than at a counter.',
      ],
    }),
    PROFILE,
    sorry(),
    question('STATEMENT_BEST_APPLIES', 'Which statement best applies to you?', {
      options: [
        { label: 'I have these symptoms for the first time', value: 1 },
        {
          label: "I've had this before, and it's happening again",
          value: 2,
          relations: [
            choice({ type: 'OPTION' }, 'previousSymptoms', 'What was it then?', EARLIER_CONDITIONS),
          ],
        },
        { label: 'I have a general question', value: 3 },
      ],
    }),
    question('SELECT_SYMPTOMS', 'Which symptoms do you have?', {
      options: symptoms({
        'burning-feeling-during-urination': ['Burning when I pee', 'acp-painful-urination'],
        'urinating-more-than-usual': ['Peeing more often', 'urinate'],
        'blood-in-your-urine': ['Blood in my urine', 'urine'],
        'abnormal-vaginal-discharge': ['Unusual discharge', 'unusual'],
        'foul-smelling-vaginal-odor': ['Unpleasant smell', 'creamy-foul-odor'],
        'vaginal-itching': ['Itching', 'itching'],
        'soreness-redness-around-vagina': ['Soreness or redness', 'soreness'],
        'pain-during-sex': ['Pain during sex', 'lighting'],
        'light-bleeding-after-sex': ['Bleeding after sex', 'spotting'],
      }),
      symptomOther: options({ NO_SYMPTOMS: 'No symptoms', ENTER_MY_OWN: 'Describe my own' }),
    }),
    question('HOW_LONG_HAD_SYMPTOMS', 'How long have you had them?', {
      options: options({
        UNDER_3_DAYS: 'Less than 3 days',
        UP_TO_A_WEEK: '3 to 7 days',
        UP_TO_A_MONTH: '1 to 4 weeks',
        LONGER: 'More than a month',
        NO_SYMPTOMS: 'I have no symptoms',
      }),
    }),
    question(
      'TAKEN_MEDICATION_OR_SIMILAR_CONDITION_BEFORE',
      'Have you taken medicine for this or a similar condition before?',
      {
        options: yesNo([
          textField('medicationName', 'Which medicine, and when?', 'Its name, and the month'),
          choice({ type: 'QUESTION' }, 'medicationWork', 'Did it help?', yesNo()),
          choice({ type: 'QUESTION' }, 'sideEffects', 'Did it give you side effects?', yesNo()),
        ]),
      },
    ),
    {
      ...OTHER_CONDITIONS,
      ...notes(
        'Please answer yes if you may be pregnant, are breastfeeding, have diabetes or kidney disease, or take other medicines.',
      ),
    },
  ],
  outcome: () => consultation('Sexual health teleconsultation'),
};
