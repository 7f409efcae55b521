import { Platform } from 'react-native';

/** A browser counts as not iOS, here and wherever the platform decides. */
export const isIos = Platform.OS === 'ios';
export const IS_IOS_17_OR_GREATER = isIos && Number.parseFloat(String(Platform.Version)) >= 17;

/** In a browser she has a mouse, which doesn't swipe, and keys that go from one control to the next. */
export const hasMouseAndKeyboard = Platform.OS === 'web';

/** As high as the navigators draw it. */
export const headerHeight = Platform.select({ ios: 44, android: 56, default: 64 });

/** The path that the app was opened at; a phone has none. */
export const initialPath = globalThis.location?.pathname;
