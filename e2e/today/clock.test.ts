import type { Page } from '@playwright/test';
import { openApi, openSignedIn } from '../signIn';
import { banner, bell, passTime, press, showApp, whenNothingLoads } from '../steps';
import { type Desk, expect, test } from '../test';

const EMAIL = 'pill@nolu.test';
const PILL = 'ACTIVITY_LOG_PILL_TAKEN';

const ring = (page: Page, text: string) => page.getByText(text, { exact: true });

async function openToday(page: Page, desk: Desk, now: string) {
  await desk.reset(now);
  await openSignedIn(page, EMAIL);
  await expect.poll(desk.requestNames).toContain('PUT /user/device-tokens');
}

test('Today follows the usual time and midnight without a reminder', async ({ page, desk }) => {
  await page.clock.install();
  await openToday(page, desk, '2026-03-20T20:50:00+08:00');
  const send = await openApi(page, EMAIL);
  await send('PUT', '/user/notification-settings/1', { isActivated: false });
  await expect(ring(page, 'Pill due today')).toBeVisible();

  await desk.clock('2026-03-20T21:00:30+08:00');
  await passTime(page, '11:00');
  await expect(ring(page, 'Take your pill now')).toBeVisible();

  await desk.clock('2026-03-21T00:00:30+08:00');
  await passTime(page, '03:00:00');
  await expect(ring(page, '21 Mar 2026')).toBeVisible();
  await expect(page.getByRole('button', { name: /^Sat 21 March/, pressed: true })).toBeEnabled();
});

test("yesterday's pill, logged in the morning, doesn't pass for tonight's", async ({
  page,
  desk,
}) => {
  await page.clock.install();
  await openToday(page, desk, '2026-03-20T08:00:00+08:00');
  await page.getByRole('button', { name: /^Thu 19 March/ }).click();
  await expect(ring(page, 'Pill taken')).toBeVisible();
  await showApp(page, 'hidden');
  await desk.clock('2026-03-20T21:05:00+08:00');
  await passTime(page, '13:05:00');
  await showApp(page, 'visible');
  await expect(ring(page, 'Take your pill now')).toBeVisible();
});

test('a log sheet that is open at the usual time keeps its day until it closes', async ({
  page,
  desk,
}) => {
  await page.clock.install();
  await openToday(page, desk, '2026-03-20T20:50:00+08:00');
  await page.getByRole('button', { name: /^Thu 19 March/ }).click();
  await press(page, 'Log');
  await desk.clock('2026-03-20T21:00:30+08:00');
  await passTime(page, '11:00');
  await expect(
    page.getByRole('heading', { name: 'Tell us about Thursday, 19 March' }),
  ).toBeVisible();
  await press(page, 'Close');
  await expect(ring(page, 'Take your pill now')).toBeVisible();
});

test('a reminder opens the current day', async ({ page, desk }) => {
  await openToday(page, desk, '2026-03-20T20:50:00+08:00');
  await desk.clock('2026-03-20T21:00:30+08:00');
  await expect(banner(page)).toBeVisible();
  await page.getByRole('button', { name: /^Thu 19 March/ }).click();
  await expect(ring(page, 'Pill taken')).toBeVisible();
  await banner(page)
    .getByRole('button', { name: /time to take/ })
    .click();
  await expect(ring(page, 'Take your pill now')).toBeVisible();
});

test('Today shows a passed deadline, and keeps it without a message if an update fails', async ({
  page,
  desk,
}) => {
  await page.clock.install();
  await desk.reset('2026-03-20T22:50:00+08:00');
  const send = await openApi(page, EMAIL);
  await send('POST', '/user-answers', {
    contraceptiveMethodKey: 'MINI_PILL',
    data: { startDate: '2026-03-01', dailyAt: '2026-03-01T20:00:00+08:00' },
  });
  await openSignedIn(page, EMAIL);
  await expect(ring(page, 'Deadline: 11:00 PM today')).toBeVisible();
  await desk.clock('2026-03-20T23:00:30+08:00');
  await passTime(page, '15:30');
  await expect(ring(page, 'Use condoms')).toBeVisible();

  // She hasn't asked for the next update, so it fails without a message.
  await page.route('**/protection-status?*', (route) => route.abort());
  const failed = page.waitForEvent('requestfailed');
  await passTime(page, '15:30');
  await failed;
  await page.clock.runFor(10_000);
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(ring(page, 'Use condoms')).toBeVisible();
});

