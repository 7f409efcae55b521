import Constants from 'expo-constants';
import { buildKeys } from './buildKeys';

const PORT = 4010;

/**
 * Where the local server answers, for a build without addresses of its own.
 * Expo's development host is the computer that runs it, so a phone on the same network finds it there.
 */
function findLocalServer() {
  if (buildKeys.API_HOST) return undefined;
  const computer = Constants.expoConfig?.hostUri?.split(':')[0] ?? 'localhost';
  return `http://${computer}:${PORT}`;
}

export const localServer: string | undefined = findLocalServer();
