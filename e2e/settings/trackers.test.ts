import { openApi, openSignedIn } from '../signIn';
import { expect, test } from '../test';
import { buttonByPrefix, openSettings, pressByPrefix } from './steps';

const TRACKER_CHOICE = ['Tracker Options', /^Tracker \w/];

test('a periods-only user adds a method', async ({ page }) => {
  await openSettings(page, 'period@nolu.test');
  await expect(buttonByPrefix(page, 'My Info')).toBeVisible();
  await expect(buttonByPrefix(page, 'My Birth Control')).toBeHidden();
  await pressByPrefix(page, ...TRACKER_CHOICE);
  await expect(buttonByPrefix(page, 'Save')).toBeDisabled();
  await expect(buttonByPrefix(page, 'None')).toBeHidden();

  await pressByPrefix(page, 'Contraception', 'Save', 'The Pill', 'Continue');
  await pressByPrefix(
    page,
    '21 days with 7 days break',
    'Continue',
    'Tuesday 17 March 2026',
    'Continue',
  );
  await pressByPrefix(page, 'I usually take my pill at', 'Done', 'Continue', 'PMS', 'Continue');
  await buttonByPrefix(page, 'Answer later').click({ timeout: 30_000 });
  await pressByPrefix(page, 'Profile');
  await expect(buttonByPrefix(page, 'My Birth Control')).toBeVisible();
  await pressByPrefix(page, 'Tracker Options');
  await expect(buttonByPrefix(page, 'Tracker Period and Contraception')).toBeVisible();
});

test('a corrected usual time and pack pattern show on Today', async ({ page, desk }) => {
  await openSettings(page, 'pill@nolu.test', 'My Birth Control');
  async function chooseEarlierHour() {
    await pressByPrefix(page, 'Usual Time Taken');
    await page.getByRole('slider', { name: 'Hour' }).press('ArrowUp');
    await pressByPrefix(page, 'Done');
  }
  await desk.fault({ path: '/user-answers/active', status: 500, times: 1 });
  await chooseEarlierHour();
  await expect(page.getByText(/Something went wrong/)).toBeVisible();
  await expect(buttonByPrefix(page, 'Usual Time Taken')).toHaveText(/9\s:\s00\sPM/);

  await chooseEarlierHour();
  await expect(page.getByText('Change usual time taken successfully!')).toBeVisible();
  await pressByPrefix(page, 'Back', 'Back');
  await expect(page.getByText('Take your pill at 8:00 PM')).toBeVisible();

  await pressByPrefix(
    page,
    'Profile',
    'My Birth Control',
    'Usage Method',
    '24 days without break',
    'Continue',
  );
  await pressByPrefix(page, 'Tuesday 17 March 2026', 'Continue');
  // Her usual time and topics are filled in.
  await expect(buttonByPrefix(page, 'I usually take my pill at')).toContainText('8 : 00 PM');
  await pressByPrefix(page, 'Continue');
  await expect(page.getByRole('button', { name: 'PMS', pressed: true })).toBeVisible();
  await pressByPrefix(page, 'Continue');
  await expect(page.getByText('Day 4 on the pill')).toBeVisible();
  await pressByPrefix(page, 'Profile', 'My Birth Control');
  await expect(buttonByPrefix(page, 'Usage Method')).toContainText('24 days without break');
});

test('a change to the mini-pill starts from the usual time of her pill', async ({ page }) => {
  await openSettings(page, 'pill@nolu.test', 'My Birth Control', 'Primary Method', 'Mini Pill');
  await pressByPrefix(page, 'Continue', 'Tuesday 17 March 2026', 'Continue');
  await expect(buttonByPrefix(page, 'I usually take my pill at')).toContainText('9 : 00 PM');
});

