/** Options for the personal details pickers; the values are stored by the server. */
export const PHOTO_ID_TYPE = { NRIC: 'NRIC', PASSPORT: 'Passport' } as const;
export const PHOTO_ID_TYPE_DATA = Object.values(PHOTO_ID_TYPE).map((value) => ({
  label: value,
  value,
}));

export const NRIC_LENGTH = 9;

export const YES_NO_OPTIONS = [
  { label: 'Yes', value: true },
  { label: 'No', value: false },
] as const;

export const SEX_OPTIONS = ['Female', 'Male', 'Non-binary'].map((value) => ({
  label: value,
  value,
}));

export const BLOOD_OPTIONS = ['A', 'B', 'AB', 'O'].flatMap((group) => [
  { label: `${group}+ (${group} RhD positive)`, value: `${group}+` },
  { label: `${group}- (${group} RhD negative)`, value: `${group}-` },
]);
