// npm run android, npm run ios: builds for a phone or its simulator, with the local server beside it.
import { install, run, start } from './project.mjs';

await install();
const server = start('tsx', ['server/main.ts']);
process.once('exit', () => server.kill());
await run('expo', [`run:${process.argv[2]}`]);
