import { type BrowserContext, chromium, type Page } from '@playwright/test';
import { browserLaunch } from '../../e2e/browser';
import { signIn } from '../../e2e/signIn';
import { findAccountByEmail } from '../../server/accounts/accounts';
import { insertAll } from '../../server/db/queries';
import { addDays } from '../../server/time/days';
import { loadRecords } from '../../server/tracking/records';
import { activityLogs } from '../../server/tracking/tables';
import { median, print, RUNS, serve, slowDown } from './tools/bench';
import { serveEmptyApp, UNIT } from './tools/emptyApp';

/** Measures the time to switch months on Journey, and blank frames while scrolling the history. */
const LOGS = 2_000;
const EMAIL = 'pill@nolu.test';

/** Starts the local server with years of logs. */
async function serveYears() {
  const server = await serve();
  await server.store.write(async ({ db }) => {
    const account = await findAccountByEmail(db, EMAIL);
    const [log] = account ? (await loadRecords(db, account)).logs : [];
    if (!log) throw new Error(`${EMAIL} has no logs`);
    const olderLogs = Array.from({ length: LOGS }, (_, index) => ({
      ...log,
      id: undefined,
      activityAt: addDays(new Date(log.activityAt), -index - 1).toISOString(),
    }));
    await insertAll(db, activityLogs, olderLogs);
  });
  return server;
}

/** Simulates a fast network; an instant response would arrive while the press is still being handled. */
const delayResponses = (address: string) =>
  fetch(`${address}/dev/faults`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ path: '/journey?month=', delayMs: 100 }),
  });

async function openJourney(context: BrowserContext) {
  const page = await context.newPage();
  await signIn(page, EMAIL);
  await page.getByRole('tab', { name: 'Journey' }).click();
  await page
    .getByRole('button', { name: /Pill taken/ })
    .first()
    .waitFor();
  // Wait for the lazy chunks to preload.
  await page.waitForTimeout(2_000);
  return { page, devTools: await slowDown(page) };
}

/** Switches month and waits for the day colours; returns the time since the response. */
const turn = (page: Page, button: string) =>
  page.evaluate(async (name) => {
    const arrival = new Promise<void>((resolve) => {
      new MutationObserver((changes, observer) => {
        const isColoured = changes.some(({ target }) => {
          const isDay = /^\d+$/.test(target.textContent ?? '');
          return isDay && target instanceof HTMLElement && target.style.backgroundColor !== '';
        });
        if (!isColoured) return;
        observer.disconnect();
        resolve();
      }).observe(document.body, { subtree: true, attributeFilter: ['style'] });
    });
    performance.clearResourceTimings();
    document.querySelector<HTMLElement>(`[aria-label="${name} month"]`)?.click();
    await arrival;
    await new Promise(requestAnimationFrame);
    const drawn = performance.now();
    const responses = performance.getEntriesByType('resource') as PerformanceResourceTiming[];
    const month = responses.find((response) => response.name.includes('/journey?month='));
    return drawn - (month?.responseEnd ?? 0);
  }, button);

const shownRow = (page: Page) =>
  page.evaluate(() => document.elementFromPoint(innerWidth / 2, innerHeight / 2)?.textContent);

/** Counts the frames with blank areas while the list is flung. */
async function countBlankFrames(page: Page, fling: () => Promise<unknown>) {
  const counting = page.evaluate(async () => {
    const places = Array.from({ length: 10 }, (_, index) => 300 + index * 50);
    const state = globalThis as { isFlung?: boolean };
    state.isFlung = false;
    let blank = 0;
    while (!state.isFlung) {
      await new Promise(requestAnimationFrame);
      const shown = places.map((y) => document.elementFromPoint(innerWidth / 2, y));
      // A point without a row hits the list itself, which is much taller than a row.
      if (shown.some((element) => (element?.clientHeight ?? 0) > 200)) blank += 1;
    }
    return blank;
  });
  await fling();
  await page.evaluate(() => {
    (globalThis as { isFlung?: boolean }).isFlung = true;
  });
  return counting;
}

async function main() {
  const server = await serveYears();
  const browser = await chromium.launch(await browserLaunch());
  const emptyApp = await serveEmptyApp(browser);
  const context = await browser.newContext({
    baseURL: server.address,
    viewport: { width: 390, height: 844 },
    timezoneId: 'Asia/Singapore',
    hasTouch: true,
  });
  const { page, devTools } = await openJourney(context);

  await delayResponses(server.address);
  const ratios: number[] = [];
  for (let run = 0; run < RUNS; run += 1) {
    await turn(page, 'Previous');
    const time = await turn(page, 'Next');
    ratios.push(time / (await emptyApp.open()).milliseconds);
  }
  print('Next month, after the response', median(ratios), UNIT, 0.25);

  // Return all rows at once, to measure rendering and not pagination.
  await page.route(/activity-logs\?/, (route) =>
    route.continue({ url: `${route.request().url()}&limit=${LOGS}` }),
  );
  await page.getByRole('button', { name: 'View / edit log history' }).click();
  await page
    .getByRole('button', { name: /^Show actions for/ })
    .first()
    .waitFor();
  await page.waitForTimeout(2000);
  const before = await shownRow(page);
  const blank = await countBlankFrames(page, () =>
    devTools.send('Input.synthesizeScrollGesture', {
      x: 195,
      y: 600,
      yDistance: -20_000,
      speed: 4_000,
      gestureSourceType: 'mouse',
    }),
  );
  if ((await shownRow(page)) === before) throw new Error('The list stood still');
  print(`Frames with a blank row in ${LOGS} logs`, blank, 'frames', 0);

  await browser.close();
  await Promise.all([emptyApp.close(), server.close()]);
}

main();
