import Constants from 'expo-constants';
import type { BuildKey } from '../../app.config';

/** The settings that `app.config.ts` took over when this build was made. */
export const buildKeys: Partial<Record<BuildKey, string>> = Constants.expoConfig?.extra?.env ?? {};
