// The bundler moves every module that two lazy chunks share into one `__common` script, which each of
// them waits for. Today would then wait for the chat, the web view and all else that features share.
// This step keeps only what Today or most features need in a shared script and copies the rest into the
// chunks that use it. The module runtime ignores a second definition, so each module still runs once.
import { createHash } from 'node:crypto';
import { readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

const SCRIPTS = '_expo/static/js/web';
/** The chunks that a signed-in user needs until Today is drawn. */
const UNTIL_TODAY = ['MainNavigator', 'TodayScreen'];
/** A module that this many chunks use is shared, too. */
const MANY = 9;

/** A module ends with its id and its dependencies: `},12,[3,4]);` or `},12,{"0":3,"paths":{…}});`. */
const MODULE_END = /\},(\d+),(\[[\d,nul]*\]|\{(?:"\d+":(?:\d+|null),)*"paths":\{[^{}]*\}\})\);\s*$/;

function parseModule(code) {
  const match = MODULE_END.exec(code);
  if (!match) throw new Error(`The bundler's module format has changed: …${code.slice(-80)}`);
  const { paths = {}, ...byIndex } = JSON.parse(match[2]);
  const imports = Object.values(byIndex);
  // Each `import()` has one entry among the dependencies and one in `paths`.
  for (const lazy of Object.keys(paths)) imports.splice(imports.indexOf(Number(lazy)), 1);
  return { id: Number(match[1]), imports, code: code.trimEnd() };
}

const parseChunk = (code) => code.split(/\n(?=__d\()/).map(parseModule);

/** The modules of `common` that these modules import, directly or through each other. */
function importedFrom(common, modules) {
  const found = new Set();
  const visit = ({ imports }) => {
    for (const module of imports.map((id) => common.get(id))) {
      if (!module || found.has(module)) continue;
      found.add(module);
      visit(module);
    }
  };
  modules.forEach(visit);
  return found;
}

const serialize = (modules) => modules.map(({ code }) => code).join('\n');
const chunkName = (file) => file.replace(/-[0-9a-f]{32}\.js$/, '');

/** A browser compiles each script on one thread, so half of the start-up script joins the small one before it. */
function balanceStart(scripts) {
  const [first, second] = ['__expo-metro-runtime', 'index'].map((name) =>
    [...scripts.keys()].find((file) => chunkName(file) === name),
  );
  const code = scripts.get(second);
  const middle = code.lastIndexOf('\n__d(', code.length / 2);
  scripts.set(first, scripts.get(first) + code.slice(0, middle));
  scripts.set(second, code.slice(middle));
}

/** Rewrites a web export in place. `loadChunk` loads the shared script before the first lazy chunk. */
export function splitScripts(folder) {
  const read = (file) => readFileSync(join(folder, SCRIPTS, file), 'utf8');
  const scripts = new Map(readdirSync(join(folder, SCRIPTS)).map((file) => [file, read(file)]));
  const page = join(folder, 'index.html');
  const html = readFileSync(page, 'utf8');

  const commonFile = [...scripts.keys()].find((file) => chunkName(file) === '__common');
  const common = new Map(parseChunk(scripts.get(commonFile)).map((module) => [module.id, module]));
  const lazyChunks = [...scripts]
    .filter(([file]) => !html.includes(file))
    .map(([file, code]) => {
      const modules = parseChunk(code);
      return { file, modules, imported: importedFrom(common, modules) };
    });

  const untilToday = UNTIL_TODAY.map((name) => {
    const chunk = lazyChunks.find(({ file }) => chunkName(file) === name);
    if (!chunk) throw new Error(`The build has no chunk named ${name}`);
    return chunk;
  });
  const isShared = (module) =>
    untilToday.some(({ imported }) => imported.has(module)) ||
    lazyChunks.filter(({ imported }) => imported.has(module)).length >= MANY;
  const shared = new Set([...common.values()].filter(isShared));
  for (const { file, modules, imported } of lazyChunks) {
    const copies = [...imported].filter((module) => !shared.has(module));
    scripts.set(file, serialize([...copies, ...modules]));
  }
  // `__common` itself stays, for an `import()` of a module that is in it.
  const sharedFile = commonFile.replace('__common', '__shared');
  scripts.set(sharedFile, serialize([...shared]));
  balanceStart(scripts);

  // Scripts are cached by name for ever, and their contents now depend on each other.
  const version = createHash('md5')
    .update([...scripts.values()].join())
    .digest('hex')
    .slice(0, 8);
  const withVersion = (text) => text.replace(/(-[0-9a-f]{32})\.js\b/g, `$1-${version}.js`);
  for (const [file, code] of scripts) {
    rmSync(join(folder, SCRIPTS, file), { force: true });
    writeFileSync(join(folder, SCRIPTS, withVersion(file)), withVersion(code));
  }
  writeFileSync(
    page,
    withVersion(html.replace(`${commonFile}" defer`, `${sharedFile}" type="later"`)),
  );
}
