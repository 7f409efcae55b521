import type { Page } from '@playwright/test';
import { signIn } from '../signIn';
import { button, passTime, press, showApp } from '../steps';
import { type Desk, EVENING, expect, test } from '../test';

async function openToday(page: Page, desk: Desk, email: string, now = EVENING) {
  await desk.reset(now);
  await signIn(page, email);
  await expect(page.getByText('My Progress')).toBeVisible();
}

const mark = (page: Page, name: string) => page.getByRole('checkbox', { name }).click();
const sheet = (page: Page) => page.getByRole('dialog', { name: /^Tell us about/ });

async function log(page: Page, activity: string) {
  await press(page, 'Log');
  await mark(page, activity);
  await press(page, 'Submit Activity');
}

/** Returns at 8:00 to the app, which has stayed open for so long. */
async function returnNextMorning(page: Page, desk: Desk, passed: string) {
  await showApp(page, 'hidden');
  await desk.clock('2026-03-21T08:00:00+08:00');
  await passTime(page, passed);
  await showApp(page, 'visible');
}

const posted = async (desk: Desk) => (await desk.sent('POST /activity-logs')).at(-1)?.body;

test("logging today's pill updates the ring, the week and the recent logs", async ({
  page,
  desk,
}) => {
  await openToday(page, desk, 'pill@nolu.test');
  await expect(page.getByText('Pill due today')).toBeVisible();
  await log(page, 'Pill Taken');

  await expect(page.getByText('Pill taken', { exact: true })).toBeVisible();
  await expect(page.getByText('Log added successfully!')).toBeVisible();
  await expect(sheet(page)).toBeHidden();
  const expected = [
    'POST /activity-logs/notification-on-submitting',
    'POST /activity-logs',
    'GET /protection-status',
    'GET /action-plans',
    'GET /journey',
    'GET /journey',
    'GET /protection-status/upper',
  ];
  await expect
    .poll(async () => {
      const requests = await desk.requestNames();
      return requests.slice(requests.indexOf(expected[0] ?? '')).slice(0, expected.length);
    })
    .toEqual(expected);
  await press(page, 'Log');
  await expect(sheet(page).getByText('20 Mar - 8:00 PM')).toBeVisible();
});

test('a pill just taken can be logged on a device whose clock is fast', async ({ page, desk }) => {
  await page.addInitScript(() => {
    const realNow = Date.now;
    Date.now = () => realNow() + 600_000;
  });
  await openToday(page, desk, 'pill@nolu.test');
  await log(page, 'Pill Taken');
  await expect(page.getByText('Log added successfully!')).toBeVisible();
});

test('a notice from the server can be confirmed or cancelled', async ({ page, desk }) => {
  await openToday(page, desk, 'pill@nolu.test');
  await log(page, 'Pill Taken');
  await expect(sheet(page)).toBeHidden();
  await log(page, 'Pill Taken');

  const notice = page.getByRole('dialog', { name: 'Before you log' });
  await expect(notice).toContainText('A pill is already logged for this day');
  await press(page, 'Go back');
  await expect(notice).toBeHidden();
  await expect(page.getByRole('checkbox', { name: 'Pill Taken' })).toBeChecked();

  const logs = () => desk.sent('POST /activity-logs');
  expect(await logs()).toHaveLength(1);
  await press(page, 'Submit Activity');
  await press(page, 'Log it anyway');
  await expect.poll(logs).toHaveLength(2);
});

test('a pill keeps its time if she answers the question about it the next day', async ({
  page,
  desk,
}) => {
  await page.clock.install();
  await openToday(page, desk, 'pill@nolu.test', '2026-03-20T12:00:00+08:00');
  await log(page, 'Pill Taken');
  await expect(button(page, "Yes, log today's pill")).toBeVisible();
  await returnNextMorning(page, desk, '20:00:00');
  await press(page, "Yes, log today's pill");
  await expect
    .poll(() => posted(desk))
    .toMatchObject({ activityAt: expect.stringMatching(/^2026-03-20T04:0/) });
});

test("a sheet that stays open overnight logs the morning's period for the new day", async ({
  page,
  desk,
}) => {
  await page.clock.install();
  await openToday(page, desk, 'period@nolu.test', '2026-03-20T22:00:00+08:00');
  await press(page, 'Log');
  await expect(sheet(page)).toBeVisible();
  await returnNextMorning(page, desk, '10:00:00');
  await mark(page, 'Heavy Flow');
  await press(page, 'Submit');
  await expect
    .poll(() => posted(desk))
    .toMatchObject({ activityAt: expect.stringMatching(/^2026-03-21T00:0/) });
});

