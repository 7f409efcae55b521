import { USER_KEY } from '#/constants/storageKeys';
import { savedStorage, tabStorage } from './browserStorage';
import type { TabMemory } from './tabMemory.types';

type Values = Partial<Record<string, unknown>>;

const KEY = 'TAB_MEMORY';

const readers = new Map<string, () => unknown>();

function parse(text: string | null): Values {
  try {
    return JSON.parse(text ?? '') ?? {};
  } catch {
    return {};
  }
}

/** Someone else may have signed in since, in another tab. */
function readSaved() {
  const values = parse(tabStorage.getItem(KEY));
  tabStorage.removeItem(KEY);
  return values.userId && values.userId === parse(savedStorage.getItem(USER_KEY)).id ? values : {};
}

let saved = readSaved();

function save() {
  const values = { ...saved };
  // What hasn't loaded since the last reload has no value yet.
  for (const [name, read] of readers) values[name] = read() ?? saved[name];
  if (values.userId) tabStorage.setItem(KEY, JSON.stringify(values));
}

addEventListener('pagehide', save);
// Phones' browsers close a hidden tab without another event, and reload it once it is shown.
document.addEventListener('visibilitychange', save);

export const tabMemory: TabMemory = {
  get: (name) => saved[name],
  keep(name, read) {
    readers.set(name, read);
    return () => {
      readers.delete(name);
      delete saved[name];
    };
  },
  forget() {
    saved = {};
    // With what she has typed in the shop.
    tabStorage.clear();
    // The browser lists the addresses that this page has loaded, such as that of her ID photo.
    performance.clearResourceTimings();
  },
};
