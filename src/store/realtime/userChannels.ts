import type { ConversationMessageEvent } from '#/records/realtime';
import type { AppDispatch } from '#/store/ThunkApi';

export type UserChannelListener = {
  /** Her message balance has changed. */
  onCreditUpdate?(dispatch: AppDispatch): void;
  /** Someone else wrote in one of her conversations. */
  onMessage?(dispatch: AppDispatch, message: ConversationMessageEvent['data']): void;
  /** Events may have been missed: fetch again what is loaded. */
  onReconnect?(dispatch: AppDispatch): void;
};

/**
 * Listeners on the signed-in user's two channels. A family adds its own when its module first runs,
 * beside its slice: until then it holds nothing that an event could change.
 */
export const userChannelListeners = new Set<UserChannelListener>();
