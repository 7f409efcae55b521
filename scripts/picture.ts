// npm run picture: takes the README's picture, a row of real screens.
import { join } from 'node:path';
import { type Browser, chromium } from '@playwright/test';
import { browserLaunch } from '../e2e/browser';
import { signIn } from '../e2e/signIn';
import { createServer } from '../server/app';
import { clock } from '../server/time/clock';
import { root } from './processes.mjs';
import { buildForBrowser, ignoreBuildSettings } from './project.mjs';

/** Each screen with a text that it shows once it has loaded. */
const SCREENS = [
  { email: 'pill@nolu.test', tab: 'Home', text: 'Protected' },
  { email: 'both@nolu.test', tab: 'Journey', text: 'Pill taken' },
  { email: 'pill@nolu.test', tab: 'Telehealth', text: 'Birth Control Pills' },
  { email: 'pill@nolu.test', tab: 'Community', text: 'KopiGirl' },
  { email: 'employee@nolu.test', tab: 'Insights', text: 'Fertility & Parenthood' },
];

async function capture(browser: Browser, baseURL: string, screen: (typeof SCREENS)[number]) {
  const page = await browser.newPage({
    baseURL,
    viewport: { width: 390, height: 844 },
    deviceScaleFactor: 2,
    locale: 'en-SG',
    timezoneId: 'Asia/Singapore',
  });
  await signIn(page, screen.email);
  await page.getByRole('tab', { name: screen.tab }).click();
  await page.getByText(screen.text).first().waitFor();
  // Avoid a hover state, and let the pictures fade in.
  await page.mouse.move(0, 0);
  await page.waitForTimeout(2_000);
  return page.screenshot();
}

const rowOf = (images: Buffer[]) => `
  <style>
    body { display: flex; gap: 32px; width: fit-content; margin: 0; padding: 40px; background: #e9f0ef }
    img { width: 390px; border-radius: 36px; box-shadow: 0 6px 24px #2c414233 }
  </style>
  ${images.map((image) => `<img src="data:image/png;base64,${image.toString('base64')}">`).join('')}`;

async function main() {
  ignoreBuildSettings();
  await buildForBrowser();
  clock.set('2026-05-14T20:30:00+08:00');
  const server = await createServer({ pages: join(root, 'build/web') });
  const address = await server.listen({ port: 0, host: '127.0.0.1' });
  // Without scrollbars, as on a phone.
  const browser = await chromium.launch({ ...(await browserLaunch()), ignoreDefaultArgs: false });

  const images: Buffer[] = [];
  for (const screen of SCREENS) images.push(await capture(browser, address, screen));
  const page = await browser.newPage({ viewport: { width: 2400, height: 1000 } });
  await page.setContent(`<!doctype html>${rowOf(images)}`);
  await page.locator('body').screenshot({ path: join(root, 'assets/screens.png') });

  await browser.close();
  await server.close();
}

main();
