// Installs the packages, builds the app and starts the server. No dependencies, so that it runs before
// anything is installed.
import { createHash } from 'node:crypto';
import {
  existsSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  statSync,
  writeFileSync,
} from 'node:fs';
import { basename, join } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants } from 'node:zlib';
import { addPreloads } from './preloads.mjs';
import { root, run, runAlone, start } from './processes.mjs';
import { splitScripts } from './splitScripts.mjs';

const SETTINGS_FILE = join(root, '.env');
if (existsSync(SETTINGS_FILE)) process.loadEnvFile(SETTINGS_FILE);

function filesIn(path) {
  const full = join(root, path);
  if (!existsSync(full)) return [];
  if (statSync(full).isFile()) return [path];
  return readdirSync(full)
    .sort()
    .flatMap((name) => filesIn(join(path, name)));
}

export function fingerprint(paths, settings = []) {
  const hash = createHash('sha256').update(JSON.stringify(settings));
  for (const file of paths.flatMap(filesIn).filter((name) => !name.includes('.test.'))) {
    hash.update(file).update(readFileSync(join(root, file)));
  }
  return hash.digest('hex');
}

/** Runs a job if its inputs' fingerprint has changed since the last run. */
export async function whenChanged(stamp, current, job) {
  const file = join(root, stamp);
  if (existsSync(file) && readFileSync(file, 'utf8') === current) return;
  await job();
  mkdirSync(join(file, '..'), { recursive: true });
  writeFileSync(file, current);
}

const packagesIn = (lock) => {
  const file = join(root, lock);
  return existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')).packages : {};
};

/** Whether every non-optional package in the lock file is installed. */
function isInstalled() {
  const installed = packagesIn('node_modules/.package-lock.json');
  return Object.entries(packagesIn('package-lock.json')).every(
    ([path, { version, optional }]) =>
      path === '' || optional || installed[path]?.version === version,
  );
}

/** Installs missing packages and generates the pictures. */
export const install = () =>
  runAlone(async () => {
    if (!isInstalled()) {
      console.log('Installing the packages...');
      await run('npm', ['ci', '--loglevel=error']);
    }
    await run('node', ['scripts/pictures.mjs']);
  });

const compress = promisify(brotliCompress);
/** The best level makes scripts a tenth smaller; on the large font files it would take too long. */
const compressionOf = (file) => ({
  params: { [constants.BROTLI_PARAM_QUALITY]: file.endsWith('.js') ? 11 : 9 },
});

const APP_SOURCES = [
  'index.ts',
  'src',
  'public',
  'app.config.ts',
  'babel.config.js',
  'metro.config.js',
  'package-lock.json',
  'scripts/preloads.mjs',
  'scripts/project.mjs',
  'scripts/splitScripts.mjs',
];

/** The settings that a build for the browser contains. */
function buildSettings() {
  const files = ['app.config.ts', 'scripts/nativeSdks.js'];
  const config = files.map((file) => readFileSync(join(root, file), 'utf8')).join();
  return Object.entries(process.env)
    .filter(([key, value]) => value && config.includes(`'${key}'`))
    .sort();
}

/** Tests and measurements always use the local server, whatever the environment sets. */
export function ignoreBuildSettings() {
  for (const [key] of buildSettings()) delete process.env[key];
}

/** Builds an Expo app for the browser. */
export const exportForBrowser = (folder, options) =>
  run('expo', ['export', '--platform', 'web', '--output-dir', folder], {
    stdio: ['ignore', 'ignore', 'inherit'],
    ...options,
  });

/** Writes a compressed copy next to each compressible file. */
export async function compressFiles(folder) {
  const files = readdirSync(folder, { recursive: true }).filter((file) => /\.(js|ttf)$/.test(file));
  await Promise.all(
    files.map(async (file) => {
      const small = await compress(readFileSync(join(folder, file)), compressionOf(file));
      writeFileSync(join(folder, `${file}.br`), small);
    }),
  );
}

/**
 * Has the browser compile each script in the background while it loads, instead of during a press. Not
 * the start-up scripts: the page waits for them, and most of their functions don't run until later.
 */
function compileEagerly(folder) {
  const page = readFileSync(join(folder, 'index.html'), 'utf8');
  const files = readdirSync(folder, { recursive: true }).filter(
    (file) => file.endsWith('.js') && !page.includes(`${basename(file)}" defer`),
  );
  for (const script of files.map((file) => join(folder, file))) {
    writeFileSync(
      script,
      `//# allFunctionsCalledOnLoad
${readFileSync(script, 'utf8')}`,
    );
  }
}

/**
 * Builds the app for the browser when its sources or settings have changed, and returns the folder.
 * A build with settings has a folder of its own, which the tests leave alone.
 */
export async function buildForBrowser() {
  const settings = buildSettings();
  // Not in `dist`, which `expo export` empties.
  const folder = settings.length > 0 ? 'build/configured' : 'build/web';
  const build = async () => {
    console.log('Building the app...');
    const next = join(root, 'build/next');
    // Otherwise modules with a default export, as React Native's components, run before their first use.
    await exportForBrowser(next, { env: { EXPO_UNSTABLE_LIVE_BINDINGS: 'false' } });
    splitScripts(next);
    addPreloads(next);
    compileEagerly(next);
    await compressFiles(next);
    // Swap last, so that a running server serves the old build until the new one is complete.
    rmSync(join(root, folder), { recursive: true, force: true });
    renameSync(next, join(root, folder));
  };
  await runAlone(() => whenChanged(`${folder}/.built`, fingerprint(APP_SOURCES, settings), build));
  return folder;
}

export const port = Number(process.env.PORT || 4010);

const SERVER = ['--import', 'tsx', 'server/main.ts'];

/** Starts the local server; in watch mode it restarts when its code changes. */
export const startServer = (options = [], isWatched = false) =>
  start('node', [...(isWatched ? ['--watch'] : []), ...SERVER, ...options]);

/** Replaces the local server's data with the sample data. */
export const replaceData = () => run('node', [...SERVER, '--fresh']);
