import { showDialog } from '#/utils/dialogs';
import { trackEvent } from './analytics';
import { trackSimpleEvent } from './marketing';
import { recordServiceCall } from './serviceCalls';

/**
 * Live chat with support. The SDK needs an account, so calls are only recorded and opening the
 * chat shows a notice that it is not connected.
 */
const record = (call: string, ...args: unknown[]) => recordServiceCall('liveChat', call, ...args);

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

export const resetUserLiveChat = () => record('resetUser');

/** Starts the conversation with a message from the user. */
export const sendLiveChatMessage = (text: string) =>
  record('sendMessage', { tag: 'channel-tag', text });

export function showChatDialog() {
  trackEvent('open_live_chat');
  trackSimpleEvent("User_Let's Chat Zendesk_Clicked");
  record('showConversations', { tags: ['default'] });
  showDialog('Live chat', 'Our support team is not connected to this copy of Nolu.');
}
