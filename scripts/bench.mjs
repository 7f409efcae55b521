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

const figures = [];
for (const name of wanted ? [wanted] : names) {
  const lines = (await read('tsx', [`scripts/bench/${name}.ts`])).trim().split('\n');
  figures.push(...lines.map((line) => JSON.parse(line)));
}

const width = Math.max(...figures.map(({ figure }) => figure.length));
for (const { figure, value, unit, atMost } of figures) {
  const mark = value <= atMost ? '' : '  TOO MUCH';
  console.log(
    `${figure.padEnd(width)}  ${`${value} ${unit}`.padStart(10)}  at most ${atMost}${mark}`,
  );
}
if (figures.some(({ value, atMost }) => value > atMost)) process.exitCode = 1;
