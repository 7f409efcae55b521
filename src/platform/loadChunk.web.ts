import { sleep } from '#/utils/sleep';

const ATTEMPTS = 3;
const PAUSE_MS = 1_000;
const FAILURE = 'This part of Nolu could not be loaded. Please check your connection.';

let shared: Promise<void> | undefined;

/** Loads the chunk shared by lazy features, which the build defers in index.html. */
function loadShared() {
  const placeholder = document.querySelector<HTMLScriptElement>('script[type="later"]');
  return new Promise<void>((resolve, reject) => {
    if (!placeholder) return resolve();
    const script = document.createElement('script');
    script.src = placeholder.src;
    script.onload = () => resolve();
    script.onerror = () => {
      shared = undefined;
      reject(new Error('The shared chunk failed to load'));
    };
    document.head.append(script);
  });
}

/** Retries, so that a brief network failure goes unnoticed. */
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
