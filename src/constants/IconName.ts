import type { pictures } from './pictures.mjs';

type Each<Names> = Names extends `${infer First}, ${infer Others}` ? First | Each<Others> : Names;

/** Picture names, which the API also sends. One that this version lacks renders the generic icon. */
export type IconName = Each<keyof typeof pictures>;
