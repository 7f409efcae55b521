import * as imported from 'pusher-js';
import { buildKeys } from '#/platform/buildKeys';
import { localServer } from '#/platform/localServer';

type Pusher = typeof imported.default;

// The package's build for phones has a named export only, although its types promise a default.
const exported: { Pusher?: Pusher; default: Pusher } = imported;
const Pusher = exported.Pusher ?? exported.default;

const TRANSPORTS = ['ws', 'wss', 'xhr_streaming', 'xhr_polling', 'sockjs'] as const;

function configuredService(key: string) {
  const transports = (buildKeys.PUSHER_ENABLED_TRANSPORTS || 'wss,ws').split(',');
  return {
    key,
    endpoint: buildKeys.PUSHER_AUTH_ENDPOINT ?? '',
    wsHost: buildKeys.PUSHER_WS_HOST,
    wsPort: Number(buildKeys.PUSHER_WS_PORT) || 80,
    wssPort: Number(buildKeys.PUSHER_WSS_PORT) || 443,
    forceTLS: Boolean(buildKeys.PUSHER_FORCE_TLS),
    disableStats: Boolean(buildKeys.PUSHER_DISABLE_STATS),
    enabledTransports: transports.flatMap((name) => TRANSPORTS.filter((known) => known === name)),
  };
}

function localService(origin: string) {
  const { protocol, hostname, port } = new URL(origin);
  return {
    key: 'local',
    endpoint: `${origin}/realtime/auth`,
    wsHost: hostname,
    wsPath: '/realtime',
    wsPort: Number(port) || 80,
    wssPort: Number(port) || 443,
    forceTLS: protocol === 'https:',
    enabledTransports: [TRANSPORTS[0]],
  };
}

/** Opens a connection for a signed-in user. A build without a realtime service gets none. */
export function initPusher(token: string) {
  const service = localServer
    ? localService(localServer)
    : buildKeys.PUSHER_APP_KEY && configuredService(buildKeys.PUSHER_APP_KEY);
  if (!service) return undefined;

  const { key, endpoint, ...options } = service;
  return new Pusher(key, {
    ...options,
    // Required by the client, and unused when a host is given.
    cluster: '',
    channelAuthorization: {
      transport: 'ajax',
      endpoint,
      headers: { Authorization: `Bearer ${token}` },
    },
  });
}
