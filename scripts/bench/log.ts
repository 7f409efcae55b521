import { type Browser, chromium, type Page } from '@playwright/test';
import { browserLaunch } from '../../e2e/browser';
import { signIn } from '../../e2e/signIn';
import { median, print, RUNS, serve, slowDown } from './tools/bench';

/**
 * Presses a button and waits until a text is visible and no longer moving. Returns the elapsed
 * milliseconds and the server's share of them.
 */
const time = (page: Page, button: string, text: string) =>
  page.evaluate(
    async ([name, awaited]) => {
      const buttons = [...document.querySelectorAll<HTMLElement>('[role=button]')];
      // Polling for frames before anything has changed would distort the measurement.
      const arrival = new Promise<Element>((resolve) => {
        new MutationObserver((_, observer) => {
          const texts = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
          let text = texts.nextNode();
          while (text && text.nodeValue !== awaited) text = texts.nextNode();
          if (!text?.parentElement) return;
          observer.disconnect();
          resolve(text.parentElement);
        }).observe(document.body, { subtree: true, childList: true, characterData: true });
      });

      performance.clearResourceTimings();
      const start = performance.now();
      buttons.findLast(({ textContent }) => textContent === name)?.click();
      const element = await arrival;
      const arrived = performance.now();
      let end = start;
      let place: number | undefined;
      while (place === undefined || performance.now() - end < 100) {
        await new Promise(requestAnimationFrame);
        const next = element.getBoundingClientRect().y;
        if (next !== place) end = performance.now();
        place = next;
      }
      // Count only the server time of the responses that the text waited for.
      const served = (performance.getEntriesByType('resource') as PerformanceResourceTiming[])
        .filter(({ responseEnd }) => responseEnd < arrived)
        .reduce((sum, { requestStart, responseStart }) => sum + responseStart - requestStart, 0);
      return { took: end - start, served };
    },
    [button, text],
  );

/** Opens the log sheet and logs a pill, with CPU throttling. */
async function logPill(browser: Browser, address: string) {
  const context = await browser.newContext({
    baseURL: address,
    viewport: { width: 390, height: 844 },
  });
  const page = await context.newPage();
  await signIn(page, 'pill@nolu.test');
  await page
    .getByText(/^Pill due|^Take your pill/)
    .first()
    .waitFor();
  await page.waitForTimeout(2_000);
  await slowDown(page);

  const sheet = await time(page, 'Log', 'Tell us about today');
  await page.getByRole('checkbox', { name: 'Pill Taken' }).click();
  await page.waitForTimeout(500);
  const ring = await time(page, 'Submit Activity', 'Pill taken');
  await context.close();
  return { sheet: sheet.took, ring: ring.took - ring.served };
}

async function main() {
  const server = await serve();
  const browser = await chromium.launch(await browserLaunch());
  const runs: { sheet: number; ring: number }[] = [];
  for (let run = 0; run < RUNS; run += 1) {
    await server.store.reset();
    runs.push(await logPill(browser, server.address));
  }
  await browser.close();
  await server.close();

  const sheet = median(runs.map((run) => run.sheet));
  const ring = median(runs.map((run) => run.ring));
  print('From "Log" until the log sheet is open', sheet, 'ms', 200);
  print('From "Submit Activity" until the ring updates, without server time', ring, 'ms', 150);
}

main();
