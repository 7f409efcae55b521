import type { Locator, Page } from '@playwright/test';
import { openSignedIn } from '../signIn';
import { button, openTab, press, withoutMotion } from '../steps';
import { expect, test } from '../test';
import { startAfter } from '../tours/steps';

type Pointer = 'mouse' | 'touch';

/** She waits for something to happen, and presses the same place again. */
async function pressTwice(control: Locator, gap = 700, pointer: Pointer = 'mouse') {
  const page = control.page();
  await control.scrollIntoViewIfNeeded();
  const box = await control.boundingBox();
  if (!box) throw new Error('Nothing to press');
  const x = box.x + box.width / 2;
  const y = box.y + box.height / 2;
  for (const _ of [1, 2]) {
    if (pointer === 'touch') await page.touchscreen.tap(x, y);
    else await page.mouse.click(x, y);
    await page.waitForTimeout(gap);
  }
}

const openHistory = async (page: Page, email: string, name: string) => {
  await withoutMotion(page);
  await openSignedIn(page, email);
  await openTab(page, 'Journey');
  await press(page, name);
};

test('a second press on "…" closes the row again', async ({ page, desk }) => {
  await openHistory(page, 'pill@nolu.test', 'View / edit log history');
  const log = 'Pill Taken, 18-03-26 09:02 PM';
  for (const pointer of ['mouse', 'touch'] as const) {
    for (const gap of [400, 700, 1000]) {
      await pressTwice(button(page, `Show actions for ${log}`), gap, pointer);
      await expect(button(page, `Show actions for ${log}`)).toBeVisible();
    }
  }
  expect(await desk.sent('DELETE /activity-logs')).toEqual([]);

  await press(page, `Show actions for ${log}`, `Delete ${log}`);
  await expect(page.getByText('Deleted: Pill Taken, 18 Mar - 9:02 PM')).toBeVisible();
});

test('a second press on "Next" logs no pills that she has not seen', async ({ page, desk }) => {
  await startAfter(6, page, desk);
  await openSignedIn(page, 'pill@nolu.test');
  await press(page, 'Start');
  await page.getByRole('radio', { name: 'Yes, every day' }).click();
  await pressTwice(button(page, 'Next'));
  expect(await desk.sent('POST /user-questionnaires/answer')).toEqual([]);
  await press(page, 'Confirm', 'See my status');
});

test('a second press on "Delete" does not also confirm it', async ({ page, desk }) => {
  await openHistory(page, 'period@nolu.test', 'View / edit cycle history');
  const rows = await page.getByRole('button', { name: /^Show actions for/ }).all();
  expect(rows.length).toBeGreaterThan(3);
  // One of them is as high as the question's buttons.
  for (const row of rows) {
    await row.click();
    const name = (await row.getAttribute('aria-label'))?.replace('Hide actions for', 'Delete');
    await pressTwice(button(page, name ?? ''), 500);
    const question = page.getByRole('dialog');
    if (await question.isVisible()) await press(question, 'Cancel');
    await expect(question).toHaveCount(0);
  }
  expect(await desk.sent('DELETE /period-trackers/cycles')).toEqual([]);
});
