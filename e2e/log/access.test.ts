import { doubleTextSize, expectAccessible, pressByKeyboard } from '../access';
import { signIn } from '../signIn';
import { press } from '../steps';
import { EVENING, expect, test } from '../test';

test('a pill is logged by keyboard at 200 % text', async ({ page, desk }) => {
  await desk.reset(EVENING);
  const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true });
  await doubleTextSize(page);
  await signIn(page, 'pill@nolu.test');
  await pressByKeyboard(button('Log'));
  // The second press of a double one.
  await page.keyboard.press('Enter');
  await pressByKeyboard(page.getByRole('checkbox', { name: 'Pill Taken' }), 'Space');
  await expectAccessible(page);

  await pressByKeyboard(button('Submit Activity'));
  await expect(page.getByText('Pill taken', { exact: true })).toBeVisible();
});

test('the question before a log is read to her, and another Enter answers nothing', async ({
  page,
  desk,
}) => {
  const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true });
  await signIn(page, 'pill@nolu.test');
  await pressByKeyboard(button('Log'));
  await pressByKeyboard(page.getByRole('checkbox', { name: 'Took Plan B' }), 'Space');
  await pressByKeyboard(button('Submit Activity'));

  const notice = page.getByRole('dialog', { name: 'Before you log' });
  await expect(notice).toHaveAccessibleDescription(/Does the package say ulipristal\?.*pregnancy/);
  await expect(notice.getByText(/^Good that you acted/)).toBeFocused();
  await page.keyboard.press('Enter');
  await pressByKeyboard(button('No, another one'));
  await expect(notice).toBeHidden();
  expect(await desk.sent('POST /activity-logs')).toHaveLength(1);
});

test('in a low window, too, each question before a log begins at its text', async ({ page }) => {
  await page.setViewportSize({ width: 844, height: 390 });
  await signIn(page, 'pill@nolu.test');
  const logPlanB = async () => {
    await press(page, 'Log');
    await page.getByRole('checkbox', { name: 'Took Plan B' }).click();
    await press(page, 'Submit Activity');
  };
  const question = page.getByText(/^Good that you acted/);
  await logPlanB();
  await expect(question).toBeInViewport({ ratio: 1 });
  await press(page, 'No, another one');
  await expect(page.getByRole('dialog')).toHaveCount(0);

  await logPlanB();
  await expect(page.getByText(/Is this the same one\?/)).toBeInViewport({ ratio: 1 });
  await press(page, 'No, a second pill');
  await expect(question).toBeInViewport({ ratio: 1 });
});
