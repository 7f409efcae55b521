// Loaded into every command that a script starts, see `nodeVersion.mjs`.
const { error } = console;
console.error = (...texts) => {
  if (!String(texts[0]).includes('is outdated and unsupported')) error(...texts);
};
