// In development the bundler proxies the local server, so that browsers and phones need only one address.
const { request } = require('node:http');
const forwardUpgrades = require('./forwardUpgrades');

const port = process.env.LOCAL_SERVER_PORT;
const SERVER_PATHS = /\/api\/v1\/|^\/(account|media|site|uploads|dev|ip|reachable|shop|realtime)\b/;

/** Forwards a request, with the client's address. */
function forward({ method, url, headers, socket }) {
  return request({
    port,
    method,
    path: url,
    headers: { ...headers, 'x-forwarded-for': socket.remoteAddress },
  });
}

module.exports = (bundler) => (incoming, response, next) => {
  // A request is the only way to the bundler's HTTP server, and one always precedes the socket.
  if (port) forwardUpgrades(incoming.socket.server, Number(port));
  if (!port || !SERVER_PATHS.test(incoming.url)) return bundler(incoming, response, next);
  const forwarded = forward(incoming)
    .on('response', (received) => {
      response.writeHead(received.statusCode, received.headers);
      received.pipe(response);
    })
    .on('error', () => response.writeHead(502).end());
  incoming.pipe(forwarded);
};
