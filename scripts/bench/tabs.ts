import { type Browser, chromium, type Page } from '@playwright/test';
import { browserLaunch } from '../../e2e/browser';
import { signIn } from '../../e2e/signIn';
import { median, print, serve, slowDown } from './tools/bench';
import { serveEmptyApp, UNIT } from './tools/emptyApp';
import { timePress } from './tools/timePress';

/** Each tab with a text that it shows only once its data has arrived. */
const EDITIONS = [
  {
    email: 'pill@nolu.test',
    who: 'Patient',
    homeText: 'Protected',
    tabs: {
      Journey: 'Next break',
      Insights: 'Headache: what it means',
      'Dr Chat': 'Dr Farah Rahman',
      Community: 'KopiGirl',
      Telehealth: 'Birth Control Pills',
    },
  },
  {
    email: 'employee@nolu.test',
    who: 'Employee',
    homeText: 'Period pain at work',
    tabs: {
      'Get Care': 'Disease Prevention',
      Insights: 'Fertility & Parenthood',
      // Arrives with the status, whose own text would add its half-second fade to the time.
      Trackers: 'My Progress',
      Community: 'KopiGirl',
    },
  },
];
type Edition = (typeof EDITIONS)[number];

const RUNS = 5;
const ROUNDS = 10;
/** Lets a page finish its requests and deferred rendering. */
const PAUSE_MS = 600;

async function openHome(browser: Browser, baseURL: string, { email, homeText }: Edition) {
  const page = await browser.newPage({ baseURL, viewport: { width: 390, height: 844 } });
  await signIn(page, email);
  await page.getByText(homeText).first().waitFor();
  await page.waitForTimeout(2_000);
  return page;
}

/** The heap size after garbage collection, in bytes. */
async function measureHeap(page: Page) {
  const devTools = await page.context().newCDPSession(page);
  await devTools.send('HeapProfiler.collectGarbage');
  const { usedSize } = await devTools.send('Runtime.getHeapUsage');
  await devTools.detach();
  return usedSize;
}

/** How much the heap grows from the first round of all tabs to the last. */
async function measureHeapGrowth(page: Page, { tabs }: Edition) {
  let first = 0;
  for (let round = 1; round <= ROUNDS; round += 1) {
    for (const name of [...Object.keys(tabs), 'Home']) {
      await page.getByRole('tab', { name }).last().click();
      await page.waitForTimeout(PAUSE_MS);
    }
    if (round === 1) first = await measureHeap(page);
  }
  return (await measureHeap(page)) / first;
}

async function main() {
  const server = await serve();
  const browser = await chromium.launch(await browserLaunch());
  const emptyApp = await serveEmptyApp(browser);

  for (const edition of EDITIONS) {
    for (const [name, text] of Object.entries(edition.tabs)) {
      const ratios: number[] = [];
      // A new page each time, so that no tab gains from what another has loaded.
      for (let run = 0; run < RUNS; run += 1) {
        const page = await openHome(browser, server.address, edition);
        await slowDown(page);
        const { took, served } = await timePress(page, { role: 'tab', name, text });
        await page.close();
        ratios.push((took - served) / (await emptyApp.open()).milliseconds);
      }
      print(
        `${edition.who}: first opening of ${name}, without server time`,
        median(ratios),
        UNIT,
        1.5,
      );
    }

    const page = await openHome(browser, server.address, edition);
    const growth = await measureHeapGrowth(page, edition);
    print(`${edition.who}: heap after ${ROUNDS} rounds of all tabs, against one`, growth, 'x', 1.2);
    await page.close();
  }

  await browser.close();
  await Promise.all([emptyApp.close(), server.close()]);
}

main();
