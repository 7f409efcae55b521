import { type TurboModule, TurboModuleRegistry } from 'react-native';
import { buildKeys } from './buildKeys';

interface SourceCode extends TurboModule {
  getConstants(): { scriptURL: string | null };
}

/** While the app is worked on, the computer that its code comes from answers for the server too. */
function findLocalServer() {
  const code = TurboModuleRegistry.getEnforcing<SourceCode>('SourceCode').getConstants();
  return code.scriptURL?.match(/^https?:\/\/[^/]+/)?.[0] ?? 'http://localhost:4010';
}

/** Where the local server answers, for a build without addresses of its own. */
export const localServer = buildKeys.API_HOST ? undefined : findLocalServer();
