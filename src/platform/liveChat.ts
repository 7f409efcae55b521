import { showDialog } from '#/utils/dialogs';
import { createObservable } from '#/utils/observable';
import { trackEvent } from './analytics';
import { localServer } from './localServer';
import { trackSimpleEvent } from './marketing';
import { recordServiceCall } from './serviceCalls';

/** Live chat with support, through a service that brings its own screens. The local server plays it. */
const record = (call: string, ...args: unknown[]) => recordServiceCall('liveChat', call, ...args);

type Screen = {
  isOpen: boolean;
  /** What the app says for her as soon as the chat opens. */
  message?: string;
};

const CLOSED: Screen = { isOpen: false };

/** The chat with the local server, which `LiveChatSheet` renders. */
export const liveChatScreen = createObservable(CLOSED);
export const closeLiveChat = () => liveChatScreen.set({ ...liveChatScreen.get(), isOpen: false });

export const initLiveChat = () => record('init');

export function setUserPropsLiveChat(user: {
  firstName?: string;
  lastName?: string;
  email?: string;
  phoneNumber?: string;
}) {
  const { firstName, lastName, email, phoneNumber } = user;
  record('setUser', { firstName, lastName, email, phone: phoneNumber });
}

export function resetUserLiveChat() {
  record('resetUser');
  liveChatScreen.set(CLOSED);
}

/** Sends a message in the user's name. Open the chat right after it. */
export function sendLiveChatMessage(message: string) {
  record('sendMessage', { tag: 'channel-tag', text: message });
  liveChatScreen.set({ ...liveChatScreen.get(), message });
}

export function showChatDialog() {
  trackEvent('open_live_chat');
  trackSimpleEvent("User_Let's Chat Zendesk_Clicked");
  record('showConversations', { tags: ['default'] });
  if (localServer) liveChatScreen.set({ ...liveChatScreen.get(), isOpen: true });
  else showDialog('Live chat', 'Our support team is not connected to this copy of Nolu.');
}
