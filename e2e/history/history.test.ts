import type { Page } from '@playwright/test';
import { signIn } from '../signIn';
import { openTab, press } from '../steps';
import { expect, test } from '../test';

async function open(page: Page, email: string, history: 'log' | 'cycle') {
  // On a busy machine a sliding row can pause, and then move from under the click.
  await page.emulateMedia({ reducedMotion: 'reduce' });
  await signIn(page, email);
  await openTab(page, 'Journey');
  await press(page, `View / edit ${history} history`);
}

/** Reveals a row's swipe actions and presses one. */
const act = (page: Page, action: 'Edit' | 'Delete', row: string) =>
  press(page, `Show actions for ${row}`, `${action} ${row}`);

test('logs are paginated and can be filtered by date range and type', async ({ page, desk }) => {
  await open(page, 'pill@nolu.test', 'log');
  const rows = page.getByRole('button', { name: /^Show actions for/ });
  // Apart from the latest logs for the log sheet.
  const search = async () =>
    (await desk.sent('GET /activity-logs')).filter(({ query }) => 'q' in query).at(-1)?.query;

  await rows.nth(29).scrollIntoViewIfNeeded();
  expect((await desk.sent('GET /activity-logs')).map(({ query }) => query)).toContainEqual({
    page: '1',
    isLoadMore: 'false',
    q: '',
    values: '',
  });
  await expect.poll(search).toMatchObject({ page: '2', isLoadMore: 'true' });
  await expect(rows.nth(30)).toBeAttached();

  // A range that was begun can be given up.
  await press(page, 'Range: All time', 'Sunday 1 March 2026', 'Range: All time');
  await expect(rows.first()).toBeVisible();

  // The user's time zone is UTC+8.
  await press(page, 'Range: All time', 'Sunday 1 March 2026', 'Monday 16 March 2026');
  await expect(page.getByText('From 2026-03-01 to 2026-03-16')).toBeVisible();
  await expect(rows).toHaveCount(10);
  expect(await search()).toMatchObject({
    page: '1',
    startDateTime: '2026-02-28T16:00:00.000Z',
    endDateTime: '2026-03-16T16:00:00.000Z',
  });

  await press(page, 'Search', 'Note');
  await page.getByRole('dialog').getByRole('button', { name: 'Search' }).click();
  await expect(rows).toHaveCount(1);
  expect(await search()).toMatchObject({ values: ['ACTIVITY_LOG_ADD_NOTE'] });
  await press(page, 'Clear the range');
  await expect(rows).toHaveCount(3);
});

test('a failed load offers a retry, also above the rows of an earlier search', async ({
  page,
  desk,
}) => {
  const rows = page.getByRole('button', { name: /^Show actions for/ });
  const failure = page.getByText("We couldn't load your history.");
  await desk.fault({ path: '/activity-logs', status: 500 });
  await signIn(page, 'pill@nolu.test');
  await press(page, 'Log');
  await expect(
    page.getByRole('dialog').getByText("We couldn't load your recent logs."),
  ).toBeVisible();
  await press(page, 'See more');
  await expect(failure).toBeVisible();
  await desk.endFaults();
  await press(page, 'Try again');
  await expect(rows.first()).toBeVisible();

  await desk.fault({ path: 'startDateTime=', status: 500, times: 1 });
  await press(page, 'Range: All time', 'Sunday 1 March 2026', 'Monday 16 March 2026');
  await expect(failure).toBeInViewport();
  await press(page, 'Try again');
  await expect(rows).toHaveCount(10);
});

test('edits a note and deletes a log', async ({ page, desk }) => {
  await open(page, 'pill@nolu.test', 'log');
  await page.getByRole('button', { name: /^Note/ }).first().click();
  await press(page, 'Edit Note');
  await expect(page.getByRole('button', { name: 'Submit' })).toBeDisabled();
  await page.getByRole('textbox', { name: 'Note' }).fill('Alarm at 9 PM');
  await press(page, 'Submit');
  await expect(page.getByText('Note updated successfully!')).toBeVisible();
  expect((await desk.sent('PUT /activity-logs')).map(({ body }) => body)).toEqual([
    { note: 'Alarm at 9 PM', activityAt: '2026-03-16T14:00:00.000Z' },
  ]);

  const log = 'Pill Taken, 18-03-26 09:02 PM';
  await act(page, 'Delete', log);
  await expect(page.getByText('Deleted: Pill Taken, 18 Mar - 9:02 PM')).toBeVisible();
  await expect(page.getByRole('button', { name: `Delete ${log}` })).toHaveCount(0);
});

