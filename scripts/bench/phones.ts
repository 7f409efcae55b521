import { readdirSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { root, run } from '../processes.mjs';
import { print } from './tools/bench';

const PLATFORMS = { android: 'Android', ios: 'iOS' };
const OUTPUT = join(root, 'build/phones');

async function main() {
  const platforms = Object.keys(PLATFORMS).flatMap((platform) => ['--platform', platform]);
  await run('expo', ['export', ...platforms, '--output-dir', OUTPUT], {
    stdio: ['ignore', 'ignore', 'inherit'],
  });

  for (const [platform, name] of Object.entries(PLATFORMS)) {
    const folder = join(OUTPUT, '_expo/static/js', platform);
    const bytes = readdirSync(folder).reduce(
      (sum, file) => sum + statSync(join(folder, file)).size,
      0,
    );
    print(`${name} bundle`, bytes / 1e6, 'MB', 9);
  }
}

main();
