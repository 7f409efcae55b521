import { setStringAsync } from 'expo-clipboard';
import type { ShareLink } from './shareLink.types';

export const shareLink: ShareLink = async (url, message) => {
  if (!navigator.share) {
    if (!(await setStringAsync(message ?? url))) throw new Error('The clipboard is not available');
    return 'copied';
  }
  try {
    await navigator.share(message ? { text: message } : { url });
  } catch (error) {
    // Closing the sheet without sharing is not a failure.
    if (!(error instanceof DOMException && error.name === 'AbortError')) throw error;
  }
  return 'shared';
};
