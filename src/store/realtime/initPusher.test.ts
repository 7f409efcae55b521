import { buildKeys } from '#/platform/buildKeys';
import { initPusher } from './initPusher';

// Jest would load the package's build for Node.js, which has other exports than the phones' one.
jest.mock('pusher-js', () => require('pusher-js/dist/react-native/pusher'));
jest.mock('#/platform/localServer', () => ({ localServer: undefined }));
jest.mock('#/platform/buildKeys', () => ({ buildKeys: {} }));

const openSocket = jest.fn(() => ({ close: () => undefined }));
Object.defineProperty(globalThis, 'WebSocket', { value: openSocket });

test('a build without a realtime service opens no connection', () => {
  expect(initPusher('token')).toBeUndefined();
});

test.each([
  [{}, 'ws://live.example.com:80/app/key'],
  [{ PUSHER_WS_PORT: '6001' }, 'ws://live.example.com:6001/app/key'],
  [{ PUSHER_FORCE_TLS: 'false', PUSHER_WSS_PORT: 'x' }, 'wss://live.example.com:443/app/key'],
])('with %j the client connects to %s', (keys, url) => {
  Object.assign(buildKeys, { PUSHER_APP_KEY: 'key', PUSHER_WS_HOST: 'live.example.com', ...keys });
  initPusher('token')?.disconnect();
  expect(openSocket).toHaveBeenLastCalledWith(expect.stringContaining(url));
});
