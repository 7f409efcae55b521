import { expect, test } from '../test';
import { button, openSettings, press } from './steps';

const TRACKER_CHOICE = ['Tracker Options', /^Tracker \w/];

test('a periods-only user adds a method', async ({ page }) => {
  await openSettings(page, 'period@nolu.test');
  await expect(button(page, 'My Info')).toBeVisible();
  await expect(button(page, 'My Birth Control')).toBeHidden();
  await press(page, ...TRACKER_CHOICE);
  await expect(button(page, 'Save')).toBeDisabled();
  await expect(button(page, 'None')).toBeHidden();

  await press(page, 'Contraception', 'Save', 'The Pill', 'Continue');
  await press(page, '21 days with 7 days break', 'Continue', 'Tuesday 17 March 2026', 'Continue');
  await press(page, 'I usually take my pill at', 'Done', 'Continue', 'PMS', 'Continue');
  await button(page, 'Profile').click({ timeout: 30_000 });
  await expect(button(page, 'My Birth Control')).toBeVisible();
  await press(page, 'Tracker Options');
  await expect(button(page, 'Tracker Period and Contraception')).toBeVisible();
});

test('a corrected usual time and pack pattern show on Today', async ({ page, desk }) => {
  await openSettings(page, 'pill@nolu.test', 'My Birth Control');
  async function chooseEarlierHour() {
    await press(page, 'Usual Time Taken');
    await page.getByRole('slider', { name: 'Hour' }).press('ArrowUp');
    await press(page, 'Done');
  }
  await desk.fault({ path: '/user-answers/active', status: 500, times: 1 });
  await chooseEarlierHour();
  await expect(page.getByText(/Something went wrong/)).toBeVisible();
  await expect(button(page, 'Usual Time Taken')).toHaveText(/9\s:\s00\sPM/);

  await chooseEarlierHour();
  await expect(page.getByText('Change usual time taken successfully!')).toBeVisible();
  await press(page, 'Back', 'Back');
  await expect(page.getByText('Take your pill at 8:00 PM')).toBeVisible();

  await press(
    page,
    'Profile',
    'My Birth Control',
    'Usage Method',
    '24 days without break',
    'Continue',
  );
  await press(page, 'Tuesday 17 March 2026', 'Continue');
  await press(page, 'I usually take my pill at', 'Done', 'Continue', 'PMS', 'Continue');
  await expect(page.getByText('Day 4 on the pill')).toBeVisible();
  await press(page, 'Profile', 'My Birth Control');
  await expect(button(page, 'Usage Method')).toContainText('24 days without break');
});

test('switching periods off and on keeps her method, also if the refetch fails', async ({
  page,
  desk,
}) => {
  await openSettings(page, 'both@nolu.test', 'My Birth Control');
  const usualTime = await button(page, 'Usual Time Taken').innerText();
  await press(page, 'Back', ...TRACKER_CHOICE, /^Period$/);

  await desk.fault({ method: 'POST', path: '/user-answers', status: 500, times: 1 });
  await press(page, 'Save');
  await expect(page.getByText(/Something went wrong/)).toBeVisible();
  await desk.fault({ method: 'POST', path: '/auth?', status: 500, times: 1 });
  await press(page, 'Save');
  await expect(page.getByText('Your change was saved')).toBeVisible();
  await press(page, 'Try again', 'Profile', 'Tracker Options', 'Tracker Contraception');

  await press(page, /^Period$/, 'Save', 'Profile', 'Tracker Options');
  await expect(button(page, 'Tracker Period and Contraception')).toBeVisible();
  await press(page, 'Back', 'My Birth Control');
  await expect(button(page, 'Usual Time Taken')).toHaveText(usualTime);
});

test('an employee switches tracking off, after a failed attempt', async ({ page, desk }) => {
  await openSettings(page, 'employee@nolu.test', ...TRACKER_CHOICE);
  await desk.fault({ path: '/user-answers/deactive', status: 500, times: 1 });
  await press(page, 'None', 'Save');
  await expect(page.getByText(/Something went wrong/)).toBeVisible();
  await press(page, 'Save', 'Profile', 'Tracker Options');
  await expect(button(page, 'Tracker None')).toBeVisible();
});
