import type { Page } from '@playwright/test';
import { addDays } from '../../server/time/days';
import { press } from '../steps';
import { type Desk, MORNING } from '../test';

/** Moves the clock `days` past the time from which the seeds are dated. */
export async function startAfter(days: number, page: Page, desk: Desk) {
  const now = addDays(new Date(MORNING), days).toISOString();
  await desk.clock(now);
  await page.emulateMedia({ reducedMotion: 'reduce' });
}

/** Answers the check-in that covers Today for patch@. */
export async function answerPatchCheckIn(page: Page) {
  await press(page, 'Start');
  await page.getByRole('radio', { name: 'Yes, on time' }).click();
  await press(page, 'Next', 'Save');
}
