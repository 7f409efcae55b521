/** Loads code that the app's start does without: every `import()` goes through here. */
export const loadChunk = <Code>(load: () => Promise<Code>) => load();
