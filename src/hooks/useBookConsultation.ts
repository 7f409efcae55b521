import { ALLOWED_COUNTRY_LIST, SINGAPORE_COUNTRY_CODE } from '#/constants/countries';
import { MESSAGES } from '#/constants/messages';
import { getResetRouteToTelehealthProducts, resetMainStack } from '#/navigation/navigate';
import { useAppSelector } from '#/store';
import { useNotification } from './useNotification';

/** Leads to the consultations that can be booked, or says that there are none in her country. */
export function useBookConsultation() {
  const country = useAppSelector((state) => state.auth.currentUser.country ?? '');
  const { addMessage } = useNotification();

  return () => {
    if (!ALLOWED_COUNTRY_LIST.includes(country)) {
      addMessage(MESSAGES.ActionPlan.notAvailableCountry);
      return;
    }
    // The shop names the same category differently in each country.
    const category = country === SINGAPORE_COUNTRY_CODE ? 'Consultation' : 'Consultations';
    resetMainStack(getResetRouteToTelehealthProducts(category));
  };
}
