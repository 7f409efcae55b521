import { Linking } from 'react-native';
import { showDialog } from '#/utils/dialogs';
import { createObservable } from '#/utils/observable';
import { trackEvent } from './analytics';
import { customerCareEmail } from './buildKeys';
import { isIos } from './device';
import { liveChatSdk } from './liveChatSdk';
import { localServer } from './localServer';
import { trackSimpleEvent } from './marketing';
import { recordServiceCall } from './serviceCalls';

/**
 * Live chat with support, through a service that brings its own screens. In a build without its keys
 * the local server plays it; with other servers, she can write an email instead.
 */
const record = (call: string, ...args: unknown[]) => recordServiceCall('liveChat', call, ...args);

/** On iOS, the service's own screens open below the app's sheets. */
export const opensBelowSheets = isIos && liveChatSdk !== undefined;

type Screen = {
  isOpen: boolean;
  /** What the app says for her as soon as the chat opens. */
  message?: string;
};

const CLOSED: Screen = { isOpen: false };

/** The chat with the local server, which `LiveChatSheet` renders. */
export const liveChatScreen = createObservable(CLOSED);
export const closeLiveChat = () => liveChatScreen.set({ ...liveChatScreen.get(), isOpen: false });

export function initLiveChat() {
  record('init');
  liveChatSdk?.init();
}

type User = { firstName?: string; lastName?: string; email?: string; phoneNumber?: string };

export function setUserPropsLiveChat(user: User, onError: (error: unknown) => void) {
  const { firstName, lastName, email, phoneNumber: phone } = user;
  record('setUser', { firstName, lastName, email, phone });
  liveChatSdk?.setUser({ firstName, lastName, email, phone }, onError);
}

export function resetUserLiveChat() {
  record('resetUser');
  liveChatSdk?.resetUser();
  liveChatScreen.set(CLOSED);
}

/** Sends a message in the user's name. Open the chat right after it. */
export function sendLiveChatMessage(message: string) {
  record('sendMessage', { tag: 'channel-tag', text: message });
  if (liveChatSdk) liveChatSdk.sendMessage('channel-tag', message);
  else liveChatScreen.set({ ...liveChatScreen.get(), message });
}

async function writeEmail(text: string) {
  try {
    await Linking.openURL(`mailto:${customerCareEmail}?body=${encodeURIComponent(text)}`);
  } catch {
    showDialog('', `We couldn't open your email app. Our address is ${customerCareEmail}.`);
  }
}

function offerEmail() {
  const { message = '' } = liveChatScreen.get();
  liveChatScreen.set(CLOSED);
  showDialog('Write to us', `Our care team answers emails to ${customerCareEmail}.`, [
    { text: 'Not now', style: 'cancel' },
    { text: 'Write an email', onPress: () => writeEmail(message) },
  ]);
}

export function showChatDialog() {
  trackEvent('open_live_chat');
  trackSimpleEvent("User_Let's Chat Zendesk_Clicked");
  record('showConversations', { tags: ['default'] });
  if (liveChatSdk) liveChatSdk.showConversations(['default']);
  else if (localServer) liveChatScreen.set({ ...liveChatScreen.get(), isOpen: true });
  else offerEmail();
}
