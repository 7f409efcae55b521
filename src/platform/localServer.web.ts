import { buildKeys } from './buildKeys';

function findLocalServer() {
  const { location } = globalThis;
  const port = buildKeys.LOCAL_SERVER_PORT;
  // While the app is worked on, the bundler shows it too, but has no server behind it.
  if (port && location.hostname === 'localhost' && location.port !== port) location.port = port;
  return location.origin;
}

/** In the browser the local server is the one that served this page. */
export const localServer = buildKeys.API_HOST ? undefined : findLocalServer();
