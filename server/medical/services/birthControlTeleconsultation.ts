import {
  BLOOD_PRESSURE,
  BRAND_USED,
  INTERACTING_MEDICINES,
  lastPurchaseEntry,
  MEDICAL_HISTORY,
  OTHER_HISTORY,
  smokingEntries,
} from './birthControlEntries';
import { PROFILE, SUBMIT, sorry, start, TREATMENT, VIDEO_CALL } from './entries';
import { consultation, type MedicalService } from './MedicalService';

export const birthControlTeleconsultation: MedicalService = {
  entries: ({ lastPurchase }) => [
    start({
      name: 'Birth control teleconsultation',
      title: 'Find the method that suits you',
      duration: 'Takes about 5 minutes',
      stages: [VIDEO_CALL, TREATMENT],
      reviews: [
        'The doctor went through every option without rushing me.',
        'I finally understood which methods I can use with my migraines.',
      ],
    }),
    PROFILE,
    sorry(),
    BRAND_USED,
    lastPurchaseEntry(lastPurchase),
    MEDICAL_HISTORY,
    BLOOD_PRESSURE,
    ...smokingEntries({ name: 'selectedOption' }),
    INTERACTING_MEDICINES,
    { ...OTHER_HISTORY, actions: SUBMIT },
  ],
  outcome: () => consultation('Birth control teleconsultation'),
};
