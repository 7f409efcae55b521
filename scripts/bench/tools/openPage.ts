import type { Browser, BrowserContextOptions, Page } from '@playwright/test';
import { slowDown } from './bench';

export type Opening = {
  milliseconds: number;
  /** Of the scripts. */
  kilobytes: number;
  /** The same with the text in its own font, and the bytes of everything. */
  complete: { milliseconds: number; kilobytes: number };
};

async function delayResponses(page: Page, latency: number) {
  const devTools = await page.context().newCDPSession(page);
  const unlimited = { downloadThroughput: -1, uploadThroughput: -1 };
  const conditions = { offline: false, latency, ...unlimited };
  await devTools.send('Network.emulateNetworkConditions', conditions);
}

export type Options = {
  storageState?: BrowserContextOptions['storageState'];
  /** Added to every response, on the device as it is. Without it, the page's own thread is slowed down. */
  delayMs?: number;
};

/** Opens an app with an empty cache and waits until it shows a text. */
export async function openPage(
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
      // Polling for frames would have the page's own thread draw every one of them.
      await new Promise<void>((resolve) =>
        new MutationObserver((_, observer) => {
          observer.disconnect();
          resolve();
        }).observe(document, { subtree: true, childList: true }),
      );
    }
    await new Promise(requestAnimationFrame);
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
