// npm run android, npm run ios: builds for a device or simulator and starts the local server.
import { existsSync } from 'node:fs';
import { homedir } from 'node:os';
import { join } from 'node:path';
import { checkPorts } from './ports.mjs';
import { runTogether, start } from './processes.mjs';
import { install, port, startServer } from './project.mjs';
import stopBuild from './stopBuild.js';

const [platform, ...options] = process.argv.slice(2);

const { ANDROID_HOME = '', ANDROID_SDK_ROOT = '' } = process.env;
const defaults = ['Library/Android/sdk', 'AppData/Local/Android/Sdk', 'Android/Sdk'];
const sdks = [ANDROID_HOME, ANDROID_SDK_ROOT, ...defaults.map((path) => join(homedir(), path))];
if (platform === 'android' && !sdks.some(existsSync)) {
  stopBuild(
    'Install the Android SDK, or set ANDROID_HOME to its folder: https://docs.expo.dev/get-started/set-up-your-environment/',
  );
}

await checkPorts(port);
await install();
runTogether([
  startServer(['--lan']),
  start('expo', [`run:${platform}`, ...options], {
    env: { LOCAL_SERVER_PORT: String(port) },
    interactive: true,
  }),
]);
