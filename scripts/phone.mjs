// npm run android, npm run ios: builds for a device or simulator and starts the local server.
import { existsSync, rmSync } from 'node:fs';
import { homedir } from 'node:os';
import { join } from 'node:path';
import { checkPorts } from './ports.mjs';
import { read, root, runTogether, start } from './processes.mjs';
import { install, port, startServer, whenChanged } from './project.mjs';
import stopBuild from './stopBuild.js';

const [platform, ...options] = process.argv.slice(2);

const { ANDROID_HOME = '', ANDROID_SDK_ROOT = '' } = process.env;
const defaults = ['Library/Android/sdk', 'AppData/Local/Android/Sdk', 'Android/Sdk'];
const sdks = [ANDROID_HOME, ANDROID_SDK_ROOT, ...defaults.map((path) => join(homedir(), path))];
const sdk = sdks.find((path) => existsSync(path));
if (platform === 'android' && !sdk) {
  stopBuild(
    'Install the Android SDK, or set ANDROID_HOME to its folder: https://docs.expo.dev/get-started/set-up-your-environment/',
  );
}

if (!process.env.API_HOST && options.some((option) => /release$/i.test(option))) {
  stopBuild('A release build can’t reach the local server. Set the API hosts: see the README.');
}

await checkPorts(port);
await install();
// Expo generates the native project only if there is none.
const native = await read('fingerprint', ['fingerprint:generate', '--platform', platform]);
await whenChanged(`.expo/${platform}.generated`, JSON.parse(native).hash, () =>
  rmSync(join(root, platform), { recursive: true, force: true }),
);
runTogether([
  startServer(['--lan']),
  start('expo', [`run:${platform}`, ...options], {
    env: { LOCAL_SERVER_PORT: String(port), ...(sdk && { ANDROID_HOME: sdk }) },
    interactive: true,
  }),
]);
