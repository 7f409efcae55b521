import { AccessibilityInfo } from 'react-native';

/** Speaks to screen readers about a change that is only seen. */
export const announce = (text: string) => AccessibilityInfo.announceForAccessibility(text);
