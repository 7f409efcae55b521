import { buildKeys } from './buildKeys';
import { localServer } from './localServer';

export const APP_SCHEME = 'noluapp://';

const base = buildKeys.DYNAMIC_LINK || localServer;

/** Followed by a path of `links.ts`, this is a link into the app. */
export const DYNAMIC_LINK = base ? base.replace(/\/?$/, '/') : APP_SCHEME;
