import { Platform } from 'react-native';

/** A browser counts as not iOS, here and wherever the platform decides. */
export const isIos = Platform.OS === 'ios';
export const IS_IOS_17_OR_GREATER = isIos && Number.parseFloat(String(Platform.Version)) >= 17;
