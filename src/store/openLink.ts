import { Linking } from 'react-native';
import { getHost } from '#/utils/links';
import { report } from './report';

/** Opens a link outside the app and returns whether it did; a failure is reported with the given text. */
export async function openLink(link: string, failure: string) {
  try {
    // No `canOpenURL` first: on phones it denies each app that the build doesn't name, like a bank's.
    await Linking.openURL(link);
    return true;
  } catch {
    // The error would name the whole link.
    report(`${failure} ${getHost(link)}`);
    return false;
  }
}
