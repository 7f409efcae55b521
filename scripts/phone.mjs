// npm run android, npm run ios: builds for a phone or its simulator, with the local server beside it.
import { join } from 'node:path';
import { install, keepTogether, port, start, startServer } from './project.mjs';

const [system] = process.argv.slice(2);

await install();
if (system === 'android') {
  // A phone on a cable finds this computer's server under the same number.
  const adb = join(process.env.ANDROID_HOME ?? '', 'platform-tools/adb');
  const reverse = start(adb, ['wait-for-device', 'reverse', `tcp:${port}`, `tcp:${port}`]);
  reverse.on('error', () => console.log('Set ANDROID_HOME to the folder of the Android SDK.'));
}
keepTogether([
  startServer(),
  start('expo', [`run:${system}`], { env: { LOCAL_SERVER_PORT: port } }),
]);