test('pagination skips no log after a deletion', async ({ page }) => {
  await open(page, 'pill@nolu.test', 'log');
  const rows = page.getByRole('button', { name: /^Show actions for/ });
  await act(page, 'Delete', 'Pill Taken, 18-03-26 09:02 PM');
  await expect(page.getByText(/^Deleted:/)).toBeVisible();
  await rows.nth(28).scrollIntoViewIfNeeded();
  // The 31st log, which was first on the second page.
  await expect(page.getByText('11-02-26 09:07 PM')).toBeAttached();
});

test('deleting a cycle removes its logs from the history', async ({ page }) => {
  await open(page, 'period@nolu.test', 'log');
  const secondDay = page.getByText('21-02-26 09:00 AM');
  await expect(secondDay).toBeVisible();
  await page.getByText('Period Cycle', { exact: true }).click();
  await act(page, 'Delete', 'Current cycle: from 20 Feb 2026');
  await page.getByRole('dialog').getByRole('button', { name: 'Delete' }).click();
  await expect(page.getByText('Cycle history deleted successfully')).toBeVisible();
  await press(page, 'Back');
  await expect(page.getByText('7 h 30 min')).toBeVisible();
  await expect(secondDay).toHaveCount(0);
});

test('moving the pack start updates the calendar', async ({ page }) => {
  await open(page, 'pill@nolu.test', 'log');
  await act(page, 'Edit', 'New Pack, 09-03-26 09:05 PM');
  await expect(page.getByText('When did you start your current pack?')).toBeVisible();
  await page.getByRole('button', { name: /^First day/ }).click();
  await page.getByRole('slider', { name: 'Day' }).press('ArrowDown');
  await press(page, 'Done', 'Submit');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await press(page, 'Back');
  await expect(page.getByRole('button', { name: 'Tuesday 10 March 2026, New pack' })).toBeVisible();
});

test('a new pack that was logged by mistake can be deleted', async ({ page }) => {
  await open(page, 'pill@nolu.test', 'log');
  await act(page, 'Edit', 'New Pack, 09-03-26 09:05 PM');
  await press(page, 'Delete this log');
  await expect(page.getByText(/^Deleted: New Pack/)).toBeVisible();
  await expect(page.getByText('09-03-26 09:05 PM')).toHaveCount(0);
});

test('edits a cycle and deletes one', async ({ page, desk }) => {
  await open(page, 'period@nolu.test', 'cycle');
  await act(page, 'Edit', '23 Jan 2026 - 19 Feb 2026');
  await expect(page.getByRole('button', { name: 'Submit' })).toBeDisabled();
  // The form's cycle is only known to the list.
  await page.reload();
  await act(page, 'Edit', '23 Jan 2026 - 19 Feb 2026');
  await page.getByRole('button', { name: /^First day/ }).click();
  await page.getByRole('slider', { name: 'Day' }).press('ArrowDown');
  await press(page, 'Done', 'Submit');
  await expect(page.getByText('Cycle history updated successfully')).toBeVisible();
  expect((await desk.sent('PUT /period-trackers/cycles')).map(({ body }) => body)).toEqual([
    { startDate: '2026-01-24', duration: 4 },
  ]);

  await expect(page.getByText('24 Dec 2025 - 23 Jan 2026')).toBeVisible();

  const cycle = '24 Jan 2026 - 19 Feb 2026';
  await act(page, 'Delete', cycle);
  const question = page.getByRole('dialog', { name: 'Delete Cycle History' });
  await expect(question.getByText(cycle)).toBeVisible();
  await question.getByRole('button', { name: 'Cancel' }).click();
  expect(await desk.sent('DELETE /period-trackers/cycles')).toEqual([]);

  // The focus is back on the button, which keeps the row open.
  await press(page, `Delete ${cycle}`);
  await question.getByRole('button', { name: 'Delete' }).click();
  await expect(page.getByText('Cycle history deleted successfully')).toBeVisible();
  await expect(page.getByText(cycle)).toHaveCount(0);
  // The previous cycle now extends to the current one.
  await expect(page.getByText('24 Dec 2025 - 19 Feb 2026')).toBeVisible();
});
