import { fontFaces } from '#/constants/theme';
import { fontSources } from './fontRules';
import { whenSettled } from './scheduling';

const WEIGHTS = [100, 300, 400, 500, 600, 700, 800] as const;

/** Not as style rules, which a browser would read again whenever another style is added. */
function addFonts(sources: typeof fontSources) {
  for (const weight of WEIGHTS) {
    for (const { src, unicodeRange } of sources) {
      const options = { weight: String(weight), unicodeRange, display: 'swap' } as const;
      document.fonts.add(new FontFace(fontFaces[weight], src, options));
    }
  }
}

const isLatin = ({ alphabet }: (typeof fontSources)[number]) => alphabet === 'latin';
addFonts(fontSources.filter(isLatin));
// The first page doesn't wait for the other alphabets.
whenSettled(() => addFonts(fontSources.filter((source) => !isLatin(source))));

export const useFonts = () => true;
