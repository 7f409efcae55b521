// Generates the picture modules from the tables in constants/pictures.mjs and icons/glyphs.mjs and the
// installed icon sets.
import { appendFileSync, mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { glyphs } from '../src/components/elements/icons/glyphs.mjs';
import { bundledPictures, pictures, wallpaperPictures } from '../src/constants/pictures.mjs';
import { createComposer } from './composePicture.mjs';
import { createOutliner } from './outlineGlyph.mjs';
import { root } from './processes.mjs';
import { fingerprint, whenChanged } from './project.mjs';

const ICON_FOLDER = 'src/components/elements/icons';
const SOURCES = [
  'scripts/pictures.mjs',
  'scripts/composePicture.mjs',
  'scripts/outlineGlyph.mjs',
  `${ICON_FOLDER}/glyphs.mjs`,
  'src/constants/pictures.mjs',
  `${ICON_FOLDER}/drawings.mjs`,
  'package-lock.json',
];

const compose = createComposer(root);
const outline = createOutliner(root);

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
    join(root, ICON_FOLDER, 'generated', `${name}.ts`),
    `import type { Picture } from '../Picture';

const s = [${[...shapes.keys()].join(',\n')}] as const;
export const ${name}: ${type} = ${text};
`,
  );
}

await whenChanged(`${ICON_FOLDER}/generated/.made`, fingerprint(SOURCES), () => {
  const drawn = Object.fromEntries(
    Object.entries(pictures).flatMap(([names, picture]) => {
      const made = compose(picture);
      return names.split(', ').map((name) => [name, made]);
    }),
  );
  mkdirSync(join(root, ICON_FOLDER, 'generated'), { recursive: true });
  writeModule('pictures', 'Record<string, Picture>', drawn);
  const outlines = Object.entries(glyphs).flatMap(([family, names]) =>
    names.map((name) => [name, outline(family, name)]),
  );
  appendFileSync(
    join(root, ICON_FOLDER, 'generated/pictures.ts'),
    `export const glyphs = ${JSON.stringify(Object.fromEntries(outlines))};\n`,
  );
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