test('a new day loads by itself when the connection returns, and a chosen day stays', async ({
  page,
  desk,
}) => {
  const failure = page.getByText(/^We couldn't load/);
  await page.clock.install();
  await desk.reset('2026-03-20T22:50:00+08:00');
  await openSignedIn(page, EMAIL);
  await whenNothingLoads(page);
  await showApp(page, 'hidden');
  await desk.network(false);
  await desk.clock('2026-03-21T08:00:00+08:00');
  await passTime(page, '09:10:00');
  await showApp(page, 'visible');
  await expect(failure.first()).toBeVisible();
  await expect(page.getByRole('dialog')).toHaveCount(0);

  await desk.network(true);
  await expect(ring(page, '21 Mar 2026')).toBeVisible();
  await expect(failure).toHaveCount(0);

  // She has asked for this day, so she is told.
  await desk.network(false);
  await page.waitForResponse((response) => response.url().endsWith('/reachable') && !response.ok());
  await page.getByRole('button', { name: /^Thu 19 March/ }).click();
  await expect(page.getByText(/went wrong with your internet connection/)).toBeVisible();
  await desk.network(true);
  await press(page, 'OK');
  await expect(ring(page, '19 Mar 2026')).toBeVisible();
});

test('a log sheet that is open at midnight keeps its day and its content', async ({
  page,
  desk,
}) => {
  await page.clock.install();
  await openToday(page, desk, '2026-03-20T23:50:00+08:00');
  await press(page, 'Log');
  await page.getByRole('checkbox', { name: 'Pill Taken' }).click();
  await expect(page.getByRole('checkbox', { name: 'Pill Taken' })).toBeChecked();
  await desk.clock('2026-03-21T00:00:30+08:00');
  await passTime(page, '11:00');
  await expect(page.getByRole('checkbox', { name: 'Pill Taken' })).toBeChecked();
  await press(page, 'Submit Activity');
  await expect(ring(page, '21 Mar 2026')).toBeVisible();
  await expect(ring(page, 'Pill due today')).toBeVisible();
});

test('a reminder and changes on another device update Today and the bell', async ({
  page,
  desk,
}) => {
  await openToday(page, desk, '2026-03-20T20:50:00+08:00');
  await expect(ring(page, 'Pill due today')).toBeVisible();
  const send = await openApi(page, EMAIL);
  await desk.clock('2026-03-20T21:00:30+08:00');
  await expect(banner(page)).toBeVisible();
  await expect(ring(page, 'Take your pill now')).toBeVisible();
  await expect(bell(page)).toHaveAccessibleName('Notifications, something is new');

  await send('POST', '/activity-logs', { value: PILL });
  // It would stay for eight seconds.
  await expect(banner(page)).toHaveCount(0, { timeout: 4_000 });
  await expect(ring(page, 'Pill taken')).toBeVisible();
  await expect(bell(page)).toHaveAccessibleName('Notifications');

  await send('POST', '/user-answers', { contraceptiveMethodKey: 'CONDOMS', isChangedMethod: true });
  await expect(ring(page, 'Protects when used')).toBeVisible();
  await press(page, 'Log');
  await expect(page.getByRole('checkbox', { name: 'Condom Used' })).toBeVisible();
});

test('Journey follows midnight, but not while a log sheet is open', async ({ page, desk }) => {
  await page.clock.install();
  await openToday(page, desk, '2026-03-20T23:50:00+08:00');
  await page.getByRole('tab', { name: 'Journey' }).click();
  await expect(page.getByRole('button', { name: /^Friday 20 March.*selected/ })).toBeVisible();
  await press(page, 'Log activity');
  await page.getByRole('checkbox', { name: 'Pill Taken' }).click();

  await desk.clock('2026-03-21T00:00:30+08:00');
  await passTime(page, '11:00');
  await expect(page.getByRole('checkbox', { name: 'Pill Taken' })).toBeChecked();
  await press(page, 'Close');
  await expect(page.getByRole('button', { name: /^Saturday 21 March.*selected/ })).toBeVisible();
});

test('midnight keeps the day that she has chosen on Journey, until she returns', async ({
  page,
  desk,
}) => {
  await page.clock.install();
  await openToday(page, desk, '2026-03-20T23:50:00+08:00');
  await page.getByRole('tab', { name: 'Journey' }).click();
  const chosen = page.getByRole('button', { name: /March.*selected/ });
  await expect(chosen).toHaveAccessibleName(/^Friday 20 March/);
  await page.getByRole('button', { name: /^Thursday 12 March/ }).click();
  await expect(chosen).toHaveAccessibleName(/^Thursday 12 March/);

  await desk.clock('2026-03-21T00:00:30+08:00');
  await passTime(page, '11:00');
  await whenNothingLoads(page);
  await expect(chosen).toHaveAccessibleName(/^Thursday 12 March/);
  await showApp(page, 'hidden');
  await showApp(page, 'visible');
  await expect(chosen).toHaveAccessibleName(/^Saturday 21 March/);
});
