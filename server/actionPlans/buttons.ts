import { SINGAPORE_COUNTRY_CODE } from '#/constants/countries';
import { CHECK_IN } from '#/constants/notifications';
import type { ActionButton, ActionCode, UserAction } from '#/records/actionPlans';
import { isEmployee } from '../accounts/accounts';
import type { Account } from '../accounts/tables';
import { productKeyOf } from '../telehealth/catalogue';

export const button = (
  label: string,
  value: ActionCode,
  more?: Omit<UserAction, 'value'>,
): ActionButton => ({
  label,
  value,
  userAction: { value, ...more },
});

/** The app shows this button only in Singapore. */
export const CHAT = button('Chat with our care team', 'SHOW_CHAT');

export const EMERGENCY_PILL = button('Request an emergency pill', 'NAVIGATE_TO', {
  route: { productKey: productKeyOf('SG', 'EMERGENCY_CONTRACEPTION') },
});

/** Opens the check-in over Today. */
export const CHECK_IN_NOW = button('Answer the check-in', 'NAVIGATE_TO', {
  route: { route: 'SCREEN_TODAY' },
  params: { mode: CHECK_IN },
});

/** Whether a user can order the Singapore telehealth products. */
export const hasProducts = (account: Account) =>
  account.profile.country === SINGAPORE_COUNTRY_CODE && !isEmployee(account);
