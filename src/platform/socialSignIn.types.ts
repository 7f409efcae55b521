import type { SOCIAL_LOGIN_PLATFORMS } from '#/constants/accounts';

export type SocialPlatform = keyof typeof SOCIAL_LOGIN_PLATFORMS;

/** What the server needs to sign in the owner of a social account. */
export type SocialCredential = {
  token: string;
  clientId: string;
  /** Apple only, whose tokens hold no name. */
  name?: string;
  preferredName?: string;
};

export type SocialProvider = {
  /** Resolves to undefined when the user cancels. */
  signIn(onPermissionsDeclined: () => void): Promise<SocialCredential | undefined>;
  signOut?(): Promise<void>;
};

/** The providers that work in this build and on this device. */
export type SocialProviders = Partial<Record<SocialPlatform, SocialProvider>>;
