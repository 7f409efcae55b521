import type { Medication } from '#/store/entities/medications/types';

/** A medication from the server's list, or a name that the user typed. */
export type ChosenMedication = Medication | string;

export const isOwnEntry = (entry: ChosenMedication) => typeof entry === 'string';
export const isListed = (entry: ChosenMedication) => typeof entry !== 'string';

export const nameOf = (entry: ChosenMedication) => (isOwnEntry(entry) ? entry : entry.name);
export const keyOf = (entry: ChosenMedication) =>
  isOwnEntry(entry) ? `own ${entry}` : `listed ${entry.id}`;

export const includes = (choice: readonly ChosenMedication[], entry: ChosenMedication) =>
  choice.some((other) => keyOf(other) === keyOf(entry));

export const without = (choice: readonly ChosenMedication[], entry: ChosenMedication) =>
  choice.filter((other) => keyOf(other) !== keyOf(entry));

export const toggle = (choice: readonly ChosenMedication[], entry: ChosenMedication) =>
  includes(choice, entry) ? without(choice, entry) : [...choice, entry];
