import { PHILIPPINES_COUNTRY_CODE, SINGAPORE_COUNTRY_CODE } from '#/constants/countries';
import {
  BIRTH_CONTROL_PATCHES,
  BIRTH_CONTROL_PILLS,
  CATEGORY_BIRTH_CONTROL_VALUE,
} from '#/constants/telehealth';
import { PRODUCTS } from '#/constants/telehealthCatalogue';
import {
  getResetRouteToTelehealthProducts,
  getResetToGetCareRoute,
  navigate,
  resetMainStack,
} from '#/routing/navigate';
import {
  selectNotificationReminders,
  setReopenReminder,
} from '#/store/entities/notificationReminders/notificationReminders';
import { getHasJoinedTelehealth } from '#/store/entities/telehealth/userTelehealths';
import { getCurrentUser, getIsEmployee } from '#/store/entities/users/auth';
import type { AppThunk } from '#/store/ThunkApi';

/** Leads to the place where this user can order her next pack. */
export const openRefill = (): AppThunk => (dispatch, getState) => {
  const state = getState();
  if (getIsEmployee(state)) return resetMainStack(getResetToGetCareRoute());

  if (!getHasJoinedTelehealth(state)) {
    dispatch(setReopenReminder({ isReopenReminder: true }));
    return navigate('STACK_TELEHEALTH_INTRODUCTION');
  }

  const { country } = getCurrentUser(state);
  if (country === PHILIPPINES_COUNTRY_CODE) {
    return resetMainStack(getResetRouteToTelehealthProducts(CATEGORY_BIRTH_CONTROL_VALUE));
  }
  if (country !== SINGAPORE_COUNTRY_CODE) return navigate('SCREEN_TELEHEALTH_INTRODUCTION_OOPS');

  const method =
    selectNotificationReminders(state).notificationReminder.currentContraceptiveMethodKey;
  const name = method === 'THE_PATCH' ? BIRTH_CONTROL_PATCHES : BIRTH_CONTROL_PILLS;
  const selectedProduct = PRODUCTS.find(({ navigationName }) => navigationName === name);
  navigate('STACK_SETTINGS', { screen: 'SCREEN_TELEHEALTH_PRODUCT', params: { selectedProduct } });
};