test('a time that she chose the evening before keeps its day, and names it', async ({
  page,
  desk,
}) => {
  await page.clock.install();
  await openToday(page, desk, 'pill@nolu.test', '2026-03-20T22:00:00+08:00');
  await press(page, 'Log');
  await page.getByRole('radio', { name: 'Earlier On' }).click();
  await returnNextMorning(page, desk, '10:00:00');
  await expect(sheet(page).getByText('20 Mar, 10:00 PM')).toBeVisible();
  await mark(page, 'Pill Taken');
  await press(page, 'Submit Activity');
  await expect
    .poll(() => posted(desk))
    .toMatchObject({ activityAt: expect.stringMatching(/^2026-03-20T14:0/) });
});

test('a notice saves the log and then leads to a product', async ({ page, desk }) => {
  // No seeded account uses condoms, so her method is changed with the app's own token.
  const status = page.waitForRequest(/\/protection-status\b/);
  await openToday(page, desk, 'pill@nolu.test');
  const request = await status;
  await page.request.post(request.url().replace(/protection-status.*/, 'user-answers'), {
    headers: request.headers(),
    data: { contraceptiveMethodKey: 'CONDOMS', isChangedMethod: true },
  });
  await page.reload();
  await expect(page.getByText('87% effective in typical use')).toBeVisible();

  await log(page, 'Unprotected Sex');
  await press(page, 'Log it');
  await press(page, 'Request an emergency pill');
  await expect(page.getByText(/^The morning-after pill/)).toBeVisible();
  await expect(sheet(page)).toBeHidden();
  expect(await desk.sent('POST /activity-logs')).toHaveLength(1);
});

test('Today asks her to wait after an emergency pill, until she logs that it was another one', async ({
  page,
  desk,
}) => {
  await openToday(page, desk, 'pill@nolu.test');
  await log(page, 'Took Plan B');
  await press(page, "I don't know");
  await expect(page.getByText('Wait with your pill')).toBeVisible();
  await expect(page.getByText('Next pill on Wed 25 Mar')).toBeVisible();

  await log(page, 'Took Plan B');
  await press(page, 'The same, without it');
  await expect(page.getByText('Pill due today')).toBeVisible();
  expect(await posted(desk)).toMatchObject({ value: 'ACTIVITY_LOG_PLAN_B', isUlipristal: false });
});

test('an emergency pill that she looks for among the medicines leads to its own log', async ({
  page,
  desk,
}) => {
  await openToday(page, desk, 'pill@nolu.test');
  await press(page, 'Log', /^Log\sMedication$/, /^Search for a medication/);
  await page.getByRole('searchbox').fill('ellaOne');
  await press(page, 'Log an emergency pill');
  const chosen = page.getByRole('checkbox', { name: 'Took Plan B', checked: true });
  await expect(chosen).toBeFocused();
  await expect(chosen).toBeInViewport({ ratio: 1 });
  await press(page, 'Submit Activity', 'Yes, ulipristal');
  await expect(page.getByText('Wait with your pill')).toBeVisible();
  expect(await posted(desk)).toMatchObject({ value: 'ACTIVITY_LOG_PLAN_B', isUlipristal: true });
});

test('a new patch that came off on the day of its change is told from the old one', async ({
  page,
  desk,
}) => {
  await openToday(page, desk, 'patch@nolu.test');
  await press(page, 'Answer later');
  await log(page, 'Patch Applied');
  const missing = page.getByText('Put on a new patch', { exact: true });
  await expect(missing).toBeHidden();
  await log(page, 'Patch Removed');
  await press(page, 'The new one');
  await expect(missing).toBeVisible();
  expect(await posted(desk)).toMatchObject({ value: 'ACTIVITY_LOG_PATCH_OFF', isNewOne: true });
});

