import { createSelector } from '@reduxjs/toolkit';
import { SINGAPORE_COUNTRY_CODE } from '#/constants/countries';
import { MESSAGES } from '#/constants/messages';
import type { ActionButton, ActionCode, UserAction } from '#/records/actionPlans';
import { navigate } from '#/routing/navigate';
import { getCurrentUser } from './entities/users/auth';
import { getIsSingaporeUser } from './entities/users/users';
import { report } from './report';
import type { AppThunk } from './ThunkApi';
import { notify } from './ui';

type ActionHandler = (action: UserAction, button: ActionButton) => unknown;

/** What one screen does for each action code. */
export type ActionHandlers = { [Code in ActionCode]?: ActionHandler } & {
  /** Runs for a code without a handler, and for a button without an action. */
  otherwise?: () => unknown;
};

/** Runs a server button's handler and returns its result. An unhandled code is reported. */
export function runAction(button: ActionButton, { otherwise, ...handlers }: ActionHandlers) {
  const action = button.userAction;
  const handler = action && Object.hasOwn(handlers, action.value) && handlers[action.value];
  if (handler) return handler(action, button);
  report(new Error(`Action code ${action?.value}`), 'Not implement yet');
  return otherwise?.();
}

/** A predicate for the buttons to show: live chat is for Singapore users only. */
export const getButtonFilter = createSelector(
  [getIsSingaporeUser],
  (hasLiveChat) => (button: ActionButton) =>
    hasLiveChat || button.userAction?.value !== 'SHOW_CHAT',
);

/** Opens a product page above the current screen. Products are sold in Singapore only. */
export const openProduct =
  (productKey: string): AppThunk =>
  (dispatch, getState) => {
    if (getCurrentUser(getState()).country === SINGAPORE_COUNTRY_CODE) {
      navigate('STACK_SETTINGS', { screen: 'SCREEN_TELEHEALTH_PRODUCT', params: { productKey } });
    } else {
      dispatch(notify({ message: MESSAGES.ActionPlan.notAvailableCountry, type: 'danger' }));
    }
  };
