import {
  AL_IUD_INSERTED,
  AL_IUD_REMOVED,
  AL_NEW_IMPLANT,
  AL_NEW_INJECTION,
  AL_PATCH_APPLIED,
  AL_PILL_TAKEN,
  AL_REMOVED_IMPLANT,
  AL_STARTED_NEW_PACK,
  isPeriodCode,
} from '#/constants/activityLogs';
import type { ContraceptiveMethodKey } from '#/constants/methods';
import type { NewActivityLog } from '#/records/activityLogs';
import { formatIOString, getCurrentTimeWithDate, isToday } from '#/utils/dates';
import { serverNow } from '#/utils/serverClock';

/** Whether a new pack starts on the first day of a period, in the order the button cycles through. */
const FIRST_DAY_ANSWERS = [
  { value: 1, label: 'Yes' },
  { value: 2, label: 'No' },
  { value: 3, label: 'Unsure' },
] as const;
export type FirstDayAnswer = (typeof FIRST_DAY_ANSWERS)[number];

/** The log sheet's form state for one day. */
export type ActivityForm = {
  /** The selected icon's code. */
  chosen?: string;
  /** ISO timestamp; undefined means now. */
  at?: string;
  firstDay: FirstDayAnswer;
  /** In months; 0 if not set. */
  duration: number;
};

/** The initial value of "Earlier On": now for today, otherwise the start of the day. */
export const earlierOn = (day: string) => formatIOString(isToday(day) ? serverNow() : day);

export const createForm = (day: string): ActivityForm => ({
  at: isToday(day) ? undefined : earlierOn(day),
  firstDay: FIRST_DAY_ANSWERS[1],
  duration: 0,
});

/** A new pack is logged together with its first pill or patch. */
const FIRST_OF_PACK: Partial<Record<ContraceptiveMethodKey, string>> = {
  THE_PILL: AL_PILL_TAKEN,
  THE_PATCH: AL_PATCH_APPLIED,
};

/** All activity codes that the selected icon implies. */
export function selectedCodes({ chosen }: ActivityForm, method?: ContraceptiveMethodKey) {
  const first = chosen === AL_STARTED_NEW_PACK && method && FIRST_OF_PACK[method];
  return [chosen, first].filter((code) => typeof code === 'string');
}

/** Selects another icon and resets the duration. */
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
/** Periods are logged by day, without a time. */
export const isOfPeriod = ({ chosen = '' }: ActivityForm) => isPeriodCode(chosen);

/** Converts the form to a log; undefined if nothing is selected. */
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
