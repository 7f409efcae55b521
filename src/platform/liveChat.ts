import { showDialog } from '#/utils/dialogs';
import { trackEvent } from './analytics';
import { trackSimpleEvent } from './marketing';
import { recordServiceCall } from './serviceCalls';

/**
 * The live chat with the support team. Its SDK brings its own screens and needs its owner's account,
 * so here its calls are reported, and who opens the chat is told that nobody is there.
 */
const tell = (call: string, ...args: unknown[]) => recordServiceCall('liveChat', call, ...args);

export const initLiveChat = () => tell('init');

export function setUserPropsLiveChat(user: {
  firstName?: string;
  lastName?: string;
  email?: string;
  phoneNumber?: string;
}) {
  const { firstName, lastName, email, phoneNumber } = user;
  tell('setUser', { firstName, lastName, email, phone: phoneNumber });
}

export const resetUserLiveChat = () => tell('resetUser');

/** Begins the conversation with her own words. */
export const sendLiveChatMessage = (text: string) =>
  tell('sendMessage', { tag: 'channel-tag', text });

export function showChatDialog() {
  trackEvent('open_live_chat');
  trackSimpleEvent("User_Let's Chat Zendesk_Clicked");
  tell('showConversations', { tags: ['default'] });
  showDialog('Live chat', 'Our support team is not connected to this copy of Nolu.');
}
