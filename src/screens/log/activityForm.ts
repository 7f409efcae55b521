import {
  AL_IUD_INSERTED,
  AL_IUD_REMOVED,
  AL_NEW_IMPLANT,
  AL_NEW_INJECTION,
  AL_PATCH_APPLIED,
  AL_PILL_TAKEN,
  AL_REMOVED_IMPLANT,
  AL_STARTED_NEW_PACK,
  LOG_PERIOD_VALUES,
} from '#/constants/activityLogs';
import type { ContraceptiveMethodKey } from '#/constants/methods';
import type { NewActivityLog } from '#/store/entities/activityLogs/types';
import { formatIOString, getCurrentTimeWithDate, isToday } from '#/utils/dates';

/** Whether a new pack begins on the first day of her period, as she steps through the answers. */
export const FIRST_DAY_ANSWERS = [
  { value: 1, label: 'Yes' },
  { value: 2, label: 'No' },
  { value: 3, label: 'Unsure' },
] as const;
export type FirstDayAnswer = (typeof FIRST_DAY_ANSWERS)[number];

/** What she has chosen on the log sheet for one day. */
export type ActivityForm = {
  /** The code of the icon that she marked. */
  chosen?: string;
  /** When it happened, as an instant; now unless she says otherwise. */
  at?: string;
  firstDay: FirstDayAnswer;
  /** How long it lasts, in months; 0 unless she says so. */
  duration: number;
};

/** The time that "Earlier On" begins with: on another day than today only the day is known. */
export const earlierOn = (day: string) => formatIOString(isToday(day) ? new Date() : day);

export const createForm = (day: string): ActivityForm => ({
  at: isToday(day) ? undefined : earlierOn(day),
  firstDay: FIRST_DAY_ANSWERS[1],
  duration: 0,
});

/** A new pack is logged with the first thing that she takes from it. */
const FIRST_OF_PACK: Partial<Record<ContraceptiveMethodKey, string>> = {
  THE_PILL: AL_PILL_TAKEN,
  THE_PATCH: AL_PATCH_APPLIED,
};

/** Every code that the marked icon stands for. */
export function selectedCodes({ chosen }: ActivityForm, method?: ContraceptiveMethodKey) {
  const first = chosen === AL_STARTED_NEW_PACK && method && FIRST_OF_PACK[method];
  return [chosen, first].filter((code) => typeof code === 'string');
}

/** Marks one icon in place of another; what was told with that one goes. */
export const choose = (form: ActivityForm, chosen: string | undefined): ActivityForm => ({
  ...form,
  chosen,
  duration: 0,
});

export function nextAnswer({ value }: FirstDayAnswer): FirstDayAnswer {
  return FIRST_DAY_ANSWERS[value % FIRST_DAY_ANSWERS.length] ?? FIRST_DAY_ANSWERS[0];
}

const LASTING = [AL_NEW_INJECTION, AL_NEW_IMPLANT, AL_IUD_INSERTED];
const REMOVALS = [AL_REMOVED_IMPLANT, AL_IUD_REMOVED];

export const asksDuration = ({ chosen = '' }: ActivityForm) => LASTING.includes(chosen);
export const isRemoval = ({ chosen = '' }: ActivityForm) => REMOVALS.includes(chosen);
export const asksFirstDay = ({ chosen }: ActivityForm) => chosen === AL_STARTED_NEW_PACK;
/** A period has days, no time of day. */
export const isOfPeriod = ({ chosen = '' }: ActivityForm) => LOG_PERIOD_VALUES.includes(chosen);

/** The log that the form stands for; nothing while there is none to store. */
export function toLog(
  form: ActivityForm,
  day: string,
  method?: ContraceptiveMethodKey,
): NewActivityLog | undefined {
  const value = selectedCodes(form, method).find((code) => code !== AL_STARTED_NEW_PACK);
  if (!value) return undefined;
  const isNewPack = asksFirstDay(form);
  return {
    value,
    note: '',
    isNewPack,
    isFirstDayPeriod: isNewPack ? form.firstDay.value : null,
    duration: form.duration,
    activityAt: isOfPeriod(form)
      ? getCurrentTimeWithDate(day)
      : (form.at ?? getCurrentTimeWithDate()),
  };
}
