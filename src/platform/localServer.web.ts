import { buildKeys } from './buildKeys';

/** In the browser the local server is the one that served this page. */
export const localServer: string | undefined = buildKeys.API_HOST
  ? undefined
  : globalThis.location?.origin;
