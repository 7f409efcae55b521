import { USER_KEY } from '#/constants/storageKeys';
import type { TabMemory, TabValues } from './tabMemory.types';

const KEY = 'TAB_MEMORY';

const readers = new Set<() => TabValues>();

function parse(text: string | null): TabValues {
  try {
    return JSON.parse(text ?? '') ?? {};
  } catch {
    return {};
  }
}

/** Someone else may have signed in since, in another tab. */
function readSaved() {
  const values = parse(sessionStorage.getItem(KEY));
  sessionStorage.removeItem(KEY);
  return values.userId && values.userId === parse(localStorage.getItem(USER_KEY)).id ? values : {};
}

let saved = readSaved();

function save() {
  const values = Object.assign({}, saved, ...[...readers].map((read) => read()));
  if (values.userId) sessionStorage.setItem(KEY, JSON.stringify(values));
}

addEventListener('pagehide', save);
// Phones' browsers close a hidden tab without another event, and reload it once it is shown.
document.addEventListener('visibilitychange', save);

export const tabMemory: TabMemory = {
  get: (name) => saved[name],
  keep(read) {
    readers.add(read);
    return () => {
      readers.delete(read);
    };
  },
  forget() {
    saved = {};
    sessionStorage.removeItem(KEY);
  },
};
