import { join } from 'node:path';
import type { Page } from '@playwright/test';
import { createServer } from '../../../server/app';
import { openData } from '../../../server/data';
import { root } from '../../project.mjs';

/** How often a thing is done, so that one slow moment of this machine doesn't count. */
export const RUNS = 9;
const SLOWDOWN = 4;

/** A local server with an app; ours, unless another one is given. */
export async function serve(pages = join(root, 'dist/web')) {
  const store = await openData(undefined);
  const server = await createServer({ store, pages });
  const address = await server.listen({ port: 0, host: '127.0.0.1' });
  return { store, address, close: () => server.close() };
}

/** Makes the page run as on a slow phone, and gives the browser's own tools for it. */
export async function slowDown(page: Page) {
  const devTools = await page.context().newCDPSession(page);
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
  return devTools;
}

export const median = (values: readonly number[]) =>
  values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)] ?? Number.NaN;

/** Hands a figure to `npm run bench`. */
export function print(figure: string, value: number, unit: string, atMost: number) {
  console.log(JSON.stringify({ figure, value: Number(value.toFixed(2)), unit, atMost }));
}
