import { pictures } from './generated/pictures';
import type { IconName } from './IconName';
import type { Picture } from './Picture';

/** Phones bundle all pictures. */
export const preloadPictures = () => undefined;

/** The API may name a picture that this version of the app doesn't have. */
export function usePicture(name: IconName): Picture | undefined {
  return pictures[name] ?? pictures['generic-icon'];
}
