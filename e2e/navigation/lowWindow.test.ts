import type { Page } from '@playwright/test';
import { openSignedIn } from '../signIn';
import { composer, openTab, press } from '../steps';
import { EVENING, expect, test } from '../test';
import { openRoute } from './steps';

/** A window of 1280 x 1024 at 400 % zoom. */
test.beforeEach(({ page }) => page.setViewportSize({ width: 320, height: 256 }));

const turnWheel = async (page: Page) => {
  await page.mouse.move(160, 60);
  await page.mouse.wheel(0, 300);
};

test('at 400 % zoom the head scrolls away, and the content has its place', async ({ page }) => {
  await openSignedIn(page, 'pill@nolu.test');
  await expect(page.getByText('Pill due today')).toBeVisible();
  await turnWheel(page);
  await expect(page.getByText('Pill due today')).toBeInViewport({ ratio: 1 });

  await openTab(page, 'Insights');
  const title = page.getByRole('heading', { name: 'Custom Daily Insights' });
  await expect(title).toBeInViewport({ ratio: 1 });
  await turnWheel(page);
  await expect(title).not.toBeInViewport();
  await expect(page.getByRole('group', { name: 'Insights' })).toBeInViewport({ ratio: 0.6 });

  await openRoute(page, 'SCREEN_TELEHEALTH_HISTORY');
  await turnWheel(page);
  await expect(page.getByText('Pill Taken').first()).toBeInViewport({ ratio: 1 });
});

test('at 400 % zoom she can log, and write to a doctor', async ({ page, desk }) => {
  await desk.reset(EVENING);
  await openSignedIn(page, 'pill@nolu.test');
  await press(page, 'Log', 'Add a Note');
  await expect(page.getByRole('textbox', { name: 'Your note' })).toBeFocused();
  await page.keyboard.press('Escape');
  await page.getByRole('checkbox', { name: 'Pill Taken' }).click();
  await press(page, 'Submit Activity');
  // The message is above the app, wherever that is scrolled to.
  await expect(page.getByText('Log added successfully!')).toBeInViewport({ ratio: 1 });

  await openRoute(page, 'SCREEN_CONVERSATION');
  await composer(page).focus();
  await expect(composer(page)).toBeInViewport({ ratio: 1 });
});
