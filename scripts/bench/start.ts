import { cp, mkdtemp, rm, symlink } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { type Browser, type BrowserContextOptions, chromium } from '@playwright/test';
import { browserLaunch } from '../../e2e/browser';
import { signIn } from '../../e2e/signIn';
import { root } from '../processes.mjs';
import { compressFiles, exportForBrowser } from '../project.mjs';
import { median, print, RUNS, serve, slowDown } from './tools/bench';

/** Measures the time and bytes until the first signed-out page, compared with an empty app. */
type Opening = { milliseconds: number; kilobytes: number };
type StorageState = BrowserContextOptions['storageState'];

/** The status in Today's ring. */
const TODAY_TEXT = 'Protected';

/** Builds a baseline app with only a stack navigator, a store and one text. */
async function buildEmptyApp() {
  const folder = await mkdtemp(join(tmpdir(), 'nolu-empty-'));
  await cp(join(__dirname, 'empty-app'), folder, { recursive: true });
  await symlink(join(root, 'node_modules'), join(folder, 'node_modules'));
  await exportForBrowser(join(folder, 'dist'), { cwd: folder });
  await compressFiles(join(folder, 'dist'));
  return folder;
}

/** Opens an app with an empty cache and waits until it shows a text. */
async function open(
  browser: Browser,
  address: string,
  text: string,
  storageState?: StorageState,
): Promise<Opening> {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 }, storageState });
  const page = await context.newPage();
  await slowDown(page);
  await page.goto(address, { waitUntil: 'commit' });
  const opening = await page.evaluate(async (awaited) => {
    while (!document.getElementById('root')?.textContent.includes(awaited)) {
      await new Promise(requestAnimationFrame);
    }
    const milliseconds = performance.now();
    const scripts = performance
      .getEntriesByType('resource')
      .filter((entry) => entry.name.endsWith('.js')) as PerformanceResourceTiming[];
    const bytes = scripts.reduce((sum, { encodedBodySize }) => sum + encodedBodySize, 0);
    return { milliseconds, kilobytes: bytes / 1000 };
  }, text);
  await context.close();
  return opening;
}

/** The browser storage of a signed-in user. */
async function signedInStorage(browser: Browser, baseURL: string) {
  const context = await browser.newContext({ baseURL });
  const page = await context.newPage();
  await signIn(page, 'pill@nolu.test');
  await page.getByText(TODAY_TEXT).first().waitFor();
  const storageState = await context.storageState();
  await context.close();
  return storageState;
}

async function main() {
  const emptyApp = await buildEmptyApp();
  const empty = await serve(join(emptyApp, 'dist'));
  const nolu = await serve();
  const browser = await chromium.launch(await browserLaunch());

  const openings: { empty: Opening; nolu: Opening }[] = [];
  for (let run = 0; run < RUNS; run += 1) {
    openings.push({
      empty: await open(browser, empty.address, 'Hello'),
      nolu: await open(browser, nolu.address, 'Welcome to Nolu'),
    });
  }

  const storageState = await signedInStorage(browser, nolu.address);
  const today = await open(browser, nolu.address, TODAY_TEXT, storageState);

  await browser.close();
  await Promise.all([empty.close(), nolu.close(), rm(emptyApp, { recursive: true })]);

  const compare = (figure: string, key: keyof Opening, atMost: number) => {
    const ours = median(openings.map((opening) => opening.nolu[key]));
    const theirs = median(openings.map((opening) => opening.empty[key]));
    print(figure, ours / theirs, 'x', atMost);
  };
  compare('Until the first page, against an empty app', 'milliseconds', 1.3);
  compare('Scripts until the first page, against an empty app', 'kilobytes', 1.4);
  print(
    'Scripts until the first page',
    median(openings.map(({ nolu }) => nolu.kilobytes)),
    'kB',
    280,
  );
  print('Scripts until Today', today.kilobytes, 'kB', 400);
}

main();
