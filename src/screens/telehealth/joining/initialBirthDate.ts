import type { User } from '#/records/users';
import { formatDate } from '#/utils/dates';

const DEFAULT_BIRTH_DATE = '2000-02-01';

/** Where the joining forms' birth date starts: the profile's, or a default if it has none. */
export const initialBirthDate = ({ birthDate }: User) =>
  formatDate(birthDate) || DEFAULT_BIRTH_DATE;
