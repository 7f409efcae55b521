// Helpers for the npm scripts. No dependencies, so that it runs before anything is installed.
import { spawn } from 'node:child_process';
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
import { delimiter, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { promisify } from 'node:util';
import { brotliCompress, constants } from 'node:zlib';
import { splitSharedChunk } from './sharedChunk.mjs';

export const root = fileURLToPath(new URL('..', import.meta.url));

const quiet = { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', EXPO_NO_DOCTOR: '1' };

/** Spawns a command with node_modules/.bin on the PATH. */
export function start(command, args = [], { env, ...options } = {}) {
  const PATH = [join(root, 'node_modules/.bin'), process.env.PATH].join(delimiter);
  return spawn(command, args, {
    cwd: root,
    stdio: 'inherit',
    shell: process.platform === 'win32',
    env: { ...process.env, ...quiet, PATH, ...env },
    ...options,
  });
}

/** Waits for a command to exit; a failure exits this script with the same code. */
async function waitForExit(child) {
  const code = await new Promise((resolve, reject) => {
    child.once('error', reject);
    child.once('close', (exitCode) => resolve(exitCode ?? 1));
  });
  if (code !== 0) process.exit(code);
}

export const run = (command, args, options) => waitForExit(start(command, args, options));

/** Runs a command and returns its output. */
export async function read(command, args) {
  const child = start(command, args, { stdio: ['ignore', 'pipe', 'inherit'] });
  let text = '';
  child.stdout.setEncoding('utf8').on('data', (piece) => {
    text += piece;
  });
  await waitForExit(child);
  return text;
}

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
export async function install() {
  if (!isInstalled()) {
    console.log('Installing the packages...');
    await run('npm', ['ci', '--loglevel=error']);
  }
  await run('node', ['scripts/pictures.mjs']);
}

const compress = promisify(brotliCompress);
/** The best level makes scripts a tenth smaller; on the large font files it would take too long. */
const compressionOf = (file) => ({
  params: { [constants.BROTLI_PARAM_QUALITY]: file.endsWith('.js') ? 11 : 9 },
});

const APP_SOURCES = [
  'index.ts',
  'src',
  'public',
  '.env',
  'app.config.ts',
  'babel.config.js',
  'metro.config.js',
  'package-lock.json',
  'scripts/project.mjs',
  'scripts/sharedChunk.mjs',
];

/** The environment settings listed in app.config.ts. */
function buildSettings() {
  const config = readFileSync(join(root, 'app.config.ts'), 'utf8');
  return Object.entries(process.env)
    .filter(([key]) => config.includes(`'${key}'`))
    .sort();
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

/** Has the browser compile each script in the background while it loads, instead of during a press. */
function compileEagerly(folder) {
  const files = readdirSync(folder, { recursive: true }).filter((file) => file.endsWith('.js'));
  for (const script of files.map((file) => join(folder, file))) {
    writeFileSync(
      script,
      `//# allFunctionsCalledOnLoad
${readFileSync(script, 'utf8')}`,
    );
  }
}

/** Builds the app for the browser when its sources or settings have changed. */
export function buildForBrowser() {
  return whenChanged('dist/web/.built', fingerprint(APP_SOURCES, buildSettings()), async () => {
    console.log('Building the app...');
    const next = join(root, 'dist/next');
    await exportForBrowser(next);
    splitSharedChunk(next);
    compileEagerly(next);
    await compressFiles(next);
    // Swap last, so that a running server serves the old build until the new one is complete.
    rmSync(join(root, 'dist/web'), { recursive: true, force: true });
    renameSync(next, join(root, 'dist/web'));
  });
}

export const port = Number(process.env.PORT ?? 4010);

/** Starts the local server; in watch mode it restarts when its code changes. */
export function startServer(options = [], isWatched = false) {
  const watch = isWatched ? ['--watch'] : [];
  return start('node', [...watch, '--import', 'tsx', 'server/main.ts', ...options]);
}

/** Runs commands together: when one exits or this script is signalled, all are stopped. */
export function runTogether(children) {
  const end = (signal) => {
    for (const child of children) child.kill(signal);
  };
  for (const child of children) {
    child.once('exit', (code) => {
      process.exitCode ??= code ?? 0;
      end();
    });
  }
  for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => end(signal));

  // A killed npm doesn't signal its children, which would leave the port in use.
  const parent = process.ppid;
  const watch = () => process.ppid !== parent && end();
  if (process.env.npm_lifecycle_event) setInterval(watch, 1000).unref();
}
