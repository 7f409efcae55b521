import { sleep } from '#/utils/sleep';

const ATTEMPTS = 3;
const PAUSE_MS = 1_000;
const CHECK_TIMEOUT_MS = 3_000;
const FAILURE = "We couldn't load this part of Nolu. Please check your connection.";

let shared: Promise<void> | undefined;

/** The chunk shared by lazy features, which the build defers in index.html. Its name changes with each build. */
const findPlaceholder = () => document.querySelector<HTMLScriptElement>('script[type="later"]');

function loadShared() {
  const placeholder = findPlaceholder();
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

/** Reloads a page that was left open while a new version replaced its scripts. */
export async function reloadIfOutdated() {
  const script = findPlaceholder()?.getAttribute('src');
  if (!script) return;
  const page = await fetch('/', {
    cache: 'no-store',
    headers: { accept: 'text/html' },
    signal: AbortSignal.timeout(CHECK_TIMEOUT_MS),
  });
  if (page.ok && !(await page.text()).includes(script)) location.reload();
}
