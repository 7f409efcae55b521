// While the app is worked on, the bundler answers for the local server too: everything is on one address,
// for browsers and phones alike.
const { request } = require('node:http');

const port = process.env.LOCAL_SERVER_PORT;
const OF_SERVER = /\/api\/v1\/|^\/(account|dev|ip|reachable)\b/;

/** Hands a request on, and says from whom it came. */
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
