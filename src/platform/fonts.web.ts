import { fontFaces } from '#/constants/theme';
import { toFontRules } from './fontRules';

const WEIGHTS = [100, 300, 400, 500, 600, 700, 800] as const;

const sheet = document.createElement('style');
sheet.textContent = WEIGHTS.map((weight) => toFontRules(fontFaces[weight], weight)).join('\n');
document.head.append(sheet);

export const useFonts = () => true;
