import { Roles } from '#/constants/accounts';
import { getResetToGetCareRoute, navigate, resetMainStack } from '#/navigation/navigate';
import { trackEvent } from '#/platform/analytics';
import { useAppSelector } from '#/store';
import { getCurrentUser } from '#/store/entities/users/auth';

/** Opens the Dr Chat tab, or Get Care for an employee, who has no such tab. */
export function useChatWithDoctor() {
  const { roles } = useAppSelector(getCurrentUser);

  return () => {
    trackEvent('open_chat_with_doctor');
    if (roles.includes(Roles.EMPLOYEE)) resetMainStack(getResetToGetCareRoute());
    else navigate('SCREEN_DOCTOR_CHAT_MAIN');
  };
}