test('logs a pill for a past day', async ({ page, desk }) => {
  await openToday(page, desk, 'pill@nolu.test', '2026-03-20T15:00:00Z');
  await desk.clock('2026-03-21T02:00:00Z');
  await page.reload();
  await expect(page.getByText("Take yesterday's pill", { exact: true })).toBeVisible();
  await press(page, /^Fri 20 March/);
  await expect(page.getByText('20 Mar 2026')).toBeVisible();

  await press(page, 'Log');
  await expect(sheet(page).getByText('Tell us about Friday, 20 March')).toBeVisible();
  await expect(page.getByRole('radio', { name: 'Earlier On' })).toBeChecked();
  await mark(page, 'Pill Taken');
  await press(page, 'Submit Activity');
  await expect(page.getByText('Pill taken', { exact: true })).toBeVisible();
  await expect.poll(() => posted(desk)).toMatchObject({ activityAt: '2026-03-19T16:00:00Z' });

  await press(page, /^Sat 21 March/);
  await expect(page.getByText('Pill due today')).toBeVisible();
});

test('a failed save keeps the sheet and its selection', async ({ page, desk }) => {
  await openToday(page, desk, 'pill@nolu.test');
  await desk.fault({ method: 'POST', path: '/activity-logs', status: 500, times: 1 });
  await log(page, 'New Pack');
  await expect(page.getByText(/Something went wrong/)).toBeVisible();
  await expect(page.getByRole('checkbox', { name: 'New Pack' })).toBeChecked();

  await press(page, /^First day of your period/);
  await press(page, 'Submit Activity');
  await press(page, 'Yes, a new pack');
  await expect(sheet(page)).toBeHidden();
  await expect
    .poll(() => posted(desk))
    .toMatchObject({
      value: 'ACTIVITY_LOG_PILL_TAKEN',
      isNewPack: true,
      isFirstDayPeriod: 3,
    });
});

test('a saved log is confirmed even if the status cannot be reloaded', async ({ page, desk }) => {
  await openToday(page, desk, 'pill@nolu.test');
  await expect(page.getByText('Pill due today')).toBeVisible();
  await desk.fault({ method: 'GET', path: '/protection-status', status: 500 });
  await log(page, 'Pill Taken');

  await expect(page.getByText('Log added successfully!')).toBeVisible();
  await expect(page.getByText('Your status is not up to date yet.')).toBeVisible();
  await expect(page.getByText('Pill due today')).toBeHidden();

  await desk.endFaults();
  await press(page, 'Try again');
  await expect(page.getByText('Pill taken', { exact: true })).toBeVisible();
  expect(await desk.sent('POST /activity-logs')).toHaveLength(1);
});

test('an unreachable server shows the offline alert and keeps the page', async ({ page, desk }) => {
  await openToday(page, desk, 'pill@nolu.test');
  await desk.network(false);
  await page.waitForResponse((response) => response.url().endsWith('/reachable') && !response.ok());
  await log(page, 'Pill Taken');
  await expect(page.getByText(/went wrong with your internet connection/)).toBeVisible();
  await expect(page.getByText('No Internet Connection', { exact: true })).toBeHidden();

  await desk.network(true);
  await press(page, 'OK');
  await press(page, 'Submit Activity');
  await expect(page.getByText('Pill taken', { exact: true })).toBeVisible();
});

test('a lost connection keeps the sheet and its selection', async ({ page, desk }) => {
  await openToday(page, desk, 'pill@nolu.test');
  await press(page, 'Log');
  await mark(page, 'Pill Taken');
  await page.context().setOffline(true);
  await expect(page.getByText('No Internet Connection')).toBeVisible();
  await page.context().setOffline(false);

  await press(page, 'Submit Activity');
  await expect(page.getByText('Pill taken', { exact: true })).toBeVisible();
});

test('a period log switches to the period view, and a pill log switches back', async ({
  page,
  desk,
}) => {
  await openToday(page, desk, 'both@nolu.test');
  await log(page, 'Heavy Flow');
  await expect(page.getByText('On your period')).toBeVisible();
  await log(page, 'Pill Taken');
  await expect(page.getByText('Pill taken', { exact: true })).toBeVisible();
});

test('Today moves to the new date on return to the foreground', async ({ page, desk }) => {
  await page.clock.install();
  await openToday(page, desk, 'pill@nolu.test', '2026-03-20T15:30:00Z');
  await log(page, 'Pill Taken');
  await expect(page.getByText('Pill taken', { exact: true })).toBeVisible();
  await expect(sheet(page)).toBeHidden();

  await desk.clock('2026-03-20T16:30:00Z');
  await passTime(page, 60 * 60_000);
  await showApp(page, 'hidden');
  await showApp(page, 'visible');
  await expect(page.getByText('21 Mar 2026')).toBeVisible();
  await expect(page.getByText('Pill due today')).toBeVisible();
  await expect(page.getByRole('button', { name: /^Sat 21 March/, pressed: true })).toBeEnabled();
});
