import { once } from 'node:events';
import type { AddressInfo } from 'node:net';
import { WebSocketServer } from 'ws';
import { storage } from './storage';

jest.unmock('./debuggingTool');

test('the desktop tool sees who connects, and can clear the device storage', async () => {
  const tool = new WebSocketServer({ port: 0 });
  const { port } = tool.address() as AddressInfo;
  const ws: typeof import('ws') = jest.requireActual('ws');
  Object.assign(globalThis, {
    WebSocket: class extends ws.WebSocket {
      constructor(url: string) {
        super(url.replace('9090', String(port)));
      }
    },
    XMLHttpRequest: class {},
  });
  // It warns that no bundler runs.
  jest.spyOn(console, 'warn').mockImplementation();
  await storage.set('key', 'value');

  require('./debuggingTool').connectDebuggingTool('NoluApp');
  const [socket] = await once(tool, 'connection');
  // The first message introduces the app.
  const [intro] = await once(socket, 'message');
  expect(JSON.parse(String(intro)).payload.name).toBe('NoluApp');

  socket.send(JSON.stringify({ type: 'custom', payload: { command: 'resetStore' } }));
  while (await storage.get('key')) await new Promise(setImmediate);
  socket.terminate();
  tool.close();
});
