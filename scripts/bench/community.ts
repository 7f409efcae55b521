import { chromium, type Page } from '@playwright/test';
import { browserLaunch } from '../../e2e/browser';
import { openCommunity } from '../../e2e/community/steps';
import { topics } from '../../server/community/tables';
import { insertAll } from '../../server/db/queries';
import type { WriteContext } from '../../server/db/store';
import { openServer, type TestServer } from '../../server/testServer';
import { median, print, RUNS, serve } from './tools/bench';

const TOPICS = 5_000;
const ORDERS = ['latest', 'top', 'oldest'];
/** A fast flick: about two screens in a quarter of a second. */
const PIXELS_PER_FRAME = 120;
/** The empty padding at the bottom of a row: a gap this small hides nothing. */
const ROW_PADDING = 8;

/** Fills the forum with older copies of the seeded topics, which every member's feed shows. */
async function addTopics({ db }: WriteContext) {
  const seeded = await db.select().from(topics);
  const copies = Array.from({ length: TOPICS }, (_, index) => seeded[index % seeded.length]);
  await insertAll(
    db,
    topics,
    copies.flatMap((topic, index) =>
      topic
        ? {
            ...topic,
            id: undefined,
            title: `Copy ${index}: ${topic.title}`,
            groupId: 1,
            language: 'en',
            isPinned: false,
            createdAt: new Date(Date.UTC(2020, 0, 1) - index * 60_000).toISOString(),
          }
        : [],
    ),
  );
}

async function timeFeed(server: TestServer, path: string) {
  const times: number[] = [];
  for (let run = 0; run < 5 * RUNS; run += 1) {
    const start = performance.now();
    const { data } = await server.request<unknown[]>('GET', path);
    times.push(performance.now() - start);
    if (data.length !== 30) throw new Error(`${path} did not return a full page`);
  }
  return median(times);
}

/** The largest slowdown of any feed in any order. */
async function measureServer() {
  const server = await openServer('pill@nolu.test', { base: 'community' });
  const timeAll = async () => {
    const times: number[] = [];
    for (const feed of ['home', 'explore']) {
      for (const order of ORDERS)
        times.push(await timeFeed(server, `/topics/${feed}?orderBy=${order}`));
    }
    return times;
  };
  await timeAll(); // Warm-up
  const few = await timeAll();
  await server.store.write(addTopics);
  const many = await timeAll();
  await server.close();
  return Math.max(...many.map((time, index) => time / (few[index] ?? Number.NaN)));
}

/** Scrolls to the last topic, and checks in every frame that rows cover the visible part of the list. */
const scrollToEnd = (page: Page) =>
  page.evaluate(
    async ([step, padding, lastTitle]) => {
      let scroller = document.querySelector('article')?.parentElement;
      while (scroller && !/auto|scroll/.test(getComputedStyle(scroller).overflowY)) {
        scroller = scroller.parentElement;
      }
      if (!scroller) throw new Error('The feed has no scroller');
      const view = scroller.getBoundingClientRect();
      const result = { blankFrames: 0, mostRows: 0 };

      while (!scroller.querySelector(`article[aria-label^="${lastTitle}"]`)) {
        scroller.scrollTop += step;
        await new Promise(requestAnimationFrame);
        const rows = [...scroller.querySelectorAll('article')].map((row) =>
          row.getBoundingClientRect(),
        );
        result.mostRows = Math.max(result.mostRows, rows.length);
        // The header and the footer's spinner are not rows.
        const toEnd = scroller.scrollHeight - scroller.scrollTop - view.height;
        if (scroller.scrollTop < view.height || toEnd < view.height / 2) continue;
        let coveredTo = view.top;
        for (const { top, bottom } of rows.toSorted((a, b) => a.top - b.top)) {
          if (top <= coveredTo + padding) coveredTo = Math.max(coveredTo, bottom);
        }
        if (coveredTo < view.bottom) result.blankFrames += 1;
      }
      return result;
    },
    [PIXELS_PER_FRAME, ROW_PADDING, `Copy ${TOPICS - 1}:`] as const,
  );

async function measureScrolling() {
  const server = await serve();
  await server.store.write(addTopics);
  const browser = await chromium.launch(await browserLaunch());
  const page = await browser.newPage({
    baseURL: server.address,
    viewport: { width: 390, height: 844 },
  });
  // pill@ has blocked one author, whose copies would be missing.
  await openCommunity(page, 'us');
  await page.getByRole('article').first().waitFor();
  const result = await scrollToEnd(page);
  await browser.close();
  await server.close();
  return result;
}

async function main() {
  print('A feed page from 5,000 topics, against the seeds', await measureServer(), 'times', 3);
  const { blankFrames, mostRows } = await measureScrolling();
  print('Frames with a blank row while scrolling through 5,000 topics', blankFrames, 'frames', 0);
  print('Rows mounted while scrolling through 5,000 topics', mostRows, 'rows', 59);
}

main();
