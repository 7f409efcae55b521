import { ACCESS_TOKEN_KEY } from '#/constants/storageKeys';
import { fontFaces } from '#/constants/theme';
import { ALPHABETS, toFontRules } from './fontRules';
import { whenSettled } from './scheduling';

const WEIGHTS = [100, 300, 400, 500, 600, 700, 800] as const;

const createSheet = (alphabets: typeof ALPHABETS) =>
  Object.assign(document.createElement('style'), {
    textContent: WEIGHTS.map((weight) => toFontRules(fontFaces[weight], weight, alphabets)).join(
      '\n',
    ),
  });

const latin = createSheet(['latin']);
document.head.append(latin);
const addOthers = () => latin.before(createSheet(ALPHABETS.filter((name) => name !== 'latin')));
// Signed out, all texts are in Latin letters, and the other rules would slow the first page.
if (localStorage.getItem(ACCESS_TOKEN_KEY)) addOthers();
else whenSettled(addOthers);

export const useFonts = () => true;
