import type { Page } from '@playwright/test';
import { signIn } from '../signIn';
import { buttonContaining, holdRequests, openTab, pressOn } from '../steps';
import { type Desk, expect, test } from '../test';

/** Takes a new user from consent to the first question, on Tuesday 10 March 2026 at 10:00. */
async function begin(page: Page, desk: Desk) {
  await desk.clock('2026-03-10T02:00:00Z');
  await page.emulateMedia({ reducedMotion: 'reduce' });
  await desk.skipTours('new@nolu.test');
  await signIn(page, 'new@nolu.test');
  await page.getByRole('checkbox').nth(2).waitFor();
  for (const box of await page.getByRole('checkbox').all()) await box.click();
  await pressContaining(page, 'Continue');
}

async function pressContaining(page: Page, ...names: string[]) {
  for (const name of names) await buttonContaining(page, name).click();
}

const posted = (desk: Desk) => desk.sent('POST /user-answers');

const TRACKING = ['Track Periods or Contraception', 'Continue'];
const PILL = [
  ...['The Pill', 'Continue', '21 days with 7 days break', 'Continue'],
  ...['Tuesday 3 March 2026', 'Continue'],
  ...['I usually take my pill at', 'Done', 'Continue'],
];
const PILL_ANSWERS = {
  contraceptiveMethodKey: 'THE_PILL',
  selectedCalendarPattern: 'DAYS_21_BREAK_7',
  startDate: '2026-03-03',
  dailyAt: expect.stringMatching(/^2026-03-10T02:00:\d\d\.\d{3}Z$/),
};
const IUD = [
  ...['IUD', 'Continue', 'Non-hormonal', '3  Years', 'Done', 'Continue'],
  ...['My IUD was inserted on', 'Done', 'Continue'],
];
const PERIODS = ['Sunday 1 March 2026', 'Continue', 'Continue', 'Continue'];
const PERIOD_ANSWERS = {
  contraceptiveMethodKey: 'PERIOD_TRACKER',
  startDate: '2026-03-01',
  averageCycle: 28,
  duration: 4,
};

for (const { scenario, presses, expected } of [
  {
    scenario: 'takes the pill',
    presses: [...TRACKING, 'Track Contraception', 'Continue', ...PILL, 'PCOS', 'PMS', 'Continue'],
    expected: {
      ...PILL_ANSWERS,
      purpose: ['CONTRACEPTIVE'],
      insight: ['PCOS', 'PMS'],
      periodTracker: {},
    },
  },
  {
    scenario: 'has an IUD',
    presses: [...TRACKING, 'Track Contraception', 'Continue', ...IUD, 'UTIs', 'Continue'],
    expected: {
      contraceptiveMethodKey: 'IUD',
      isHormonal: false,
      duration: 36,
      startDate: expect.stringMatching(/^2026-03-10T/),
      selectedCalendarPattern: '',
    },
  },
  {
    scenario: 'tracks the pill and periods',
    presses: [
      ...[...TRACKING, 'Track Contraception', 'Track Periods', 'Continue'],
      ...[...PILL, 'PMS', 'Continue', ...PERIODS],
    ],
    expected: { ...PILL_ANSWERS, periodTracker: PERIOD_ANSWERS },
  },
  {
    scenario: 'answers the period questions, goes back and tracks only contraception',
    presses: [
      ...[...TRACKING, 'Track Periods', 'Continue', ...PERIODS],
      ...['Back', 'Back', 'Back', 'Back', 'Track Periods', 'Track Contraception', 'Continue'],
      ...['None', 'Continue', 'PMS', 'Continue'],
    ],
    expected: {
      contraceptiveMethodKey: 'NONE',
      startDate: '',
      periodTracker: {},
      insight: ['PMS'],
    },
  },
]) {
  test(`a new user ${scenario}`, async ({ page, desk }) => {
    await begin(page, desk);
    await pressContaining(page, ...presses);
    await expect(page.getByRole('tab', { name: 'Today' })).toBeVisible();

    const [request, ...others] = await posted(desk);
    expect(others).toEqual([]);
    expect(request?.body).toMatchObject({ isChangedMethod: false, data: expected });

    await page.reload();
    await expect(page.getByRole('tab', { name: 'Today' })).toBeVisible();
  });
}

