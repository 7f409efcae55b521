import { useFonts as useFontFiles } from 'expo-font';
import { fontFiles } from './fontFiles';

/** True once the fonts have loaded, or failed to (the system font is then used). */
export function useFonts() {
  const [isLoaded, error] = useFontFiles(fontFiles);
  return isLoaded || error !== null;
}
