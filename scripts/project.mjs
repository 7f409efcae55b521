// What the project's commands share. Plain JavaScript without packages: it also runs where nothing is installed yet.
import { spawn } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { fileURLToPath } from 'node:url';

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

/** Runs a command to its end; a failure ends this script with its exit code. */
export async function run(command, args, options) {
  const code = await new Promise((resolve, reject) => {
    const child = start(command, args, options);
    child.once('error', reject);
    child.once('exit', (exitCode) => resolve(exitCode ?? 1));
  });
  if (code !== 0) process.exit(code);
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

const APP_SOURCES = ['index.ts', 'src', 'public', 'app.config.ts', 'package-lock.json'];

/** Builds the app for the browser when its sources or settings have changed. */
export function buildForBrowser() {
  const settings = { STAGE: process.env.STAGE ?? 'production' };
  return whenChanged('dist/web.built', fingerprint(APP_SOURCES, settings), async () => {
    console.log('Building the app...');
    await run('expo', ['export', '--platform', 'web', '--output-dir', 'dist/web'], {
      env: settings,
      stdio: ['ignore', 'ignore', 'inherit'],
    });
  });
}
