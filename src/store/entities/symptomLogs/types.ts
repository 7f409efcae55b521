import type { RecordId } from '#/store/schema';

/** A symptom that she logged. */
export type SymptomLog = {
  id: RecordId;
  symptom: { name: string; icon: string };
  activityAt: string;
  /** The symptom's own name and picture, for lists of all kinds of logs. */
  label: string;
  icon: string;
};
