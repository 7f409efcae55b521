// Bundles the phone apps as their native builds do, and runs both against a local server.
import { join } from 'node:path';
import { root, run } from '../scripts/processes.mjs';
import { ignoreBuildSettings } from '../scripts/project.mjs';
import { createServer } from '../server/app.ts';
import { MORNING } from '../server/time/testTime.ts';

const COMPILERS = 'node_modules/hermes-compiler/hermesc';
const compiler = `${COMPILERS}/${process.platform === 'darwin' ? 'osx' : 'linux64'}-bin/hermesc`;

ignoreBuildSettings();
for (const platform of ['android', 'ios']) {
  console.log(`Bundling and starting the ${platform} app...`);
  const bundle = join(root, `build/phones/${platform}.js`);
  const output = ['--bundle-output', bundle, '--sourcemap-output', `${bundle}.map`];
  await run(
    'expo',
    ['export:embed', '--platform', platform, '--dev=false', '--minify=false', ...output],
    { stdio: ['ignore', 'ignore', 'inherit'] },
  );
  // Only to see that it compiles: Node.js runs the JavaScript.
  await run(join(root, compiler), ['-O', '-w', '-emit-binary', '-out', `${bundle}.hbc`, bundle]);

  const server = await createServer();
  const address = await server.listen({ port: 0, host: '127.0.0.1' });
  await server.inject({ method: 'POST', url: '/dev/reset', payload: { now: MORNING } });
  await run('node', ['.ci/phone.js', bundle, address, MORNING], { env: { TZ: 'Asia/Singapore' } });
  await server.close();
}
