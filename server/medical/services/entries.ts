import type { IconName } from '#/constants/IconName';
import type { QuestionKey } from '#/constants/medicalQuestions';
import type { ActionButton } from '#/records/actionPlans';
import type {
  MedicalQuestionnaireItem,
  MedicalQuestionnaireOption,
  MedicalQuestionnaireRelation,
  OptionValue,
} from '#/records/medical';

type Entry = MedicalQuestionnaireItem;
type Option = MedicalQuestionnaireOption;
type Relation = MedicalQuestionnaireRelation;

const NEXT: ActionButton = { label: 'Next', value: 'NEXT', userAction: { value: 'NEXT' } };

export const SUBMIT: ActionButton[] = [
  { label: 'Submit', value: 'SUBMIT', userAction: { value: 'FORM_SUBMIT_AND_NEXT' } },
];

/** Options from their labels by value. */
export const options = (labels: Record<string, string>): Option[] =>
  Object.entries(labels).map(([value, label]) => ({ label, value }));

/** Options with the numbers from 1 as their values. */
export const statements = (...labels: string[]): Option[] =>
  labels.map((label, index) => ({ label, value: index + 1 }));

/** Options with a picture, from [label, picture] by value. */
export const symptoms = (rows: Record<string, [label: string, icon: IconName]>): Option[] =>
  Object.entries(rows).map(([value, [label, icon]]) => ({ label, value, icon }));

export const yesNo = (underYes?: Relation[], underNo?: Relation[]): Option[] => [
  { label: 'Yes', value: 'YES', relations: underYes },
  { label: 'No', value: 'NO', relations: underNo },
];

export const textArea = (question: string, placeholder: string): Relation => ({
  elementType: { name: 'inputArea', placeholder },
  questions: { default: question },
});

export const textField = (key: string, question: string, placeholder: string): Relation => ({
  key,
  elementType: { name: 'inputText', placeholder },
  questions: { default: question },
});

export const choice = (
  elementType: Relation['elementType'],
  key: string,
  question: string,
  choices: Option[],
): Relation => ({ key, elementType, questions: { default: question }, options: choices });

export const notes = (...lines: string[]) => ({ descriptions: { default: lines } });

/** Options that tell her something as soon as she selects them. */
export const withAdvice = (
  offered: Option[],
  advice: Partial<Record<OptionValue, string[]>>,
): Option[] =>
  offered.map((option) => ({ ...option, descriptions: { default: advice[option.value] } }));

export const question = (key: QuestionKey, text: string, entry: Entry = {}): Entry => ({
  key,
  icon: 'note-tick',
  checkoutStep: 1,
  actions: [NEXT],
  ...entry,
  questions: { default: text, ...entry.questions },
});

type Introduction = {
  name: string;
  title: string;
  duration: string;
  /** What follows the questions: picture, title and text of each stage. */
  stages: [icon: IconName, title: string, text: string][];
  reviews: [string, string];
};

const TELL_US = [
  'tell-us',
  'Tell us about your health',
  'Answer a few questions. Only the care team sees your answers.',
] as const;

export const start = ({ name, title, duration, stages, reviews }: Introduction): Entry => ({
  key: 'START',
  questions: { default: name },
  descriptions: { default: [title], sub: duration },
  abouts: [TELL_US, ...stages].map(([icon, stage, text]) => ({
    icon,
    title: stage,
    descriptions: { default: [text] },
  })),
  userReviews: reviews.map((content) => ({ content, userName: 'Example review' })),
  actions: [{ ...NEXT, label: 'Start' }],
});

export const VIDEO_CALL: Introduction['stages'][number] = [
  'we-call',
  'Talk to a doctor',
  'Choose a time for a video call of up to 10 minutes.',
];

export const TREATMENT: Introduction['stages'][number] = [
  'we-deliver',
  'Get your treatment',
  'If the doctor prescribes medicine, it comes in plain packaging.',
];

export const SEE_DOCTOR_TODAY =
  'See a doctor in person today if you have a fever, pain in your back or lower belly, or are pregnant.';

/** NHS: medicine against HIV (PEP) works if it is begun within 72 hours. */
export const HIV_EXPOSURE =
  'If you may have been exposed to HIV in the last 72 hours, go to a clinic or emergency department today and ask for PEP, a medicine that can still prevent an infection.';

export const PROFILE = question('PROFILE', 'Please confirm your information');

export const sorry = (
  advice = 'A doctor or clinic near you can help you find the care that is right for you.',
): Entry => ({
  key: 'INVALID',
  questions: { default: "We're sorry" },
  descriptions: {
    default: [
      'We can offer this service online only to women and non-binary people aged 18 or over.',
    ],
    sub: advice,
  },
  actions: [
    {
      label: 'Ask a doctor about STIs',
      value: 'STI_TELECONSULTATION',
      userAction: { value: 'NAVIGATE_TO', params: 'STI_TELECONSULTATION' },
    },
    { label: 'Back to Telehealth', value: 'EXIT', userAction: { value: 'EXIT' } },
  ],
});

export const ANYTHING_ELSE = 'Is there anything else we should know about your medical history?';

export const ANYTHING_ELSE_NOTES = notes(
  'Think of long-term conditions, operations, and illnesses that run in your family.',
  'Complete answers help the doctor treat you safely.',
);

/** The last question of several services. */
export const OTHER_CONDITIONS = question('OTHER_CONDITION_OR_MEDICAL_HISTORY', ANYTHING_ELSE, {
  options: yesNo([textArea('Tell us more', 'The condition, since when, and how it is treated')]),
  ...ANYTHING_ELSE_NOTES,
  actions: SUBMIT,
});
