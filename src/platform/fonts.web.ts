import { Asset } from 'expo-asset';
import { fontFiles } from './fontFiles';

// Browsers load each face on first use and show a fallback font meanwhile.
const faces = Object.entries(fontFiles).map(
  ([name, file]) =>
    `@font-face { font-family: "${name}"; src: url("${Asset.fromModule(file).uri}"); font-display: swap }`,
);
const sheet = document.createElement('style');
sheet.textContent = faces.join('\n');
document.head.append(sheet);

export const useFonts = () => true;
