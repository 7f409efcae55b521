import { useOpenDoctorChat } from '#/hooks/useOpenDoctorChat';
import { trackEvent } from '#/platform/analytics';

export function useChatWithDoctor() {
  const openDoctorChat = useOpenDoctorChat();

  return () => {
    trackEvent('open_chat_with_doctor');
    openDoctorChat();
  };
}
