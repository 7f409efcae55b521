import type { LiveChatSdk } from './liveChatSdk.types';

export const liveChatSdk: LiveChatSdk | undefined = undefined;
