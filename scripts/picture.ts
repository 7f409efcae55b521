// npm run picture: takes the README's screenshot of Today, as pill@nolu.test.
import { join } from 'node:path';
import { chromium } from '@playwright/test';
import { browserLaunch } from '../e2e/browser';
import { signIn } from '../e2e/signIn';
import { createServer } from '../server/app';
import { clock } from '../server/time/clock';
import { buildForBrowser, root } from './project.mjs';

async function main() {
  await buildForBrowser();
  clock.set('2026-05-14T21:05:00+08:00');
  const pages = join(root, 'dist/web');
  const server = await createServer({ pages });
  const browser = await chromium.launch(await browserLaunch());
  const page = await browser.newPage({
    baseURL: await server.listen({ port: 0, host: '127.0.0.1' }),
    viewport: { width: 390, height: 844 },
    deviceScaleFactor: 2,
    locale: 'en-SG',
    timezoneId: 'Asia/Singapore',
  });

  // Make the random placeholder portrait deterministic.
  await page.addInitScript('Math.random = () => 0.35');
  await signIn(page, 'pill@nolu.test');
  await page.getByRole('tab', { name: 'Home' }).waitFor();
  await page.waitForLoadState('networkidle');
  // Avoid a hover state in the screenshot.
  await page.mouse.move(0, 0);
  await page.screenshot({ path: join(root, 'assets/today.png'), animations: 'disabled' });

  await browser.close();
  await server.close();
}

main();