test('a new user is promised protection only once she has told which pills she took', async ({
  page,
  desk,
}) => {
  await begin(page, desk);
  await pressContaining(page, ...TRACKING, 'Track Contraception', 'Continue', ...PILL);
  await pressContaining(page, 'PMS', 'Continue', 'Answer later');
  const status = (name: string) => page.getByRole('heading', { name, exact: true }).first();
  await expect(status('Protection Unclear')).toBeVisible();

  await pressContaining(page, 'Answer the check-in', 'Start');
  await page.getByRole('radio', { name: 'Yes, every day' }).click();
  await pressContaining(page, 'Next', 'Confirm', 'See my status');
  await expect(status('Protected')).toBeVisible();
});

test('answers are kept after a failed save and can be resent', async ({ page, desk }) => {
  await begin(page, desk);
  const body = { message: 'Closed for a moment' };
  await desk.fault({ path: '/user-answers', status: 500, body, times: 2 });
  await pressContaining(page, 'Connect with the Community', 'Continue', 'None', 'Continue');
  await pressContaining(page, 'PMS', 'Continue');
  await expect(page.getByRole('button', { name: 'Try again' })).toBeVisible();
  await pressContaining(page, 'Back');
  await pressContaining(page, 'UTIs', 'Continue', 'Try again');
  await expect(page.getByRole('tab', { name: 'Today' })).toBeVisible();

  const requests = await posted(desk);
  expect(requests.map(({ status }) => status)).toEqual([500, 500, 200]);
  expect(requests[2]?.body).toEqual(requests[1]?.body);
  expect(requests[2]?.body).toMatchObject({ data: { insight: ['UTIS', 'PMS'] } });
});

test("the browser's forward button cannot skip a question", async ({ page, desk }) => {
  await begin(page, desk);
  await pressContaining(
    page,
    ...TRACKING,
    'Track Contraception',
    'Continue',
    'The Patch',
    'Continue',
  );
  await expect(page.getByRole('heading', { name: 'How I use the patch' })).toBeVisible();
  const trackers = page.getByRole('heading', { name: 'What would you like to track' });
  await page.goBack();
  await page.goBack();
  await expect(trackers).toBeVisible();
  await page.goForward();
  await page.goForward();
  await expect(trackers).toBeVisible();
  await pressContaining(page, 'Continue');
  await expect(page.getByRole('heading', { name: 'My primary' })).toBeVisible();
});

test('a double click does not answer the next question', async ({ page, desk }) => {
  await begin(page, desk);
  await pressContaining(page, ...TRACKING, 'Track Periods', 'Continue');
  await page.getByRole('button', { name: 'Not sure' }).dblclick({ delay: 100 });
  await page.getByRole('combobox', { name: 'average cycle' }).selectOption('30 days');
  await pressContaining(page, 'Continue');
  await expect(page.getByRole('heading', { name: 'How many days' })).toBeVisible();
});

test('a corrected period start keeps the cycle and period length that she gave', async ({
  page,
  desk,
}) => {
  await begin(page, desk);
  await pressContaining(page, ...TRACKING, 'Track Periods', 'Continue');
  await pressContaining(page, 'Sunday 1 March 2026', 'Continue');
  await page.getByRole('combobox', { name: 'average cycle' }).selectOption('35 days');
  await pressContaining(page, 'Continue');
  await page.getByRole('slider', { name: 'Days' }).press('ArrowDown');
  await pressContaining(page, 'Back', 'Back', 'Monday 2 March 2026');
  await pressContaining(page, 'Continue', 'Continue', 'Continue', 'PMS', 'Continue');
  await expect(page.getByRole('tab', { name: 'Today' })).toBeVisible();

  const [request] = await posted(desk);
  const periodTracker = { startDate: '2026-03-02', averageCycle: 35, duration: 5 };
  expect(request?.body).toMatchObject({ data: { periodTracker } });
});

