import Constants from 'expo-constants';
import type { BuildKey } from '../../app.config';

/** The environment settings that `app.config.ts` embedded at build time. */
export const buildKeys: Partial<Record<BuildKey, string>> = Constants.expoConfig?.extra?.env ?? {};

export const customerCareEmail = buildKeys.CUSTOMER_CARE_EMAIL || 'care@nolu.example.com';
