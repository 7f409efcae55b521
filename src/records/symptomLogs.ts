import type { IconName } from '#/constants/IconName';
import type { RecordId } from './RecordId';

/** A logged symptom. */
export type SymptomLog = {
  id: RecordId;
  symptom: { name: string; icon: IconName };
  activityAt: string;
  $activityAtText: string;
};