test('switching periods off and on keeps her method, also if the refetch fails', async ({
  page,
  desk,
}) => {
  await openSettings(page, 'both@nolu.test', 'My Birth Control');
  const usualTime = await buttonByPrefix(page, 'Usual Time Taken').innerText();
  await pressByPrefix(page, 'Back', ...TRACKER_CHOICE, /^Period$/);

  await desk.fault({ method: 'POST', path: '/user-answers', status: 500, times: 1 });
  await pressByPrefix(page, 'Save');
  await expect(page.getByText(/Something went wrong/)).toBeVisible();
  await desk.fault({ method: 'POST', path: '/auth?', status: 500, times: 1 });
  await pressByPrefix(page, 'Save');
  await expect(page.getByText('Your change was saved')).toBeVisible();
  await pressByPrefix(page, 'Try again', 'Profile', 'Tracker Options', 'Tracker Contraception');

  await pressByPrefix(page, /^Period$/, 'Save', 'Profile', 'Tracker Options');
  await expect(buttonByPrefix(page, 'Tracker Period and Contraception')).toBeVisible();
  await pressByPrefix(page, 'Back', 'My Birth Control');
  await expect(buttonByPrefix(page, 'Usual Time Taken')).toHaveText(usualTime);
});

test('an employee switches tracking off, after a failed attempt', async ({ page, desk }) => {
  await openSettings(page, 'employee@nolu.test', ...TRACKER_CHOICE);
  await desk.fault({ path: '/user-answers/deactive', status: 500, times: 1 });
  await pressByPrefix(page, 'None', 'Save');
  await expect(page.getByText(/Something went wrong/)).toBeVisible();
  await pressByPrefix(page, 'Save', 'Profile', 'Tracker Options');
  await expect(buttonByPrefix(page, 'Tracker None')).toBeVisible();
});

test('a corrected injection date shows on Today as in the question', async ({ page }) => {
  await openSettings(page, 'pill@nolu.test', 'My Birth Control', 'Primary Method', 'Injection');
  const answer = async (monthsBack: number) => {
    await pressByPrefix(page, /Months$/);
    await page.getByRole('slider').press('End');
    await pressByPrefix(page, 'Done', 'Continue', 'My last injection was on');
    const month = page.getByRole('slider', { name: 'Month' });
    for (let back = 0; back < monthsBack; back++) await month.press('ArrowUp');
    await pressByPrefix(page, 'Done');
  };
  await pressByPrefix(page, 'Continue');
  await answer(1);
  await expect(page.getByText('22 May 2026')).toBeVisible();
  await pressByPrefix(page, 'Continue', 'Continue', 'Profile', 'My Birth Control', 'Usage Method');
  await answer(2);
  await expect(page.getByText('21 Apr 2026')).toBeVisible();
  await pressByPrefix(page, 'Continue', 'Continue');
  await expect(page.getByText('Next one on Tue 21 Apr')).toBeVisible();
});

test('a corrected insertion date leaves how long her IUD lasts', async ({ page, desk }) => {
  await openSettings(page, 'pill@nolu.test', 'My Birth Control', 'Primary Method', 'IUD');
  await pressByPrefix(page, 'Continue', 'Non-hormonal', /^3\s+Years/);
  await page.getByRole('slider').press('End');
  const answerDate = ['Continue', 'My IUD was inserted on', 'Done', 'Continue', 'Continue'];
  await pressByPrefix(page, 'Done', ...answerDate, 'Profile', 'My Birth Control', 'Usage Method');

  // A hormonal one doesn't last as long.
  await pressByPrefix(page, 'Hormonal');
  await expect(buttonByPrefix(page, /^3\s+Years/)).toBeVisible();
  await pressByPrefix(page, 'Non-hormonal', ...answerDate);
  await expect(page.getByText('Lasts until 19 Mar 2036')).toBeVisible();
  const [, correction] = await desk.sent('POST /user-answers');
  expect(correction?.body).toMatchObject({ data: { duration: 120, isHormonal: false } });
});

test('an implant that lasts longer than she entered keeps its date', async ({ page, desk }) => {
  await desk.reset('2026-04-02T10:00:00+08:00');
  const send = await openApi(page, 'pill@nolu.test');
  const implant = { contraceptiveMethodKey: 'IMPLANT', startDate: '2023-04-01', duration: 36 };
  await send('POST', '/user-answers', { isChangedMethod: true, data: implant });
  await openSignedIn(page, 'pill@nolu.test');
  await pressByPrefix(page, 'Change how long it lasts', /^36\s+Months/);
  await page.getByRole('slider').press('End');
  await pressByPrefix(page, 'Done', 'Continue', 'My implant was inserted on', 'Done');
  await pressByPrefix(page, 'Continue', 'Continue');
  await expect(page.getByText('Lasts until 31 Mar 2028')).toBeVisible();
});
