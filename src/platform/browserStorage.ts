type BrowserStorage = Pick<Storage, 'getItem' | 'setItem' | 'removeItem' | 'clear'>;

/** Lasts until the page closes. */
function createMemoryStorage(): BrowserStorage {
  const values = new Map<string, string>();
  return {
    getItem: (key) => values.get(key) ?? null,
    setItem: (key, value) => void values.set(key, value),
    removeItem: (key) => void values.delete(key),
    clear: () => values.clear(),
  };
}

/** A browser that blocks a site's data throws on every access. */
function open(name: 'localStorage' | 'sessionStorage') {
  try {
    return window[name];
  } catch {
    return createMemoryStorage();
  }
}

export const savedStorage = open('localStorage');
export const tabStorage = open('sessionStorage');
