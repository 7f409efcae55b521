import type { Locator, Page } from '@playwright/test';
import { signIn } from '../signIn';
import { button, press } from '../steps';
import { type Desk, expect, test } from '../test';
import { startAfter } from './steps';

const tour = (page: Page) => page.getByRole('dialog', { name: /^Tour of/ });
const tab = (page: Page, name: string) => page.getByRole('tab', { name });

/** Whether the backdrop has a hole over the centre of an element. */
async function isHighlighted(page: Page, element: Locator) {
  const box = await element.boundingBox();
  if (!box) return false;
  const centre = { x: box.x + box.width / 2, y: box.y + box.height / 2 };
  return tour(page)
    .locator('path')
    .evaluate((path: SVGPathElement, { x, y }) => {
      const canvas = path.getBoundingClientRect();
      const point = new DOMPoint(x - canvas.x, y - canvas.y);
      return y > canvas.top && y < canvas.bottom && !path.isPointInFill(point);
    }, centre);
}

async function expectStep(page: Page, text: string, ...highlighted: Locator[]) {
  await expect(tour(page).getByText(text)).toBeVisible();
  for (const element of highlighted)
    await expect.poll(() => isHighlighted(page, element)).toBe(true);
}

async function pass(page: Page, text: string, ...highlighted: Locator[]) {
  await expectStep(page, text, ...highlighted);
  await press(page, 'Continue the tour');
}

/** Signs in with everything due, and closes the announcement that comes first. */
async function startTour(page: Page, desk: Desk, email: string) {
  await page.emulateMedia({ reducedMotion: 'reduce' });
  await desk.post('tutorials', { email, state: 'due' });
  await signIn(page, email);
  await press(page, 'Close');
}

test('a new user goes through both tours and does not see them again', async ({ page, desk }) => {
  test.slow();
  await startAfter(0, page, desk);
  await signIn(page, 'new@nolu.test');
  await page.getByRole('checkbox').nth(2).waitFor();
  for (const box of await page.getByRole('checkbox').all()) await box.click();
  for (const name of [
    ...['Continue', 'Track Periods or Contraception', 'Continue', 'Track Contraception'],
    ...[
      'Continue',
      'The Pill',
      'Continue',
      '21 days with 7 days break',
      'Continue',
      'Tuesday 17 March',
    ],
    ...['Continue', 'I usually take my pill at', 'Done', 'Continue', 'PMS', 'Continue'],
  ]) {
    await page.getByRole('button', { name }).click();
  }
  // By keyboard: a press where "Continue" was could be a second one on that.
  await button(page, 'Start').press('Enter');
  await page.getByRole('radio', { name: 'Yes, every day' }).click();
  for (const name of ['Next', 'Confirm', 'See my status']) await button(page, name).press('Enter');

  await pass(page, 'Monitor your daily protection status');
  await pass(page, 'Log your contraception use', button(page, 'Log'));
  const arc = ['Benefits', 'Symptoms', 'Tips'].map((name) => button(page, name));
  await pass(page, 'Log your symptoms', ...arc, tab(page, 'Insights'));
  await pass(page, 'Access action plans', page.getByRole('group', { name: 'Action plans' }));
  await pass(
    page,
    'Speak to a care assistant',
    button(page, "Let's chat"),
    tab(page, 'Telehealth'),
  );
  await expect(tour(page)).toBeHidden();

  await tab(page, 'Journey').click();
  for (const title of ['Calendar', 'My Track Record', 'My Journey']) {
    await pass(page, 'Track your contraceptive journey', page.getByText(title, { exact: true }));
  }
  await expect(tour(page)).toBeHidden();

  await page.reload();
  await tab(page, 'Journey').click();
  await press(page, 'Log activity');
  await expect(page.getByText('Tell us about today')).toBeVisible();
  expect((await desk.sent('POST /tutorials')).map(({ body }) => body)).toMatchObject([
    { type: 'HOME_TUTORIAL' },
    { type: 'JOURNEY_TUTORIAL' },
  ]);
});

test('the tour works by keyboard, follows a resize and survives a failed finish', async ({
  page,
  desk,
}) => {
  await startTour(page, desk, 'ph@nolu.test');
  await expectStep(page, 'Monitor your daily protection status');
  await page.keyboard.press('Enter');
  await expectStep(page, 'Log your contraception use', button(page, 'Log'));
  await page.setViewportSize({ width: 800, height: 400 });
  await expectStep(page, 'Log your contraception use', button(page, 'Log'));
  // Both presses are made in the page, so that the second falls into the pause under any load.
  await button(page, 'Continue the tour').evaluate(async (backdrop: HTMLElement) => {
    backdrop.click();
    await Promise.resolve();
    backdrop.click();
  });
  await pass(page, 'Log your symptoms');

  // Without a care team, the action plans are the last step.
  await desk.fault({ path: '/tutorials', status: 500, times: 1 });
  await pass(page, 'Access action plans');
  await expect(button(page, 'Close for now')).toBeVisible();
  await expect(async () => {
    await page.keyboard.press('Enter');
    await expect(tour(page)).toBeHidden({ timeout: 1_000 });
  }).toPass();
  expect((await desk.sent('POST /tutorials')).map(({ status }) => status)).toEqual([200, 500, 200]);
});

test('Escape leaves a tour unfinished; the period view has no chart step', async ({
  page,
  desk,
}) => {
  await startTour(page, desk, 'period@nolu.test');
  await expectStep(page, 'Monitor your Menstrual Cycle');
  await page.keyboard.press('Escape');
  await tab(page, 'Journey').click();
  await pass(page, 'Track your periods', page.getByText('Calendar', { exact: true }));
  await pass(page, 'Track your periods', page.getByText('My Journey'));
  await expect(tour(page)).toBeHidden();

  await page.goto('/today');
  await expectStep(page, 'Monitor your Menstrual Cycle');
});

test('the announcement can be closed while the server fails', async ({ page, desk }) => {
  await desk.fault({ path: '/v1/tutorials', status: 500 });
  await startTour(page, desk, 'pill@nolu.test');
  await press(page, 'Close for now');
  await expectStep(page, 'Monitor your daily protection status');
});

test('Today and the tabs respond when the tour is due but the week fails to load', async ({
  page,
  desk,
}) => {
  await desk.fault({ path: 'startDate=', status: 500 });
  await startTour(page, desk, 'pill@nolu.test');
  await press(page, 'Log');
  await expect(page.getByText('Tell us about today')).toBeVisible();
  await page.keyboard.press('Escape');
  await tab(page, 'Insights').click();
  await expect(page.getByRole('tab', { name: 'Insights', selected: true })).toBeVisible();
});
