import { sleep } from '#/utils/sleep';

const ATTEMPTS = 3;
const PAUSE_MS = 1_000;
const FAILURE = 'This part of Nolu could not be loaded. Please check your connection.';

let shared: Promise<void> | undefined;

/** What several later pages share is a script of its own, which the build took out of the first page. */
function loadShared() {
  const place = document.querySelector<HTMLScriptElement>('script[type="later"]');
  return new Promise<void>((resolve, reject) => {
    if (!place) return resolve();
    const script = document.createElement('script');
    script.src = place.src;
    script.onload = () => resolve();
    script.onerror = () => {
      shared = undefined;
      reject(new Error('The shared script did not come'));
    };
    document.head.append(script);
  });
}

/** A connection that fails for a moment is not noticed. */
export async function loadChunk<Code>(load: () => Promise<Code>, attempt = 1): Promise<Code> {
  try {
    shared ??= loadShared();
    await shared;
    return await load();
  } catch (error) {
    if (attempt === ATTEMPTS) throw new Error(FAILURE, { cause: error });
    await sleep(PAUSE_MS);
    return loadChunk(load, attempt + 1);
  }
}
