// npm start: everything on one address. With --dev the bundler serves the app, and changes show at once.
import { buildForBrowser, install, keepTogether, port, start, startServer } from './project.mjs';

const options = process.argv.slice(2).filter((option) => option !== '--dev');
const isDev = process.argv.includes('--dev');

await install();
if (isDev) {
  const bundler = String(port + 1);
  const env = { LOCAL_SERVER_PORT: port };
  keepTogether([
    start('expo', ['start', '--port', bundler], { env }),
    startServer(['--bundler', `http://localhost:${bundler}`, ...options], ['--watch']),
  ]);
} else {
  await buildForBrowser();
  keepTogether([startServer(options)]);
}
