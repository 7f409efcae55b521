import { chromium } from '@playwright/test';
import { browserLaunch } from '../../../e2e/browser';

/** Prints the browser that the figures are measured in: timings differ between versions. */
async function main() {
  const browser = await chromium.launch(await browserLaunch());
  console.log(`Measured in Chromium ${browser.version()}`);
  await browser.close();
}

main();
