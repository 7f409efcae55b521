import { type TurboModule, TurboModuleRegistry } from 'react-native';
import { buildKeys } from './buildKeys';

interface SourceCode extends TurboModule {
  getConstants(): { scriptURL: string | null };
}

/** In development the local server has the same origin as the JavaScript bundle. */
function findLocalServer() {
  const code = TurboModuleRegistry.getEnforcing<SourceCode>('SourceCode').getConstants();
  return code.scriptURL?.match(/^https?:\/\/[^/]+/)?.[0] ?? 'http://localhost:4010';
}

/** The local server's origin; undefined in builds with their own API host. */
export const localServer = buildKeys.API_HOST ? undefined : findLocalServer();
