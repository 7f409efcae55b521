import type { pictures } from './pictures.mjs';

type Each<Names> = Names extends `${infer First}, ${infer Others}` ? First | Each<Others> : Names;

/** The names of the app's pictures; the servers send them too. */
export type IconName = Each<keyof typeof pictures>;

/** Any text that a server sends as a picture's name: one that the app doesn't know is drawn as the generic icon. */
export const toIconName = (name: string) => name as IconName;
