// npm run android, npm run ios: builds for a device or simulator and starts the local server.
import { checkPorts } from './ports.mjs';
import { runTogether, start } from './processes.mjs';
import { install, port, startServer } from './project.mjs';

const [platform, ...options] = process.argv.slice(2);

await checkPorts(port);
await install();
runTogether([
  startServer(['--lan']),
  start('expo', [`run:${platform}`, ...options], {
    env: { LOCAL_SERVER_PORT: String(port) },
    interactive: true,
  }),
]);
