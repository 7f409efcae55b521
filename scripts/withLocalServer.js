// In development the bundler proxies the local server, so that browsers and phones need only one address.
const { request } = require('node:http');

const port = process.env.LOCAL_SERVER_PORT;
const OF_SERVER = /\/api\/v1\/|^\/(account|dev|ip|reachable)\b/;

/** Forwards a request, with the client's address. */
function ask({ method, url, headers, socket }) {
  return request({
    port,
    method,
    path: url,
    headers: { ...headers, 'x-forwarded-for': socket.remoteAddress },
  });
}

module.exports = (bundler) => (asked, answer, next) => {
  if (!port || !OF_SERVER.test(asked.url)) return bundler(asked, answer, next);
  const forwarded = ask(asked)
    .on('response', (received) => {
      answer.writeHead(received.statusCode, received.headers);
      received.pipe(answer);
    })
    .on('error', () => answer.writeHead(502).end());
  asked.pipe(forwarded);
};
