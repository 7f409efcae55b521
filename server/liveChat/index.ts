import { toConversation } from '../doctorChat/conversations';
import type { Feature } from '../http/feature';
import { openSupportChat } from './support';

/**
 * Plays the service behind the app's live chat. The dev desk's "Chat reply" answers as support.
 * Real servers don't have this: there, the service's own SDK opens.
 */
export const liveChatFeature: Feature = {
  routes: {
    doctorChat(api) {
      api.post('/chats/support', async (call) => toConversation(await openSupportChat(call), call));
    },
  },
};
