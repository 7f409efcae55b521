import Constants from 'expo-constants';
import type { SdkName } from '../../scripts/nativeSdks';

const included: SdkName[] = Constants.expoConfig?.extra?.sdks ?? [];

/**
 * Whether this build has a native SDK. Without it the SDK's package crashes the app as it loads,
 * even inside a try block, so `require` it only behind this check.
 */
export const hasSdk = (name: SdkName) => included.includes(name);
