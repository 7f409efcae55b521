// Takes the app's pictures out of the installed icon sets, as named in pictures.mjs, into a module that draws quickly.
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { pictures } from '../src/components/elements/icon/pictures.mjs';
import { fingerprint, root, whenChanged } from './project.mjs';

const folder = 'src/components/elements/icon/generated';
const sources = [
  'scripts/pictures.mjs',
  'src/components/elements/icon/pictures.mjs',
  'package-lock.json',
];
const start = ['nolu-logo-v2', 'home', 'home-active'];

const sets = {};
function icon(source) {
  const [set, name] = source.split(':');
  sets[set] ??= JSON.parse(
    readFileSync(join(root, 'node_modules/@iconify-json', set, 'icons.json'), 'utf8'),
  );
  const found = sets[set].icons[`${name}-duotone`];
  if (!found) throw new Error(`pictures.mjs: there is no icon ${source}`);
  return {
    size: sets[set].width,
    paths: [...found.body.matchAll(/ d="([^"]+)"/g)].map((path) => path[1]),
  };
}

function draw([source]) {
  const { size, paths } = icon(source);
  return { size, layers: paths.map((d, index) => ({ d, fill: index ? 'outerSpace' : 'karry' })) };
}

await whenChanged(`${folder}/.made`, fingerprint(sources), () => {
  const drawn = Object.fromEntries(
    Object.entries(pictures).flatMap(([names, picture]) => {
      const drawing = draw(picture);
      return names.split(', ').map((name) => [name, drawing]);
    }),
  );
  const write = (file, kind, content) =>
    writeFileSync(
      join(root, folder, `${file}.ts`),
      `import type { IconName } from '../IconName';\nimport type { Picture } from '../Picture';\n\nexport const ${file}: ${kind} = ${JSON.stringify(content)};\n`,
    );
  mkdirSync(join(root, folder), { recursive: true });
  write('pictures', 'Record<IconName, Picture>', drawn);
  write(
    'startPictures',
    'Partial<Record<IconName, Picture>>',
    Object.fromEntries(start.map((name) => [name, drawn[name]])),
  );
});
