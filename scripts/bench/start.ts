import { cp, mkdtemp, rm, symlink } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { type Browser, type BrowserContextOptions, chromium, type Page } from '@playwright/test';
import { browserLaunch } from '../../e2e/browser';
import { signIn } from '../../e2e/signIn';
import { root } from '../processes.mjs';
import { compressFiles, exportForBrowser } from '../project.mjs';
import { median, print, RUNS, serve, slowDown } from './tools/bench';

/** Measures the time and bytes until the first signed-out page, compared with an empty app, and until Today. */
type Opening = {
  milliseconds: number;
  /** Of the scripts. */
  kilobytes: number;
  /** The same with the text in its own font, and the bytes of everything. */
  complete: { milliseconds: number; kilobytes: number };
};
type StorageState = BrowserContextOptions['storageState'];

const FIRST_TEXT = 'Welcome to Nolu';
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

async function delayResponses(page: Page, latency: number) {
  const devTools = await page.context().newCDPSession(page);
  const unlimited = { downloadThroughput: -1, uploadThroughput: -1 };
  const conditions = { offline: false, latency, ...unlimited };
  await devTools.send('Network.emulateNetworkConditions', conditions);
}

type Options = {
  storageState?: StorageState;
  /** Added to every response, on a fast device. Without it, the device is a slow one. */
  delayMs?: number;
};

/** Opens an app with an empty cache and waits until it shows a text. */
async function open(
  browser: Browser,
  address: string,
  text: string,
  { storageState, delayMs }: Options = {},
): Promise<Opening> {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 }, storageState });
  const page = await context.newPage();
  if (delayMs === undefined) await slowDown(page);
  else await delayResponses(page, delayMs);
  await page.goto(address, { waitUntil: 'commit' });
  const opening = await page.evaluate(async (awaited) => {
    while (!document.getElementById('root')?.textContent.includes(awaited)) {
      await new Promise(requestAnimationFrame);
    }
    const milliseconds = performance.now();
    const scripts = performance
      .getEntriesByType('resource')
      .filter(({ name }) => name.endsWith('.js')) as PerformanceResourceTiming[];
    // The browser requests a font with the first frame that needs it. (`ready` waits for scripts, too.)
    do await new Promise(requestAnimationFrame);
    while (document.fonts.status === 'loading');
    const files = performance.getEntriesByType('resource') as PerformanceResourceTiming[];
    const [kilobytes = 0, allKilobytes = 0] = [scripts, files].map(
      (entries) => entries.reduce((sum, { encodedBodySize }) => sum + encodedBodySize, 0) / 1000,
    );
    const complete = { milliseconds: performance.now(), kilobytes: allKilobytes };
    return { milliseconds, kilobytes, complete };
  }, text);
  await context.close();
  return opening;
}

/** Much longer than the scripts run, which would hide a part of it. */
const DELAY_MS = 1_000;
const DELAYED_RUNS = 3;
/** The page itself, and then its scripts. */
const BEFORE_THE_APP = 2;

/** How often the app waits for a response, one after the other, until it shows a text. */
async function countWaits(
  browser: Browser,
  address: string,
  text: string,
  storageState?: StorageState,
) {
  // The fastest runs, because a busy machine can only add to the time.
  const fastest = { at: Number.POSITIVE_INFINITY, delayedAt: Number.POSITIVE_INFINITY };
  for (let run = 0; run < DELAYED_RUNS; run += 1) {
    const opening = await open(browser, address, text, { storageState, delayMs: 0 });
    const delayed = await open(browser, address, text, { storageState, delayMs: DELAY_MS });
    fastest.at = Math.min(fastest.at, opening.complete.milliseconds);
    fastest.delayedAt = Math.min(fastest.delayedAt, delayed.complete.milliseconds);
  }
  return Math.round((fastest.delayedAt - fastest.at) / DELAY_MS) - BEFORE_THE_APP;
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
      nolu: await open(browser, nolu.address, FIRST_TEXT),
    });
  }

  const storageState = await signedInStorage(browser, nolu.address);
  const today = await open(browser, nolu.address, TODAY_TEXT, { storageState });
  const firstWaits = await countWaits(browser, nolu.address, FIRST_TEXT);
  const todayWaits = await countWaits(browser, nolu.address, TODAY_TEXT, storageState);

  await browser.close();
  await Promise.all([empty.close(), nolu.close(), rm(emptyApp, { recursive: true })]);

  const compare = (figure: string, key: 'milliseconds' | 'kilobytes', atMost: number) => {
    const ours = median(openings.map((opening) => opening.nolu[key]));
    const theirs = median(openings.map((opening) => opening.empty[key]));
    print(figure, ours / theirs, 'x', atMost);
  };
  compare('Until the first page, against an empty app', 'milliseconds', 1.25);
  compare('Scripts until the first page, against an empty app', 'kilobytes', 1.4);
  print(
    'Scripts until the first page',
    median(openings.map(({ nolu }) => nolu.kilobytes)),
    'kB',
    280,
  );
  print('Scripts until Today', today.kilobytes, 'kB', 400);
  const complete = openings.map(({ nolu }) => nolu.complete.kilobytes);
  print('Everything until the first page, with fonts and pictures', median(complete), 'kB', 320);
  print('Everything until Today, with fonts and pictures', today.complete.kilobytes, 'kB', 500);
  print('Waits for a response until the first page', firstWaits, 'x', 2);
  print('Waits for a response until Today', todayWaits, 'x', 3);
}

main();
