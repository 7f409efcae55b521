import { join } from 'node:path';
import type { Page } from '@playwright/test';
import { createServer } from '../../../server/app';
import { clock } from '../../../server/time/clock';
import { MORNING } from '../../../server/time/testTime';
import { root } from '../../processes.mjs';

/** Repeats per measurement, to even out noise. */
export const RUNS = 9;
const SLOWDOWN = 4;

/** Starts a local server for a web build; defaults to this app's. */
export async function serve(pages = join(root, 'build/web')) {
  // The seeds, and so the texts that a benchmark waits for, depend on the date.
  clock.set(MORNING);
  const server = await createServer({ pages });
  const address = await server.listen({ port: 0, host: '127.0.0.1' });
  return { store: server.store, address, close: () => server.close() };
}

/** Throttles the page like a slow phone; returns the DevTools session. */
export async function slowDown(page: Page) {
  const devTools = await page.context().newCDPSession(page);
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
  return devTools;
}

export const median = (values: readonly number[]) =>
  values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)] ?? Number.NaN;

/** Reports a measurement to `npm run bench`. */
export function print(figure: string, value: number, unit: string, atMost: number) {
  console.log(JSON.stringify({ figure, value: Number(value.toFixed(2)), unit, atMost }));
}
