// npm run android, npm run ios: builds for a device or simulator and starts the local server.
import { install, port, runTogether, start, startServer } from './project.mjs';

const [platform, ...options] = process.argv.slice(2);

await install();
runTogether([
  startServer(['--lan']),
  start('expo', [`run:${platform}`, ...options], { env: { LOCAL_SERVER_PORT: String(port) } }),
]);
