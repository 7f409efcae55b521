import { buildKeys } from './buildKeys';

/** In the browser the local server is the page's origin. */
export const localServer = buildKeys.API_HOST ? undefined : globalThis.location?.origin;
