// In development the bundler proxies the local server, so that browsers and phones need only one address.
const { request } = require('node:http');

const port = process.env.LOCAL_SERVER_PORT;
const SERVER_PATHS = /\/api\/v1\/|^\/(account|dev|ip|reachable)\b/;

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
  if (!port || !SERVER_PATHS.test(incoming.url)) return bundler(incoming, response, next);
  const forwarded = forward(incoming)
    .on('response', (received) => {
      response.writeHead(received.statusCode, received.headers);
      received.pipe(response);
    })
    .on('error', () => response.writeHead(502).end());
  incoming.pipe(forwarded);
};
