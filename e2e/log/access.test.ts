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
