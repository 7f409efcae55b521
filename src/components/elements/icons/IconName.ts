import type { glyphs } from './generated/pictures';
import type { pictures } from './pictures.mjs';

type Each<Names> = Names extends `${infer First}, ${infer Others}` ? First | Each<Others> : Names;

/** Picture names, which the API also sends. */
export type IconName = Each<keyof typeof pictures>;

/** The app's one-colour icons. */
export type GlyphName = keyof typeof glyphs;

/** Accepts any picture name from the API; unknown names render the generic icon. */
export const toIconName = (name: string) => name as IconName;
