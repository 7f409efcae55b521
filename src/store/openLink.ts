import { Linking } from 'react-native';
import { getHost } from '#/utils/links';
import { report } from './report';

/** Opens a link outside the app and returns whether it did; a failure is reported with the given text. */
export async function openLink(link: string, failure: string) {
  try {
    if (!(await Linking.canOpenURL(link))) return false;
    await Linking.openURL(link);
    return true;
  } catch {
    // The error would name the whole link.
    report(`${failure} ${getHost(link)}`);
    return false;
  }
}
