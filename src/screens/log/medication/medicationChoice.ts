import type { Medication } from '#/records/medications';

/** Emergency pills have a log of their own, because her method may have to wait for them. */
const EMERGENCY_PILLS =
  /\b(ella(one)?\b|ulipristal|plan.?b\b|postinor|levonelle|norlevo|escapelle|levonorgestrel 1([.,]5|500)|my way\b|take action\b|next choice\b|aftera\b|econtra|opcicon|emergency (pill|contracept)|morning.after pill)/i;

export const isEmergencyPill = (name: string) => EMERGENCY_PILLS.test(name);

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
