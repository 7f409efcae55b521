import type { SocialProviders } from './socialSignIn.types';

/** The providers' SDKs are for phones. */
export const socialProviders: SocialProviders = {};
