import { availableParallelism } from 'node:os';
import { Worker } from 'node:worker_threads';
import { type Browser, type BrowserContextOptions, chromium } from '@playwright/test';
import { browserLaunch } from '../../e2e/browser';
import { signIn } from '../../e2e/signIn';
import { median, print, RUNS, serve } from './tools/bench';
import { serveEmptyApp } from './tools/emptyApp';
import { type Opening, openPage } from './tools/openPage';

/**
 * Measures the time and bytes until the first signed-out page and until Today, compared with an empty
 * app on the same device. Nothing is slowed down: that would affect only the page's own thread, and a
 * build that moves work to another one would look quicker than it is.
 */
const FIRST_TEXT = 'Welcome to Nolu';
/** The status in Today's ring. */
const TODAY_TEXT = 'Protected';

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
  storageState?: BrowserContextOptions['storageState'],
) {
  // The fastest runs, because a busy machine can only add to the time.
  const fastest = { at: Number.POSITIVE_INFINITY, delayedAt: Number.POSITIVE_INFINITY };
  for (let run = 0; run < DELAYED_RUNS; run += 1) {
    const opening = await openPage(browser, address, text, { storageState, delayMs: 0 });
    const delayed = await openPage(browser, address, text, { storageState, delayMs: DELAY_MS });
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

/** Leaves the browser a quarter of each core, like a cheap phone. Returns a function that ends it. */
function keepCoresBusy() {
  const workers = Array.from(
    { length: 3 * availableParallelism() },
    () => new Worker('for (;;);', { eval: true }),
  );
  return () => Promise.all(workers.map((worker) => worker.terminate()));
}

async function main() {
  const browser = await chromium.launch(await browserLaunch());
  const emptyApp = await serveEmptyApp(browser);
  const nolu = await serve();
  const storageState = await signedInStorage(browser, nolu.address);

  /** Opens the three pages in turns, so that a busy moment of the machine affects them alike. */
  async function openAll() {
    const openings: Record<'empty' | 'first' | 'today', Opening>[] = [];
    for (let run = 0; run < RUNS; run += 1) {
      openings.push({
        empty: await emptyApp.open({ delayMs: 0 }),
        first: await openPage(browser, nolu.address, FIRST_TEXT, { delayMs: 0 }),
        today: await openPage(browser, nolu.address, TODAY_TEXT, { storageState, delayMs: 0 }),
      });
    }
    return openings;
  }
  const openings = await openAll();
  const leaveCores = keepCoresBusy();
  const busyOpenings = await openAll();
  await leaveCores();

  const firstWaits = await countWaits(browser, nolu.address, FIRST_TEXT);
  const todayWaits = await countWaits(browser, nolu.address, TODAY_TEXT, storageState);

  await browser.close();
  await Promise.all([emptyApp.close(), nolu.close()]);

  type Key = 'milliseconds' | 'kilobytes';
  const measure = (page: 'empty' | 'first' | 'today', key: Key, runs = openings) =>
    median(runs.map((opening) => opening[page][key]));
  const compare = (figure: string, page: 'first' | 'today', atMost: number, runs = openings) => {
    const ratio = measure(page, 'milliseconds', runs) / measure('empty', 'milliseconds', runs);
    print(`${figure}, against an empty app`, ratio, 'x', atMost);
  };
  compare('Until the first page', 'first', 1.3);
  compare('Until Today', 'today', 2.4);
  compare('Until the first page on busy cores', 'first', 1.5, busyOpenings);
  compare('Until Today on busy cores', 'today', 3, busyOpenings);
  const firstScripts = measure('first', 'kilobytes');
  const emptyScripts = measure('empty', 'kilobytes');
  print(
    'Scripts until the first page, against an empty app',
    firstScripts / emptyScripts,
    'x',
    1.4,
  );
  print('Scripts until the first page', firstScripts, 'kB', 280);
  print('Scripts until Today', measure('today', 'kilobytes'), 'kB', 400);
  const measureAll = (page: 'first' | 'today') =>
    median(openings.map((opening) => opening[page].complete.kilobytes));
  print('Everything until the first page, with fonts and pictures', measureAll('first'), 'kB', 320);
  print('Everything until Today, with fonts and pictures', measureAll('today'), 'kB', 500);
  print('Waits for a response until the first page', firstWaits, 'x', 1);
  print('Waits for a response until Today', todayWaits, 'x', 1);
}

main();
