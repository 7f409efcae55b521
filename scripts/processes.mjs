// Starts and ends commands for the npm scripts.
import './nodeVersion.mjs';
import { spawn } from 'node:child_process';
import { mkdirSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { delimiter, dirname, join } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';
import { isatty } from 'node:tty';
import { fileURLToPath } from 'node:url';

export const root = fileURLToPath(new URL('..', import.meta.url));

const quiet = {
  EXPO_OFFLINE: '1',
  EXPO_NO_TELEMETRY: '1',
  EXPO_NO_DOCTOR: '1',
  // project.mjs has loaded it, or ignores it for the tests.
  EXPO_NO_DOTENV: '1',
};

/** How long a command may take to end by itself. npm would take minutes. */
const GRACE_MS = 3_000;

const children = new Set();
let ending;

/**
 * Spawns a command with node_modules/.bin on the PATH, in a process group of its own, so that it can
 * be ended with all that it has started. `interactive` leaves it the terminal's keyboard instead.
 */
export function start(command, args = [], { env, interactive = false, ...options } = {}) {
  const PATH = [join(root, 'node_modules/.bin'), process.env.PATH].join(delimiter);
  const isGroup = !interactive && process.platform !== 'win32';
  const child = spawn(command, args, {
    cwd: root,
    stdio: 'inherit',
    shell: process.platform === 'win32',
    detached: isGroup,
    env: { ...process.env, ...quiet, PATH, ...env },
    ...options,
  });
  const entry = { child, target: isGroup ? -child.pid : child.pid };
  children.add(entry);
  child.once('exit', () => children.delete(entry));
  return child;
}

/** Whether there was still a process to receive the signal. */
function send(target, signal) {
  try {
    return process.kill(target, signal);
  } catch {
    return false;
  }
}

async function end({ target }, signal) {
  const deadline = Date.now() + GRACE_MS;
  send(target, signal);
  while (send(target, 0)) {
    if (Date.now() > deadline) send(target, 'SIGKILL');
    await wait(50);
  }
}

/** Ends all commands, and then this script. */
function endAll(signal, exitCode) {
  ending ??= Promise.all([...children].map((entry) => end(entry, signal))).then(() =>
    process.exit(exitCode),
  );
  return ending;
}

// `nohup` takes the terminal away, and then its hang-up must be ignored.
const signals = ['SIGINT', 'SIGTERM', ...(isatty(0) ? ['SIGHUP'] : [])];
for (const signal of signals) process.on(signal, () => endAll(signal, 130));

// A killed npm doesn't signal its children, which would leave the port in use.
const parent = process.ppid;
const watch = () => process.ppid !== parent && endAll('SIGTERM', 1);
if (process.env.npm_lifecycle_event) setInterval(watch, 1000).unref();

/** Waits for a command to exit; a failure exits this script with the same code. */
async function waitForExit(child) {
  const code = await new Promise((resolve, reject) => {
    child.once('error', reject);
    child.once('close', (exitCode) => resolve(exitCode ?? 1));
  });
  await ending;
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

/** Runs commands together: when one exits, the others are ended. */
export function runTogether(commands) {
  for (const child of commands) child.once('exit', (code) => endAll('SIGTERM', code ?? 1));
}

const LOCK = join(root, '.expo/npm.lock');
/** A lock that was not renewed for this long is left from a killed script. */
const STALE_MS = 10_000;

function takeLock() {
  try {
    writeFileSync(LOCK, '', { flag: 'wx' });
    return true;
  } catch (error) {
    if (error.code !== 'EEXIST') throw error;
    const { mtimeMs } = statSync(LOCK, { throwIfNoEntry: false }) ?? {};
    if (Date.now() - mtimeMs > STALE_MS) rmSync(LOCK, { force: true });
    return false;
  }
}

/** Runs a job that must not run twice at a time in this folder, such as an installation. */
export async function runAlone(job) {
  mkdirSync(dirname(LOCK), { recursive: true });
  for (let isWaiting = false; !takeLock(); isWaiting = true) {
    if (!isWaiting) console.log('Waiting for another npm command in this folder...');
    await wait(200);
  }
  const release = () => rmSync(LOCK, { force: true });
  const renewal = setInterval(() => writeFileSync(LOCK, ''), 1000);
  process.once('exit', release);
  try {
    return await job();
  } finally {
    clearInterval(renewal);
    process.off('exit', release);
    release();
  }
}
