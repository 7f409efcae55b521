// npm run bench [name]: prints each measurement and its limit, for all benchmarks or the named one.
// Each file in scripts/bench prints one JSON line per measurement: { figure, value, unit, atMost }.
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { read, root, run } from './processes.mjs';
import { buildForBrowser, ignoreBuildSettings, install } from './project.mjs';

const names = readdirSync(join(root, 'scripts/bench'))
  .filter((file) => file.endsWith('.ts'))
  .map((file) => file.replace('.ts', ''));
const [wanted] = process.argv.slice(2);
if (wanted && !names.includes(wanted)) {
  console.error(`There is no benchmark "${wanted}". Choose from: ${names.join(', ')}`);
  process.exit(1);
}

ignoreBuildSettings();
await install();
await buildForBrowser();

await run('tsx', ['scripts/bench/tools/browserName.ts']);

for (const name of wanted ? [wanted] : names) {
  const lines = (await read('tsx', [`scripts/bench/${name}.ts`])).trim().split('\n');
  for (const { figure, value, unit, atMost } of lines.map((line) => JSON.parse(line))) {
    const isTooMuch = value > atMost;
    console.log(`${figure}: ${value} ${unit}, at most ${atMost}${isTooMuch ? '  TOO MUCH' : ''}`);
    if (isTooMuch) process.exitCode = 1;
  }
}
