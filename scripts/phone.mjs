// npm run android, npm run ios: builds for a device or simulator and starts the local server.
import { install, port, runTogether, start, startServer } from './project.mjs';

await install();
runTogether([
  startServer(['--lan']),
  start('expo', [`run:${process.argv[2]}`], { env: { LOCAL_SERVER_PORT: String(port) } }),
]);
