export type Medication = {
  id: number;
  name: string;
  /** It can weaken hormonal birth control. */
  isAffectBirthControlHormonal: boolean;
};

export type NewMedicationLog = {
  activityAt?: string;
  medicationIds: number[];
  /** Names that the user typed. */
  customMedications: string[];
};
