// npm start: serves the app and the API on one port. With --dev the bundler serves it, with hot reload.
import { checkPorts } from './ports.mjs';
import { runTogether, start } from './processes.mjs';
import { buildForBrowser, install, port, replaceData, startServer } from './project.mjs';

const isDev = process.argv.includes('--dev');
const isFresh = process.argv.includes('--fresh');
const options = process.argv.slice(2).filter((option) => !['--dev', '--fresh'].includes(option));
const apiPort = port + 1;

// Before anything slow.
await checkPorts(...(isDev ? [port, apiPort] : [port]));
await install();
const folder = isDev ? undefined : await buildForBrowser();
// A step of its own, because a watched server restarts with the same options.
if (isFresh) await replaceData();
if (isDev) {
  runTogether([
    start('expo', ['start', '--localhost', '--port', String(port)], {
      env: { LOCAL_SERVER_PORT: String(apiPort) },
      interactive: true,
    }),
    startServer(['--api-port', String(apiPort), ...options], true),
  ]);
} else {
  runTogether([startServer(['--pages', folder, ...options])]);
}
