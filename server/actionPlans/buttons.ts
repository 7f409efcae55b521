import { SINGAPORE_COUNTRY_CODE } from '#/constants/countries';
import type { ActionButton, ActionCode, UserAction } from '#/store/entities/actionPlans/types';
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

/** Whether a user can order the Singapore telehealth products. */
export const hasProducts = (account: Account) =>
  account.profile.country === SINGAPORE_COUNTRY_CODE && !isEmployee(account);
