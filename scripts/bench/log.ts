import { join } from 'node:path';
import { type Browser, chromium, type Page } from '@playwright/test';
import { browserLaunch } from '../../e2e/browser';
import { signIn } from '../../e2e/signIn';
import { createServer } from '../../server/app';
import { openData } from '../../server/data';
import { root } from '../project.mjs';

const RUNS = 9;
const SLOWDOWN = 4;

/**
 * Presses a button and waits, frame by frame, until a text stands still on the page.
 * Gives the milliseconds until then, and how many of them the server took.
 */
const time = (page: Page, button: string, text: string) =>
  page.evaluate(
    async ([name, awaited]) => {
      const buttons = [...document.querySelectorAll<HTMLElement>('[role=button]')];
      performance.clearResourceTimings();
      const start = performance.now();
      buttons.findLast(({ textContent }) => textContent === name)?.click();
      let end = start;
      let place: number | undefined;
      while (place === undefined || performance.now() - end < 100) {
        await new Promise(requestAnimationFrame);
        // Looking for it must not slow down what is measured.
        const texts = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
        let node = texts.nextNode();
        while (node && node.nodeValue !== awaited) node = texts.nextNode();
        const next = node?.parentElement?.getBoundingClientRect().y;
        if (next !== place) end = performance.now();
        place = next;
      }
      const served = performance
        .getEntriesByType('resource')
        .filter(({ startTime }) => startTime < end)
        .reduce((sum, { duration }) => sum + duration, 0);
      return { took: end - start, served };
    },
    [button, text],
  );

/** She opens the log sheet and logs her pill, on a slow phone. */
async function logPill(browser: Browser, address: string) {
  const context = await browser.newContext({
    baseURL: address,
    viewport: { width: 390, height: 844 },
  });
  const page = await context.newPage();
  await signIn(page, 'pill@nolu.test');
  await page.getByText(/^Pill due|^Take your pill/).waitFor();
  await page.waitForTimeout(2_000);
  const devTools = await context.newCDPSession(page);
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });

  const sheet = await time(page, 'Log', 'Tell us about today');
  await page.getByRole('checkbox', { name: 'Pill Taken' }).click();
  await page.waitForTimeout(500);
  const ring = await time(page, 'Submit Activity', 'Pill taken');
  await context.close();
  return { sheet: sheet.took, ring: ring.took - ring.served };
}

async function main() {
  const store = await openData(undefined);
  const server = await createServer({ store, pages: join(root, 'dist/web') });
  const address = await server.listen({ port: 0, host: '127.0.0.1' });
  const browser = await chromium.launch(await browserLaunch());

  const runs: { sheet: number; ring: number }[] = [];
  for (let run = 0; run < RUNS; run += 1) {
    await store.reset();
    runs.push(await logPill(browser, address));
  }
  await browser.close();
  await server.close();

  const print = (figure: string, key: 'sheet' | 'ring', atMost: number) => {
    const times = runs.map((run) => run[key]).toSorted((a, b) => a - b);
    const value = Math.round(times[Math.floor(RUNS / 2)] ?? Number.NaN);
    console.log(JSON.stringify({ figure, value, unit: 'ms', atMost }));
  };
  print('From "Log" until the log sheet stands', 'sheet', 200);
  print('From "Submit Activity" until the ring shows it, beyond the server', 'ring', 150);
}

main();
