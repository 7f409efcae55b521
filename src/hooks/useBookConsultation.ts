import { ALLOWED_COUNTRY_LIST, SINGAPORE_COUNTRY_CODE } from '#/constants/countries';
import { MESSAGES } from '#/constants/messages';
import { PH_CONSULTATION_CATEGORY, SG_CONSULTATION_CATEGORY } from '#/constants/telehealth';
import {
  getResetRouteToTelehealthProducts,
  getResetToGetCareRoute,
  resetMainStack,
} from '#/routing/navigate';
import { useAppSelector } from '#/store';
import { getCurrentUser, getIsEmployee } from '#/store/entities/users/auth';
import { useNotification } from './useNotification';

/**
 * Opens the consultations, or Get Care for an employee, who has no Telehealth tab.
 * Returns false, with a message, where the user's country has no consultations.
 */
export function useBookConsultation() {
  const { country = '' } = useAppSelector(getCurrentUser);
  const isEmployee = useAppSelector(getIsEmployee);
  const { addMessage } = useNotification();

  return () => {
    if (isEmployee) {
      resetMainStack(getResetToGetCareRoute());
      return true;
    }
    if (!ALLOWED_COUNTRY_LIST.includes(country)) {
      addMessage(MESSAGES.ActionPlan.notAvailableCountry);
      return false;
    }
    // The shop's category name differs by country.
    const category =
      country === SINGAPORE_COUNTRY_CODE ? SG_CONSULTATION_CATEGORY : PH_CONSULTATION_CATEGORY;
    resetMainStack(getResetRouteToTelehealthProducts(category));
    return true;
  };
}
