import { cp, mkdtemp, rm, symlink } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { type Browser, chromium } from '@playwright/test';
import { browserLaunch } from '../../e2e/browser';
import { createServer } from '../../server/app';
import { openData } from '../../server/data';
import { exportForBrowser, root } from '../project.mjs';

const RUNS = 9;
const SLOWDOWN = 4;

/** How long the first page of the signed-out area takes, and what it loads until then, against an empty app. */
type Opening = { milliseconds: number; kilobytes: number };

/** Builds an app that has nothing but a stack navigator, a store and one text. */
async function buildEmptyApp() {
  const folder = await mkdtemp(join(tmpdir(), 'nolu-empty-'));
  await cp(join(__dirname, 'empty-app'), folder, { recursive: true });
  await symlink(join(root, 'node_modules'), join(folder, 'node_modules'));
  await exportForBrowser(join(folder, 'dist'), { cwd: folder });
  return folder;
}

async function serve(pages: string) {
  const server = await createServer({ store: await openData(undefined), pages });
  const address = await server.listen({ port: 0, host: '127.0.0.1' });
  return { address, close: () => server.close() };
}

/** Opens an app as someone who was never there, and waits until her first page shows a text. */
async function open(browser: Browser, address: string, text: string): Promise<Opening> {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  const page = await context.newPage();
  const devTools = await context.newCDPSession(page);
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
  await page.goto(address, { waitUntil: 'commit' });
  const opening = await page.evaluate(async (awaited) => {
    while (!document.getElementById('root')?.textContent.includes(awaited)) {
      await new Promise(requestAnimationFrame);
    }
    const milliseconds = performance.now();
    const scripts = performance
      .getEntriesByType('resource')
      .filter((entry) => entry.name.endsWith('.js')) as PerformanceResourceTiming[];
    const bytes = scripts.reduce((sum, { encodedBodySize }) => sum + encodedBodySize, 0);
    return { milliseconds, kilobytes: bytes / 1000 };
  }, text);
  await context.close();
  return opening;
}

function median(values: number[]) {
  return values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)] ?? Number.NaN;
}

async function main() {
  const emptyApp = await buildEmptyApp();
  const empty = await serve(join(emptyApp, 'dist'));
  const nolu = await serve(join(root, 'dist/web'));
  const browser = await chromium.launch(await browserLaunch());

  const openings: { empty: Opening; nolu: Opening }[] = [];
  for (let run = 0; run < RUNS; run += 1) {
    openings.push({
      empty: await open(browser, empty.address, 'Hello'),
      nolu: await open(browser, nolu.address, 'Welcome to Nolu'),
    });
  }

  await browser.close();
  await Promise.all([empty.close(), nolu.close(), rm(emptyApp, { recursive: true })]);

  const print = (figure: string, key: keyof Opening, atMost: number) => {
    const ours = median(openings.map((opening) => opening.nolu[key]));
    const theirs = median(openings.map((opening) => opening.empty[key]));
    const value = Number((ours / theirs).toFixed(2));
    console.log(JSON.stringify({ figure, value, unit: 'x', atMost }));
  };
  print('Until the first page, against an empty app', 'milliseconds', 1.3);
  print('Scripts until the first page, against an empty app', 'kilobytes', 1.4);
}

main();
