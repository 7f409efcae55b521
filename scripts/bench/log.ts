import { type Browser, chromium } from '@playwright/test';
import { browserLaunch } from '../../e2e/browser';
import { signIn } from '../../e2e/signIn';
import { clock } from '../../server/time/clock';
import { EVENING } from '../../server/time/testTime';
import { median, print, RUNS, serve, slowDown } from './tools/bench';
import { serveEmptyApp, UNIT } from './tools/emptyApp';
import { timePress } from './tools/timePress';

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

  const sheet = await timePress(page, { role: 'button', name: 'Log', text: 'Tell us about today' });
  await page.getByRole('checkbox', { name: 'Pill Taken' }).click();
  await page.waitForTimeout(500);
  const ring = await timePress(page, {
    role: 'button',
    name: 'Submit Activity',
    text: 'Pill taken',
  });
  await context.close();
  return { sheet: sheet.took, ring: ring.took - ring.served };
}

async function main() {
  const server = await serve();
  const browser = await chromium.launch(await browserLaunch());
  const emptyApp = await serveEmptyApp(browser);
  const runs: { sheet: number; ring: number }[] = [];
  for (let run = 0; run < RUNS; run += 1) {
    // Long before its time, a question would follow.
    clock.set(EVENING);
    await server.store.reset();
    const { sheet, ring } = await logPill(browser, server.address);
    const { milliseconds } = await emptyApp.open();
    runs.push({ sheet: sheet / milliseconds, ring: ring / milliseconds });
  }
  await browser.close();
  await Promise.all([emptyApp.close(), server.close()]);

  const sheet = median(runs.map((run) => run.sheet));
  const ring = median(runs.map((run) => run.ring));
  print('From "Log" until the log sheet is open', sheet, UNIT, 0.6);
  print('From "Submit Activity" until the ring updates, without server time', ring, UNIT, 0.4);
}

main();
