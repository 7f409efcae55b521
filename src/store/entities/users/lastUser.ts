import {
  BADGE_NUMBER,
  CHECK_IN_PUT_OFF,
  DAILY_REMINDER_TIME,
  DID_AWARE_COMMUNITY_NOTIFICATION,
  DID_AWARE_NOTIFICATION,
  FORCE_INTERACTION_BATCH,
  FORCE_INTERACTION_SCREEN,
  LAST_USER_ID,
  SHOW_NOTIFICATION_NO_METHOD_NFW,
} from '#/constants/storageKeys';
import { savedValues } from '#/platform/savedValues';
import type { User } from '#/records/users';
import type { AppDispatch } from '#/store/ThunkApi';
import { setForceShowScreen } from '#/store/ui';

/** What stays on the device after a sign-out, for the same user's return. */
const KEPT_KEYS = [
  LAST_USER_ID,
  DAILY_REMINDER_TIME,
  CHECK_IN_PUT_OFF,
  SHOW_NOTIFICATION_NO_METHOD_NFW,
  DID_AWARE_NOTIFICATION,
  DID_AWARE_COMMUNITY_NOTIFICATION,
  FORCE_INTERACTION_SCREEN,
  FORCE_INTERACTION_BATCH,
  BADGE_NUMBER,
] as const;

export const forgetLastUser = () => Promise.all(KEPT_KEYS.map(savedValues.remove));

/** Notes who is signing in, and removes what was kept for anyone else. */
export async function setLastUser(dispatch: AppDispatch, { id }: User) {
  const lastId = await savedValues.get(LAST_USER_ID);
  if (lastId === id) return;
  if (lastId !== undefined) {
    await forgetLastUser();
    dispatch(setForceShowScreen({ value: null }));
  }
  await savedValues.set(LAST_USER_ID, id);
}
