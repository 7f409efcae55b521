// npm run bench [name]: prints each measurement and its limit, for all benchmarks or the named one.
// Each file in scripts/bench prints one JSON line per measurement: { figure, value, unit, atMost }.
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { buildForBrowser, install, read, root, run } from './project.mjs';

const [wanted] = process.argv.slice(2);
const parts = readdirSync(join(root, 'scripts/bench')).filter(
  (file) => file.endsWith('.ts') && (!wanted || file === `${wanted}.ts`),
);

await install();
await buildForBrowser();

await run('tsx', ['scripts/bench/tools/browserName.ts']);

const figures = [];
for (const part of parts) {
  const lines = (await read('tsx', [`scripts/bench/${part}`])).trim().split('\n');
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
