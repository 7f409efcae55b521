const { connect } = require('node:net');

const patched = new WeakSet();

/**
 * Makes the bundler's HTTP server pass the local server's WebSocket connections on to `port`.
 * The bundler closes those that it doesn't know, so its own listeners must not see them.
 */
module.exports = function forwardUpgrades(server, port) {
  if (patched.has(server)) return;
  patched.add(server);
  const bundlerListeners = server.listeners('upgrade');

  server.removeAllListeners('upgrade').on('upgrade', (request, socket, head) => {
    if (!request.url.startsWith('/realtime/')) {
      for (const listener of bundlerListeners) listener.call(server, request, socket, head);
      return;
    }
    const headers = Object.entries(request.headers).map(([name, value]) => `${name}: ${value}\r\n`);
    const upstream = connect(port);
    upstream.write(`GET ${request.url} HTTP/1.1\r\n${headers.join('')}\r\n`);
    upstream.write(head);
    socket.pipe(upstream).pipe(socket);
    socket.on('error', () => upstream.destroy());
    upstream.on('error', () => socket.destroy());
  });
};
