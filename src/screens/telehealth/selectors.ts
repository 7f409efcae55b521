import { SINGAPORE_COUNTRY_CODE } from '#/constants/countries';
import { getHasJoinedTelehealth } from '#/store/entities/telehealth/userTelehealths';
import { getCurrentUser } from '#/store/entities/users/auth';
import type { RootState } from '#/store/state';

export const getCountry = (state: RootState) => getCurrentUser(state).country ?? '';

/** The telehealth home exists only for members in Singapore. */
export const getIsHomeOpen = (state: RootState) =>
  getHasJoinedTelehealth(state) && getCountry(state) === SINGAPORE_COUNTRY_CODE;
