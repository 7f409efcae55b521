import type { IconName } from '#/constants/IconName';
import type { GlyphName } from './GlyphName';
import { glyphs, pictures } from './generated/pictures';
import type { Picture } from './Picture';

/** Phones bundle all pictures. */
export const preloadPictures = () => undefined;

/** The API may name a picture that this version of the app doesn't have. */
export function usePicture(name: IconName): Picture | undefined {
  return pictures[name] ?? pictures['generic-icon'];
}

/** The outline of a one-colour icon. */
export const useGlyph = (name: GlyphName): string | undefined => glyphs[name];
