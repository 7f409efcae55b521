import cyrillicExt from '@fontsource-variable/inter/files/inter-cyrillic-ext-wght-normal.woff2';
import cyrillic from '@fontsource-variable/inter/files/inter-cyrillic-wght-normal.woff2';
import greekExt from '@fontsource-variable/inter/files/inter-greek-ext-wght-normal.woff2';
import greek from '@fontsource-variable/inter/files/inter-greek-wght-normal.woff2';
import latinExt from '@fontsource-variable/inter/files/inter-latin-ext-wght-normal.woff2';
import latin from '@fontsource-variable/inter/files/inter-latin-wght-normal.woff2';
import vietnamese from '@fontsource-variable/inter/files/inter-vietnamese-wght-normal.woff2';
import ranges from '@fontsource-variable/inter/unicode.json';

/** Each file holds all weights of some alphabets. Where two have a letter, the later one is used. */
const FILES = {
  'cyrillic-ext': cyrillicExt,
  cyrillic,
  'greek-ext': greekExt,
  greek,
  vietnamese,
  'latin-ext': latinExt,
  latin,
} satisfies Record<keyof typeof ranges, string>;

const ALPHABETS = Object.keys(FILES) as (keyof typeof FILES)[];

/** A browser loads a file when a text first has one of its letters; `index.html` preloads `latin`. */
export const fontSources = ALPHABETS.map((alphabet) => ({
  alphabet,
  src: `url("${FILES[alphabet]}") format("woff2"), local("Arial")`,
  unicodeRange: ranges[alphabet],
}));

export const toFontRules = (family: string, weight: string) =>
  fontSources
    .map(
      ({ src, unicodeRange }) => `@font-face {
  font-family: "${family}";
  font-weight: ${weight};
  src: ${src};
  unicode-range: ${unicodeRange};
  font-display: swap;
}`,
    )
    .join('\n');
