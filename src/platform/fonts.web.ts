import { Asset } from 'expo-asset';
import { fontFiles } from './fontFiles';

// A browser fetches a face when a text first needs it, and shows the text in its own font meanwhile.
const faces = Object.entries(fontFiles).map(
  ([name, file]) =>
    `@font-face { font-family: "${name}"; src: url("${Asset.fromModule(file).uri}"); font-display: swap }`,
);
const sheet = document.createElement('style');
sheet.textContent = faces.join('\n');
document.head.append(sheet);

export const useFonts = () => true;
