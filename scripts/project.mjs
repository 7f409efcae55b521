// What the project's commands share. Plain JavaScript without packages: it also runs where nothing is installed yet.
import { spawn } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { promisify } from 'node:util';
import { brotliCompress, constants } from 'node:zlib';

export const root = fileURLToPath(new URL('..', import.meta.url));

const quiet = { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', EXPO_NO_DOCTOR: '1' };

/** Starts a command in the project with its own tools at hand. */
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

/** Waits for a command's end; a failure ends this script with its exit code. */
async function endOf(child) {
  const code = await new Promise((resolve, reject) => {
    child.once('error', reject);
    child.once('close', (exitCode) => resolve(exitCode ?? 1));
  });
  if (code !== 0) process.exit(code);
}

/** Runs a command to its end. */
export const run = (command, args, options) => endOf(start(command, args, options));

/** Runs a command to its end and gives what it printed. */
export async function read(command, args) {
  const child = start(command, args, { stdio: ['ignore', 'pipe', 'inherit'] });
  let text = '';
  child.stdout.setEncoding('utf8').on('data', (piece) => {
    text += piece;
  });
  await endOf(child);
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

export function fingerprint(paths, settings = {}) {
  const hash = createHash('sha256').update(JSON.stringify(settings));
  for (const file of paths.flatMap(filesIn)) {
    hash.update(file).update(readFileSync(join(root, file)));
  }
  return hash.digest('hex');
}

/** Does a job when what it depends on has changed since it was last done. */
export async function whenChanged(stamp, print, job) {
  const file = join(root, stamp);
  if (existsSync(file) && readFileSync(file, 'utf8') === print) return;
  await job();
  mkdirSync(join(file, '..'), { recursive: true });
  writeFileSync(file, print);
}

/** Installs the packages when they are missing or the lock file has changed, and draws the pictures from them. */
export async function install() {
  await whenChanged('node_modules/.installed', fingerprint(['package-lock.json']), () => {
    console.log('Installing the packages...');
    return run('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error']);
  });
  await run('node', ['scripts/pictures.mjs']);
}

const compress = promisify(brotliCompress);
/** Nearly as small as can be, in a fraction of the time. */
const COMPRESSION = { params: { [constants.BROTLI_PARAM_QUALITY]: 9 } };

const APP_SOURCES = ['index.ts', 'src', 'public', 'app.config.ts', 'package-lock.json'];

/** Builds an Expo app for the browser, with a compressed copy beside each file that gains by it. */
export async function exportForBrowser(folder, options) {
  await run('expo', ['export', '--platform', 'web', '--output-dir', folder], {
    stdio: ['ignore', 'ignore', 'inherit'],
    ...options,
  });
  const files = readdirSync(folder, { recursive: true }).filter((file) => /\.(js|ttf)$/.test(file));
  await Promise.all(
    files.map(async (file) => {
      const small = await compress(readFileSync(join(folder, file)), COMPRESSION);
      writeFileSync(join(folder, `${file}.br`), small);
    }),
  );
}

/** Builds the app for the browser when its sources or settings have changed. */
export function buildForBrowser() {
  const env = { STAGE: process.env.STAGE ?? 'production' };
  return whenChanged('dist/web.built', fingerprint(APP_SOURCES, env), () => {
    console.log('Building the app...');
    return exportForBrowser(join(root, 'dist/web'), { env });
  });
}
