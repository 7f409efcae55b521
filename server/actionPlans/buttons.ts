/** The buttons that action plans and log notices share. */
import { Roles } from '#/constants/accounts';
import { SINGAPORE_COUNTRY_CODE } from '#/constants/countries';
import type { ActionButton, ActionCode, UserAction } from '#/store/entities/actionPlans/types';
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
export const hasProducts = ({ profile: { country, roles } }: Account) =>
  country === SINGAPORE_COUNTRY_CODE && !roles.includes(Roles.EMPLOYEE);
