import type { glyphs } from './generated/pictures';

/** The app's one-colour icons. */
export type GlyphName = keyof typeof glyphs;
