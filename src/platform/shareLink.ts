import { Share } from 'react-native';
import { isIos } from './device';
import type { ShareLink } from './shareLink.types';

export const shareLink: ShareLink = async (url, message) => {
  // Android ignores `url`.
  await Share.share(isIos ? { url, message } : { url, message: message ?? url });
  return 'shared';
};
