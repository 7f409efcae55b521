import { type TurboModule, TurboModuleRegistry } from 'react-native';
import { buildKeys } from './buildKeys';

interface SourceCode extends TurboModule {
  getConstants(): { scriptURL: string | null };
}

/** While the app is worked on, it loads its code from the computer that runs the server too. */
function findComputer() {
  const code = TurboModuleRegistry.getEnforcing<SourceCode>('SourceCode').getConstants();
  return code.scriptURL?.match(/^https?:\/\/([^/:]+)/)?.[1] ?? 'localhost';
}

/** Where the local server answers, for a build without addresses of its own. */
export const localServer = buildKeys.API_HOST
  ? undefined
  : `http://${findComputer()}:${buildKeys.LOCAL_SERVER_PORT ?? 4010}`;
