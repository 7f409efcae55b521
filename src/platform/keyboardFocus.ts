import { AccessibilityInfo, type ViewInstance } from 'react-native';

/** Leads screen readers to a control. */
export function focusControl(control: ViewInstance) {
  AccessibilityInfo.sendAccessibilityEvent(control, 'focus');
  // Android's screen reader ignores the first one after a sheet has closed.
  AccessibilityInfo.sendAccessibilityEvent(control, 'focus');
}

/** Phones and their screen readers move to a new page themselves. */
export const focusPage = () => undefined;
export const keepFocus = () => undefined;
export const openDialog = (_id: string) => undefined;
export const focusPagerPage = (_page: unknown) => false;
export const focusFrame = (_frame: unknown) => undefined;
