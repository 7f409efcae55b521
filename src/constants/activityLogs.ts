import type { ContraceptiveMethodKey } from './methods';

// The API's activity log codes.
export const AL_PATCH_APPLIED = 'ACTIVITY_LOG_PATCH_APPLIED';
export const AL_PILL_TAKEN = 'ACTIVITY_LOG_PILL_TAKEN';
/** An emergency pill. */
export const AL_PLAN_B = 'ACTIVITY_LOG_PLAN_B';
export const AL_STARTED_NEW_PACK = 'ACTIVITY_LOG_STARTED_NEW_PACK';
export const AL_NEW_INJECTION = 'ACTIVITY_LOG_NEW_INJECTION';
export const AL_NEW_IMPLANT = 'ACTIVITY_LOG_NEW_IMPLANT';
export const AL_REMOVED_IMPLANT = 'ACTIVITY_LOG_REMOVED_IMPLANT';
export const AL_IUD_INSERTED = 'ACTIVITY_LOG_IUD_INSERTED';
export const AL_IUD_REMOVED = 'ACTIVITY_LOG_IUD_REMOVED';
export const AL_ADD_NOTE = 'ACTIVITY_LOG_ADD_NOTE';
export const AL_WEIGHT = 'ACTIVITY_LOG_WEIGHT';
export const AL_WATER = 'ACTIVITY_LOG_WATER';
export const AL_SLEEP = 'ACTIVITY_LOG_SLEEP';

/** The server defines the kinds of flow. */
export const isPeriodCode = (code: string) => code.startsWith('ACTIVITY_LOG_PERIOD_');

/** The logs plotted in each method's seven-day chart; empty where the time of day is irrelevant. */
export const METHOD_ACTIVITY_CHART_MAP: Record<ContraceptiveMethodKey, readonly string[]> = {
  NONE: [],
  MINI_PILL: [AL_PILL_TAKEN],
  IUD: [],
  WITHDRAWAL: [],
  RHYTHM_METHOD: [],
  INJECTION: [],
  THE_PILL: [AL_PILL_TAKEN],
  CONDOMS: [],
  THE_PATCH: [AL_PATCH_APPLIED],
  IMPLANT: [],
  DIAPHRAGM: [],
  THE_RING: [],
  PERIOD_TRACKER: [],
};

/** Per-log permissions that the server may withhold. */
export const AL_EDIT_PERMISSION = 'EDIT';
export const AL_DELETE_PERMISSION = 'DELETE';
