import {
  HIV_EXPOSURE,
  PROFILE,
  question,
  SEE_DOCTOR_TODAY,
  SUBMIT,
  sorry,
  start,
  statements,
  TREATMENT,
  VIDEO_CALL,
} from './entries';
import { consultation, type MedicalService } from './MedicalService';

export const stiTeleconsultation: MedicalService = {
  entries: () => [
    start({
      name: 'STI teleconsultation',
      title: 'Talk about STIs in private',
      duration: 'Takes about 2 minutes',
      stages: [
        VIDEO_CALL,
        TREATMENT,
        ['health-shield', 'When not to wait', `${HIV_EXPOSURE} ${SEE_DOCTOR_TODAY}`],
      ],
      reviews: [
        'No judgement at all, only clear answers.',
        'I learned which tests I needed, and when to take them.',
      ],
    }),
    PROFILE,
    sorry(),
    question('STATEMENT_BEST_APPLIES', 'Which statements apply to you?', {
      icon: 'std-teleconsultation',
      options: statements(
        'I have symptoms, such as discharge, sores or pain',
        'A partner has an STI, or may have one',
        'I had sex without a condom',
        'I want to discuss a test result',
        'None of the above',
      ),
    }),
    question('MORE_INFORMATION', 'What would you like to talk about?', {
      icon: 'tell-us',
      elementType: { name: 'inputArea', placeholder: 'Your questions or worries' },
      actions: SUBMIT,
    }),
  ],
  outcome: () => consultation('STI teleconsultation'),
};
