// npm start: serves the app and the API on one port. With --dev the bundler serves it, with hot reload.
import { checkPorts } from './ports.mjs';
import { runTogether, start } from './processes.mjs';
import { buildForBrowser, install, port, startServer } from './project.mjs';

const options = process.argv.slice(2).filter((option) => option !== '--dev');
const isDev = process.argv.includes('--dev');
const apiPort = port + 1;

// Before anything slow.
await checkPorts(...(isDev ? [port, apiPort] : [port]));
await install();
if (isDev) {
  runTogether([
    start('expo', ['start', '--localhost', '--port', String(port)], {
      env: { LOCAL_SERVER_PORT: String(apiPort) },
      interactive: true,
    }),
    startServer(['--api-port', String(apiPort), ...options], true),
  ]);
} else {
  const folder = await buildForBrowser();
  runTogether([startServer(['--pages', folder, ...options])]);
}
