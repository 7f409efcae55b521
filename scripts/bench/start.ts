import { type Browser, type BrowserContextOptions, chromium } from '@playwright/test';
import { browserLaunch } from '../../e2e/browser';
import { signIn } from '../../e2e/signIn';
import { median, print, RUNS, serve } from './tools/bench';
import { serveEmptyApp } from './tools/emptyApp';
import { type Opening, openPage } from './tools/openPage';

/** Measures the time and bytes until the first signed-out page, compared with an empty app, and until Today. */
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

async function main() {
  const browser = await chromium.launch(await browserLaunch());
  const emptyApp = await serveEmptyApp(browser);
  const nolu = await serve();

  const openings: { empty: Opening; nolu: Opening }[] = [];
  for (let run = 0; run < RUNS; run += 1) {
    openings.push({
      empty: await emptyApp.open(),
      nolu: await openPage(browser, nolu.address, FIRST_TEXT),
    });
  }

  const storageState = await signedInStorage(browser, nolu.address);
  const today = await openPage(browser, nolu.address, TODAY_TEXT, { storageState });
  const firstWaits = await countWaits(browser, nolu.address, FIRST_TEXT);
  const todayWaits = await countWaits(browser, nolu.address, TODAY_TEXT, storageState);

  await browser.close();
  await Promise.all([emptyApp.close(), nolu.close()]);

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
