import {
  CHANNEL_CREDIT_UPDATE,
  CHANNEL_USER,
  EVENT_CREDIT_MESSAGE_UPDATE,
  EVENT_DOCTOR_CHAT_CONVERSATION_MESSAGE_CREATED,
} from '#/constants/realtime';
import { useChannel } from '#/hooks/useChannel';
import { useAppDispatch } from '#/store';
import { inBackground } from '#/store/background';
import { type UserChannelListener, userChannelListeners } from '#/store/realtime/userChannels';

const notify = (callBack: (listener: UserChannelListener) => void) =>
  inBackground(() => userChannelListeners.forEach(callBack));

/** Passes the events of a user's own two channels to the families that listen for them. */
export function useUserChannels(userId: number | string) {
  const dispatch = useAppDispatch();

  // Arrow functions, not methods: the React compiler drops a method's computed key.
  useChannel(CHANNEL_CREDIT_UPDATE + userId, {
    [EVENT_CREDIT_MESSAGE_UPDATE]: () => {
      notify((listener) => listener.onCreditUpdate?.(dispatch));
    },
  });
  useChannel(
    CHANNEL_USER + userId,
    {
      [EVENT_DOCTOR_CHAT_CONVERSATION_MESSAGE_CREATED]: ({ data }) => {
        notify((listener) => listener.onMessage?.(dispatch, data));
      },
    },
    () => {
      notify((listener) => listener.onReconnect?.(dispatch));
    },
  );
}
