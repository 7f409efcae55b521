import { Share } from 'react-native';
import { isIos } from './device';
import type { ShareLink } from './shareLink.types';

export const shareLink: ShareLink = async (url) => {
  // Android ignores `url`.
  await Share.share(isIos ? { url } : { url, message: url });
  return 'shared';
};
