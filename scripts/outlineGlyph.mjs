// Reads the outline of an icon font's glyph, so that the app needn't load the font.
import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { join } from 'node:path';
import opentype from 'opentype.js';

/** The view box size of all glyphs. */
const SIZE = 512;

/** `root` is the project's folder, below which the icon fonts are installed. */
export function createOutliner(root) {
  const folder = join(
    createRequire(join(root, 'package.json')).resolve('@expo/vector-icons/package.json'),
    '../build/vendor/react-native-vector-icons',
  );
  const fonts = {};
  const read = (family) => ({
    codes: JSON.parse(readFileSync(join(folder, 'glyphmaps', `${family}.json`), 'utf8')),
    font: opentype.parse(
      new Uint8Array(readFileSync(join(folder, 'Fonts', `${family}.ttf`))).buffer,
    ),
  });

  return (family, name) => {
    fonts[family] ??= read(family);
    const { codes, font } = fonts[family];
    if (!(name in codes)) throw new Error(`glyphs.mjs: ${family} has no glyph "${name}"`);
    const glyph = font.charToGlyph(String.fromCodePoint(codes[name]));
    // Centres the glyph as a line of text would.
    const scale = SIZE / font.unitsPerEm;
    const x = (SIZE - glyph.advanceWidth * scale) / 2;
    const y = (SIZE + (font.ascender + font.descender) * scale) / 2;
    return glyph.getPath(x, y, SIZE).toPathData(0);
  };
}
