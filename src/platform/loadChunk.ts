/** Wraps every dynamic `import()`; the web version adds retries. */
export const loadChunk = <Code>(load: () => Promise<Code>) => load();
