import { cp, mkdtemp, rm, symlink } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Browser } from '@playwright/test';
import { root } from '../../processes.mjs';
import { compressFiles, exportForBrowser, fingerprint, whenChanged } from '../../project.mjs';
import { serve } from './bench';
import { type Options, openPage } from './openPage';

const SOURCES = 'scripts/bench/empty-app';
const PAGES = 'build/empty-app';

async function build() {
  // Outside the project, whose settings the bundler would find.
  const folder = await mkdtemp(join(tmpdir(), 'nolu-empty-'));
  await cp(join(root, SOURCES), folder, { recursive: true });
  await symlink(join(root, 'node_modules'), join(folder, 'node_modules'));
  await exportForBrowser(join(root, PAGES), { cwd: folder });
  await compressFiles(join(root, PAGES));
  await rm(folder, { recursive: true });
}

/** Times are compared with this app's on the same machine, so that their limits suit every machine. */
export const UNIT = "x the empty app's start";

/** Serves an app with only a stack navigator, a store and one text. */
export async function serveEmptyApp(browser: Browser) {
  await whenChanged(`${PAGES}/.built`, fingerprint([SOURCES, 'package-lock.json']), build);
  const { address, close } = await serve(join(root, PAGES));
  const open = (options?: Options) => openPage(browser, address, 'Hello', options);
  return { open, close };
}
