import type { User } from '#/store/entities/users/types';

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

export function canSavePersonalForm(form: PersonalForm, user: User) {
  const saved = Object.values(toPersonalForm(user));
  const values = Object.values(form);
  return values.some((value, index) => value.trim() !== saved[index]) && !values.some(isOnlyBlanks);
}

/** An emptied field is sent as null, which removes the stored value. */
export const toPersonalBody = (form: PersonalForm, { name = '' }: User) => ({
  name,
  ...Object.fromEntries(
    Object.entries(form).map(([field, value]) => [field, value.trim() ? value : null]),
  ),
});
