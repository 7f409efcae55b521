import {
  choice,
  OTHER_CONDITIONS,
  options,
  PROFILE,
  question,
  sorry,
  start,
  TREATMENT,
  textArea,
  textField,
  VIDEO_CALL,
  yesNo,
} from './entries';
import { consultation, type MedicalService } from './MedicalService';

const icon = 'acne';

export const acneTeleconsultation: MedicalService = {
  entries: () => [
    start({
      name: 'Acne teleconsultation',
      title: 'Get a plan for your skin',
      duration: 'Takes about 5 minutes',
      stages: [VIDEO_CALL, TREATMENT],
      reviews: [
        'I left the call with a simple routine that I can keep to.',
        'The doctor told me honestly how long it would take.',
      ],
    }),
    PROFILE,
    sorry(),
    question('SKINCARE_GOALS', 'What are your skincare goals?', {
      icon,
      options: options({
        BREAKOUTS: 'Fewer breakouts',
        BLACKHEADS: 'Fewer blackheads',
        MARKS: 'Fade dark marks',
        SCARS: 'Prevent scars',
        REDNESS: 'Calm redness',
        OILINESS: 'Less oily skin',
      }),
    }),
    question('SKIN_TYPE', 'What is your skin type?', {
      icon,
      options: options({
        OILY: 'Oily',
        DRY: 'Dry',
        COMBINATION: 'Oily in places, dry in others',
        SENSITIVE: 'Sensitive',
        UNSURE: "I'm not sure",
      }),
    }),
    question('DESCRIBE_SKIN_CONDITION', 'Which best describes your acne?', {
      icon,
      options: options({
        MILD: 'Mostly blackheads and whiteheads',
        MODERATE: 'Many red or pus-filled spots',
        SEVERE: 'Deep, painful lumps, or scars',
      }),
    }),
    question('PREGNANT_OR_BREASTFEEDING', 'Are you pregnant, trying to be, or breastfeeding?', {
      questions: { sub: 'Do you use a retinoid, such as adapalene, tretinoin or isotretinoin?' },
      options: yesNo(),
      retinoidMedicationOptions: yesNo([
        textArea(
          'Which one? Retinoids can harm an unborn baby: stop and ask a doctor if you may be pregnant.',
          'Its name and strength, and since when',
        ),
      ]),
    }),
    question('HAVE_SIDE_EFFECTS_OR_ALLERGIC', 'Have you reacted badly to any of these?', {
      icon: 'pill-bottle',
      options: options({
        BENZOYL_PEROXIDE: 'Benzoyl peroxide',
        RETINOIDS: 'Retinoids',
        CLINDAMYCIN: 'Clindamycin',
        TETRACYCLINES: 'Doxycycline',
        AZELAIC_ACID: 'Azelaic acid',
        SALICYLIC_ACID: 'Salicylic acid',
        NONE_OF_THE_ABOVE: 'None of the above',
      }),
    }),
    question('ON_ACNE_OR_SKIN_TREATMENT', 'Are you using an acne or skin treatment now?', {
      icon,
      options: yesNo([
        textField('medicationsTaking', 'Which treatment?', 'Its name, and since when'),
        choice({ type: 'OPTION' }, 'medicationWork', 'Is it helping?', yesNo()),
        choice({ type: 'OPTION' }, 'sideEffects', 'Does it give you side effects?', yesNo()),
      ]),
    }),
    question('OTHER_MEDICATIONS_OR_SUPPLEMENTS', 'Do you take other medicines or supplements?', {
      icon: 'pill-bottle',
      options: yesNo([
        textField('medicationsTaking', 'Which ones?', 'Include birth control and vitamins'),
      ]),
    }),
    OTHER_CONDITIONS,
  ],
  outcome: () => consultation('Acne teleconsultation'),
};
