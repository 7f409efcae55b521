import type { Page } from '@playwright/test';
import { signIn } from '../signIn';
import { openTab, passTime, showApp } from '../steps';
import { expect, test } from '../test';

async function openJourney(page: Page, email: string) {
  await signIn(page, email);
  await openTab(page, 'Journey');
}

const day = (page: Page, name: string) => page.getByRole('button', { name });

test('shows the month and the logs of a selected day', async ({ page }) => {
  await openJourney(page, 'pill@nolu.test');
  await day(page, 'Monday 16 March 2026, Pill taken').click();
  const logged = page.getByRole('list', { name: 'Logged on this day' });
  await expect(logged.getByRole('listitem')).toHaveText(['Pill Taken', 'Note']);

  await day(page, 'Tuesday 3 March 2026, No pill').click();
  await expect(page.getByText('No logs for this date')).toBeVisible();
  // Future days can't be selected.
  await expect(day(page, 'Saturday 21 March 2026')).toBeDisabled();

  await page.getByRole('button', { name: 'Previous month' }).click();
  await expect(day(page, 'Wednesday 18 February 2026, Pill missed')).toBeVisible();
});

test('another server may send a month without records', async ({ page }) => {
  await page.route(/\/journey\?.*month=/, (route) => route.fulfill({ json: { data: {} } }));
  await openJourney(page, 'pill@nolu.test');
  await expect(page.getByText('No logs for this date')).toBeVisible();
  await expect(page.getByText('My Track Record')).toBeVisible();
});

test('after a week in the background it shows the new month', async ({ page, desk }) => {
  await page.clock.install();
  await desk.reset('2026-03-28T02:00:00Z');
  await openJourney(page, 'pill@nolu.test');
  await expect(page.getByText('March 2026', { exact: true })).toBeVisible();
  await showApp(page, 'hidden');
  await desk.clock('2026-04-04T02:00:00Z');
  await passTime(page, 7 * 24 * 3_600_000);
  await showApp(page, 'visible');
  await expect(day(page, 'Saturday 4 April 2026, Pill due')).toBeVisible();
});

test('it follows the day while another tab is open', async ({ page, desk }) => {
  await page.clock.install();
  await desk.reset('2026-03-31T23:50:00+08:00');
  await signIn(page, 'pill@nolu.test');
  await openTab(page, 'Journey');
  await expect(page.getByText('March 2026')).toBeVisible();
  await openTab(page, 'Today');
  await desk.clock('2026-04-01T00:00:30+08:00');
  await passTime(page, '11:00');
  await openTab(page, 'Journey');
  await expect(page.getByText('April 2026')).toBeVisible();
});

test('"last 30 days" covers 30 days regardless of the month length', async ({ page }) => {
  await openJourney(page, 'pill@nolu.test');
  await page.getByRole('button', { name: 'Last 30 days' }).click();
  await expect(page.getByText('Out of 30 days with your method.')).toBeAttached();
});

test('switching views updates the whole page for a user who tracks both', async ({
  page,
  desk,
}) => {
  /** Journey's requests from the given index on, as "path of methodKey". */
  const requested = async (since = 0) =>
    (await desk.requests())
      .filter(({ n, path }) => n > since && /journey|cycle-history|status$|plans/.test(path))
      .map(({ path, query }) => `${path.split('/v1/')[1]} ${query.methodKey ?? 'own'}`);

  await openJourney(page, 'both@nolu.test');
  await expect(page.getByText('My Contraception Journey')).toBeVisible();
  await expect(page.getByText('My Track Record')).toBeVisible();
  await expect(page.getByText('Day 12 on the pill').last()).toBeVisible();
  expect((await requested()).filter((request) => !request.endsWith(' own'))).toEqual([]);

  const before = (await desk.requests()).length;
  await page.getByRole('button', { name: 'Show my periods' }).click();
  await expect(page.getByText('My Period Journey')).toBeVisible();
  await expect(page.getByText('Cycle length')).toBeVisible();
  await expect(page.getByText('Last 90 days')).toBeVisible();
  await expect(page.getByText(/^Day \d+ of your current cycle$/).last()).toBeVisible();
  const requests = await requested(before);
  expect(requests).toEqual(
    expect.arrayContaining(
      ['journey', 'protection-status', 'action-plans', 'journey/progress', 'journey/stats'].map(
        (path) => `${path} PERIOD_TRACKER`,
      ),
    ),
  );
  expect(requests).toContain('period-trackers/cycle-history own');
  expect(
    requests.filter((request) => request.startsWith('journey') && request.endsWith('own')),
  ).toEqual([]);
});

test('statistics and a month that failed to load can be retried', async ({ page, desk }) => {
  await desk.fault({ path: '/journey/stats', status: 500 });
  await openJourney(page, 'pill@nolu.test');
  await expect(page.getByText("We couldn't load your statistics.")).toBeVisible();
  await desk.endFaults();
  await page.getByRole('button', { name: 'Try again', exact: true }).click();
  await expect(page.getByText('Pill missed', { exact: true })).toBeVisible();

  await desk.fault({ path: '/journey?month=2', status: 500 });
  await page.getByRole('button', { name: 'Previous month' }).click();
  await expect(page.getByText("We couldn't load this month.")).toBeVisible();

  await desk.endFaults();
  await page.getByRole('button', { name: 'Try again', exact: true }).click();
  await expect(day(page, 'Wednesday 18 February 2026, Pill missed')).toBeVisible();
});
