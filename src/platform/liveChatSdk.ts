import { buildKeys } from './buildKeys';
import { hasSdk } from './hasSdk';
import type { LiveChatSdk } from './liveChatSdk.types';

function freshchat(): LiveChatSdk {
  const sdk: typeof import('react-native-freshchat-sdk') = require('react-native-freshchat-sdk');
  const { Freshchat, FreshchatConfig, FreshchatUser, FreshchatMessage, ConversationOptions } = sdk;
  return {
    init: () =>
      Freshchat.init(new FreshchatConfig(buildKeys.FRESHCHAT_APP_ID, buildKeys.FRESHCHAT_APP_KEY)),
    // Android throws for a missing field, but takes null.
    setUser({ firstName = null, lastName = null, email = null, phone = null }, onError) {
      const user = Object.assign(new FreshchatUser(), { firstName, lastName, email, phone });
      Freshchat.setUser(user, onError);
    },
    resetUser: Freshchat.resetUser,
    sendMessage: (tag, message) =>
      Freshchat.sendMessage(Object.assign(new FreshchatMessage(), { tag, message })),
    showConversations: (tags) =>
      Freshchat.showConversations(Object.assign(new ConversationOptions(), { tags })),
  };
}

/** Undefined in a build without the service's keys. */
export const liveChatSdk = hasSdk('freshchat') ? freshchat() : undefined;
