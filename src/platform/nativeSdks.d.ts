// What the app uses of an SDK that has no types, and of one that only its customers install.

declare module 'react-native-freshchat-sdk' {
  export class FreshchatConfig {
    constructor(appId?: string, appKey?: string);
  }
  export class FreshchatUser {
    firstName: string | null;
    lastName: string | null;
    email: string | null;
    phone: string | null;
  }
  export class FreshchatMessage {
    tag: string;
    message: string;
  }
  export class ConversationOptions {
    tags: string[];
  }
  export const Freshchat: {
    init(config: FreshchatConfig): void;
    setUser(user: FreshchatUser, onError: (error: unknown) => void): void;
    resetUser(): void;
    sendMessage(message: FreshchatMessage): void;
    showConversations(options: ConversationOptions): void;
  };
}

declare module 'react-native-moengage' {
  export enum MoEAppStatus {
    Install,
    Update,
  }
  export class MoEProperties {
    addAttribute(name: string, value: string): void;
    addDateAttribute(name: string, isoTime: string): void;
  }
  const sdk: {
    initialize(appId?: string): void;
    setAppStatus(status: MoEAppStatus): void;
    trackEvent(name: string, properties: MoEProperties): void;
    identifyUser(id: string): void;
    setUserEmailID(email: string): void;
    setUserName(name: string): void;
    setUserBirthday(isoTime: string): void;
    setUserGender(gender: string): void;
    setUserAttribute(name: string, value: string | number | boolean): void;
    setUserAttributeISODateString(name: string, isoTime: string): void;
    passFcmPushToken(token: string): void;
    passFcmPushPayload(data: object): void;
    showInApp(): void;
    logout(): void;
  };
  export default sdk;
}
