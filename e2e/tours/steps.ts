import type { Page } from '@playwright/test';
import { type Desk, MORNING } from '../test';

export const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

export async function press(page: Page, ...names: string[]) {
  for (const name of names) await button(page, name).click();
}

/** Seeds dated from MORNING, with the clock `days` later. */
export async function startAfter(days: number, page: Page, desk: Desk) {
  const now = new Date(Date.parse(MORNING) + days * 86_400_000).toISOString();
  await desk.reset(MORNING);
  await desk.clock(now);
  await page.emulateMedia({ reducedMotion: 'reduce' });
}

/** Answers the check-in that covers Today for patch@. */
export async function answerPatchCheckIn(page: Page) {
  await press(page, 'Start');
  await page.getByRole('checkbox', { name: 'Yes, on time' }).click();
  await press(page, 'Next', 'Save');
}
