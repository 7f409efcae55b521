import { setStringAsync } from 'expo-clipboard';
import type { ShareLink } from './shareLink.types';

export const shareLink: ShareLink = async (url) => {
  if (!navigator.share) {
    if (!(await setStringAsync(url))) throw new Error('The clipboard is not available');
    return 'copied';
  }
  try {
    await navigator.share({ url });
  } catch (error) {
    // Closing the sheet without sharing is not a failure.
    if (!(error instanceof DOMException && error.name === 'AbortError')) throw error;
  }
  return 'shared';
};
