/** Wraps every dynamic `import()`; the web version adds retries. */
export const loadChunk = <Code>(load: () => Promise<Code>) => load();

/** Only a web page can outlive its scripts. */
export const reloadIfOutdated = async () => undefined;
