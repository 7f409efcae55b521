import { buildKeys } from './buildKeys';

/** In the browser the local server is the one that served this page. */
export const localServer = buildKeys.API_HOST ? undefined : globalThis.location?.origin;
