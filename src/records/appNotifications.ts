export type AppNotificationHistory = {
  id: number;
  title: string;
  body: string;
  category: number;
  sentAt: string;
  readAt?: string | null;
  /** For a chat message, the conversation's id; otherwise what the notification is about. */
  target: number;
};

export type AppNotificationSetting = {
  id: number;
  category: number;
  title: string;
  description: string;
  isActivated: boolean;
};
