// npm start: serves the app and the API on one port. With --dev the bundler serves it, with hot reload.
import { buildForBrowser, install, port, runTogether, start, startServer } from './project.mjs';

const options = process.argv.slice(2).filter((option) => option !== '--dev');
const isDev = process.argv.includes('--dev');

await install();
if (isDev) {
  const apiPort = String(port + 1);
  runTogether([
    start('expo', ['start', '--localhost', '--port', String(port)], {
      env: { LOCAL_SERVER_PORT: apiPort },
    }),
    startServer(['--api-port', apiPort, ...options], true),
  ]);
} else {
  await buildForBrowser();
  runTogether([startServer(options)]);
}
