// npm run android, npm run ios: builds for a phone or its simulator, with the local server beside it.
import { install, port, runTogether, start, startServer } from './project.mjs';

await install();
runTogether([
  startServer(),
  start('expo', [`run:${process.argv[2]}`], { env: { LOCAL_SERVER_PORT: String(port) } }),
]);
