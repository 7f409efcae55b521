type Identity = { firstName?: string; lastName?: string; email?: string; phone?: string };

/** The live-chat service, with conversation screens of its own. */
export type LiveChatSdk = {
  init(): void;
  setUser(user: Identity, onError: (error: unknown) => void): void;
  resetUser(): void;
  sendMessage(tag: string, message: string): void;
  showConversations(tags: string[]): void;
};
