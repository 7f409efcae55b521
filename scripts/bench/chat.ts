import { chromium, type Page } from '@playwright/test';
import { browserLaunch } from '../../e2e/browser';
import { signIn } from '../../e2e/signIn';
import { Desk } from '../../e2e/test';
import { insertAll } from '../../server/db/queries';
import { DR_RAHMAN } from '../../server/doctorChat/staff';
import { chatMessages } from '../../server/doctorChat/tables';
import { median, print, RUNS, serve, slowDown } from './tools/bench';
import { serveEmptyApp, UNIT } from './tools/emptyApp';

/** pill@'s long conversation, filled up to 500 messages. */
const CONVERSATION_ID = 1;
const ADDED_MESSAGES = 475;

/** Marks the arrival of each socket frame with a timed reply, before the app handles it. */
const MARK_EVENTS = `
  window.WebSocket = class extends WebSocket {
    constructor(...args) {
      super(...args);
      this.addEventListener('message', ({ data }) => {
        const [text] = /Timed reply \\d+/.exec(data) ?? [];
        if (text) performance.mark(text);
      });
    }
  };`;

/** Resolves to the milliseconds from a message's first event until the frame that shows it. */
const timeUntilShown = (page: Page, text: string) =>
  page.evaluate(async (awaited) => {
    await new Promise<void>((resolve) => {
      new MutationObserver((records, observer) => {
        const added = records.flatMap(({ addedNodes }) => [...addedNodes]);
        if (!added.some(({ textContent }) => textContent?.includes(awaited))) return;
        observer.disconnect();
        resolve();
      }).observe(document.body, { subtree: true, childList: true });
    });
    await new Promise(requestAnimationFrame);
    return performance.now() - (performance.getEntriesByName(awaited)[0]?.startTime ?? Number.NaN);
  }, text);

async function loadWholeConversation(page: Page) {
  const list = page.getByRole('list', { name: 'Messages' });
  while (!(await page.getByText(/^Hi there!/).isVisible())) {
    await list.evaluate((element) => {
      element.scrollTop = -element.scrollHeight;
    });
    await page.waitForTimeout(100);
  }
  await list.evaluate((element) => {
    element.scrollTop = 0;
  });
}

async function main() {
  const server = await serve();
  await server.store.write(({ db, now }) =>
    insertAll(
      db,
      chatMessages,
      Array.from({ length: ADDED_MESSAGES }, (_, index) => ({
        conversationId: CONVERSATION_ID,
        sender: index % 2 ? null : DR_RAHMAN,
        text: `Message ${index}, which is long enough to run over two lines of its bubble.`,
        createdAt: now.toISOString(),
      })),
    ),
  );
  const browser = await chromium.launch(await browserLaunch());
  const emptyApp = await serveEmptyApp(browser);
  const page = await browser.newPage({
    baseURL: server.address,
    viewport: { width: 390, height: 844 },
  });
  await page.addInitScript(MARK_EVENTS);
  await signIn(page, 'pill@nolu.test');
  await page.getByRole('tab', { name: 'Dr Chat' }).click();
  await page.getByRole('button', { name: /Dr Farah Rahman/ }).click();
  await loadWholeConversation(page);
  await slowDown(page);

  const desk = new Desk(server.address);
  const ratios: number[] = [];
  for (let run = 0; run < RUNS; run += 1) {
    const text = `Timed reply ${run}`;
    const shown = timeUntilShown(page, text);
    await page.waitForTimeout(1_500);
    await desk.post('replies', { conversationId: CONVERSATION_ID, text });
    ratios.push((await shown) / (await emptyApp.open()).milliseconds);
  }
  await browser.close();
  await Promise.all([emptyApp.close(), server.close()]);

  print('From a chat event until its message shows, 500 loaded', median(ratios), UNIT, 0.3);
}

main();
