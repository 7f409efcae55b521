import { doubleTextSize, expectAccessible, pressByKeyboard } from '../access';
import { signIn } from '../signIn';
import { EVENING, expect, test } from '../test';

test('a pill is logged by keyboard at 200 % text', async ({ page, desk }) => {
  await desk.reset(EVENING);
  const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true });
  await doubleTextSize(page);
  await signIn(page, 'pill@nolu.test');
  await pressByKeyboard(button('Log'));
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
  await expect(page.getByText('Pill due today')).toBeVisible();
  expect(await desk.sent('POST /activity-logs')).toHaveLength(1);
});
