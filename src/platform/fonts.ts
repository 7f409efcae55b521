import { useFonts as useFontFiles } from 'expo-font';
import { fontFiles } from './fontFiles';

/** True once the app's faces are there; when they can't be read, the device's own serve. */
export function useFonts() {
  const [isLoaded, error] = useFontFiles(fontFiles);
  return isLoaded || error !== null;
}
