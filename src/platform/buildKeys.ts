import Constants from 'expo-constants';

/** The settings that `app.config.ts` took over when this build was made. */
export const buildKeys: Record<string, string | undefined> = Constants.expoConfig?.extra?.env ?? {};
