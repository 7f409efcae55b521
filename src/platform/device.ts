import { Platform } from 'react-native';

/** False in every browser, including Safari on iOS. */
export const isIos = Platform.OS === 'ios';
export const IS_IOS_17_OR_GREATER = isIos && Number.parseFloat(String(Platform.Version)) >= 17;

export const isBrowser = Platform.OS === 'web';

/** Browsers need alternatives to swiping, and keyboard navigation. */
export const hasMouseAndKeyboard = Platform.OS === 'web';

/** The default header height of React Navigation. */
export const headerHeight = Platform.select({ ios: 44, android: 56, default: 64 });

/** The URL path at start-up; undefined on phones. */
export const initialPath = globalThis.location?.pathname;

/** The user has asked her browser to load no more than she opens. */
export const isSavingData = isBrowser && Reflect.get(navigator, 'connection')?.saveData === true;