test('a user without a method later adds an implant', async ({ page, desk }) => {
  await begin(page, desk);
  await pressContaining(page, 'Connect with the Community', 'Continue', 'None', 'Continue');
  await pressContaining(page, 'PMS', 'Continue');
  await openTab(page, 'Journey');
  await pressContaining(page, 'Get Started');
  await expect(page.getByRole('button', { name: 'None' })).toBeDisabled();
  await pressContaining(
    page,
    'Implant',
    'Continue',
    'Continue',
    'My implant was inserted on',
    'Done',
  );
  await pressContaining(page, 'Continue', 'Continue');
  await expect(page.getByRole('tab', { name: 'Today', selected: true })).toBeVisible();

  const [, change] = await posted(desk);
  expect(change?.body).toMatchObject({
    isChangedMethod: true,
    data: { contraceptiveMethodKey: 'IMPLANT', duration: 36, insight: ['PMS'] },
  });
});

test('a method change started during sign-in is saved as a method change', async ({
  page,
  desk,
}) => {
  await begin(page, desk);
  await pressContaining(page, 'Connect with the Community', 'Continue', 'None', 'Continue');
  await holdRequests(page, 'PUT', /device-tokens/);
  await pressContaining(page, 'PMS', 'Continue', 'Add method', 'Implant', 'Continue');
  const signIns = async () => (await desk.calls()).filter(({ call }) => call === 'logLogin');
  await expect.poll(signIns).toHaveLength(2);
  await pressContaining(page, 'Continue', 'My implant was inserted on', 'Done');
  await pressContaining(page, 'Continue', 'Continue');
  await expect(page.getByText('on implant')).toBeVisible();
});

test('an answer can be corrected while a method change is being saved', async ({ page, desk }) => {
  await begin(page, desk);
  await pressContaining(page, 'Connect with the Community', 'Continue', 'None', 'Continue');
  await pressContaining(page, 'PMS', 'Continue', 'Add method', 'Implant', 'Continue', 'Continue');
  await pressContaining(page, 'My implant was inserted on', 'Done', 'Continue');
  const release = await holdRequests(page, 'POST', /\/user-answers/);
  const saving = page.waitForRequest(/\/user-answers/);
  await pressContaining(page, 'Continue');
  await saving;
  const reload = page.waitForResponse(/\/activity-logs/);
  await pressContaining(page, 'Back');
  release();
  await reload;
  await expect(page.getByRole('heading', { name: 'My implant was inserted on' })).toBeVisible();
  await pressContaining(page, 'Continue');
  await expect(page.getByRole('button', { name: 'PMS', pressed: true })).toBeVisible();
  await pressContaining(page, 'Continue');
  await expect(page.getByText('on implant')).toBeVisible();
  expect(await posted(desk)).toHaveLength(3);
});

test('adding period details later keeps the IUD', async ({ page, desk }) => {
  await begin(page, desk);
  await pressContaining(
    page,
    ...TRACKING,
    'Track Contraception',
    'Track Periods',
    'Continue',
    ...IUD,
  );
  await pressContaining(page, 'PMS', 'Continue', 'Not sure', 'Not sure');
  await pressContaining(page, 'Show my periods', 'Add information', ...PERIODS);
  await expect(page.getByText('Cycle day 10')).toBeVisible();
  await pressContaining(page, 'Show my contraception');
  await expect(page.getByText('on iud')).toBeVisible();
});

test('the period tracking introduction can be declined', async ({ page, desk }) => {
  await page.emulateMedia({ reducedMotion: 'reduce' });
  await signIn(page, 'invited@nolu.test');
  await expect(page.getByRole('heading', { name: /You can now track periods/ })).toBeVisible();
  await pressContaining(page, 'Close');
  await expect(page.getByRole('tab', { name: 'Today' })).toBeVisible();
  expect(await posted(desk)).toEqual([]);
});

test('further taps on "Continue" do not answer the next question', async ({ page, desk }) => {
  const tapContinue = (...pauses: number[]) =>
    pressOn(buttonContaining(page, 'Continue'), pauses, true);
  const expectQuestion = (name: string) =>
    expect(page.getByRole('heading', { name })).toBeVisible();
  await begin(page, desk);
  await pressContaining(page, 'Track Periods or Contraception', 'Continue', 'Track Periods');
  await tapContinue(0, 400, 700, 1000);
  await expectQuestion('When did your last period start?');
  await pressContaining(page, 'Sunday 1 March 2026');
  await tapContinue(0, 400, 700, 1000);
  await expectQuestion('How long is your average cycle?');
  await tapContinue(0);
  await expectQuestion('How many days does your period last?');
});
