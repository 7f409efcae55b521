// Generates the picture modules from the table in icon/pictures.mjs and the installed icon sets.
import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import {
  bundledPictures,
  pictures,
  wallpaperPictures,
} from '../src/components/elements/icon/pictures.mjs';
import { createComposer } from './composePicture.mjs';
import { fingerprint, root, whenChanged } from './project.mjs';

const HOME = 'src/components/elements/icon';
const SOURCES = [
  'scripts/pictures.mjs',
  'scripts/composePicture.mjs',
  `${HOME}/pictures.mjs`,
  `${HOME}/drawings.mjs`,
  'package-lock.json',
];

const compose = createComposer(root);

/** Writes a picture module, deduplicating shared shapes. */
function writeModule(name, type, content) {
  const shapes = new Map();
  const text = JSON.stringify(content)
    .replace(/"(\w+)":/g, '$1:')
    .replace(/\bd:("[^"]+")/g, (_, shape) => {
      if (!shapes.has(shape)) shapes.set(shape, shapes.size);
      return `d:s[${shapes.get(shape)}]`;
    });
  writeFileSync(
    join(root, HOME, 'generated', `${name}.ts`),
    `import type { Picture } from '../Picture';

const s = [${[...shapes.keys()].join(',\n')}] as const;
export const ${name}: ${type} = ${text};
`,
  );
}

await whenChanged(`${HOME}/generated/.made`, fingerprint(SOURCES), () => {
  const drawn = Object.fromEntries(
    Object.entries(pictures).flatMap(([names, picture]) => {
      const made = compose(picture);
      return names.split(', ').map((name) => [name, made]);
    }),
  );
  mkdirSync(join(root, HOME, 'generated'), { recursive: true });
  writeModule('pictures', 'Record<string, Picture>', drawn);
  writeModule(
    'startPictures',
    'Record<string, Picture>',
    Object.fromEntries(bundledPictures.map((name) => [name, drawn[name]])),
  );
  writeModule(
    'wallpaperPictures',
    'Record<string, Picture[]>',
    Object.fromEntries(
      Object.entries(wallpaperPictures).map(([name, shown]) => [name, shown.map(compose)]),
    ),
  );
});
