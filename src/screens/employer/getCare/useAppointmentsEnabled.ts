import { useIsFocused } from '@react-navigation/native';
import { useRequestState } from '#/hooks/useRequestState';
import { addMessageNFWMisc } from '#/store/entities/employer/chats';

/**
 * Enables a list of appointments, and so reloads it, on every focus and after every message: she may
 * have booked or cancelled one in a chat, and left it before the response.
 */
export function useAppointmentsEnabled() {
  const { loading } = useRequestState(addMessageNFWMisc);
  return useIsFocused() && !loading;
}
