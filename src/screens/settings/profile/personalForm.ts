import type { User } from '#/records/users';

export const toPersonalForm = (user: User) => ({
  firstName: user.firstName ?? '',
  lastName: user.lastName ?? '',
  preferredName: user.preferredName ?? '',
  phoneNumber: user.phoneNumber ?? '',
  email: user.email ?? '',
  birthDate: user.birthDate ?? '',
  drugAllergies: user.drugAllergies ?? '',
  photoIDType: user.photoIDType ?? '',
  photoIDNumber: user.photoIDNumber ?? '',
  photoIDImage: user.photoIDImage ?? '',
});

export type PersonalForm = ReturnType<typeof toPersonalForm>;

const isOnlyBlanks = (text: string) => text !== '' && text.trim() === '';

export function isPersonalFormChanged(form: PersonalForm, user: User) {
  const saved = Object.values(toPersonalForm(user));
  return Object.values(form).some((value, index) => value.trim() !== saved[index]);
}

export const canSavePersonalForm = (form: PersonalForm, user: User) =>
  isPersonalFormChanged(form, user) && !Object.values(form).some(isOnlyBlanks);

/** Only what she has changed: a medical service may have updated the rest. An emptied field is null. */
export function toPersonalBody(form: PersonalForm, user: User) {
  const saved = new Map(Object.entries(toPersonalForm(user)));
  const changed = Object.entries(form).filter(([field, value]) => value !== saved.get(field));
  return Object.fromEntries(changed.map(([field, value]) => [field, value.trim() ? value : null]));
}
