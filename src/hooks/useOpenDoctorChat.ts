import { getResetToGetCareRoute, navigate, resetMainStack } from '#/routing/navigate';
import { useAppSelector } from '#/store';
import { getIsEmployee } from '#/store/entities/users/auth';

/** Opens the doctor chat, or Get Care for an employee, who has no Dr Chat tab. */
export function useOpenDoctorChat() {
  const isEmployee = useAppSelector(getIsEmployee);
  return () =>
    isEmployee ? resetMainStack(getResetToGetCareRoute()) : navigate('SCREEN_DOCTOR_CHAT_MAIN');
}
