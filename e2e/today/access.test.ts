import { doubleTextSize, expectAccessible, pressByKeyboard } from '../access';
import { signIn } from '../signIn';
import { expect, test } from '../test';

test('a past day and its explanation are read by keyboard at 200 % text', async ({ page }) => {
  const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true });
  await doubleTextSize(page);
  await signIn(page, 'both@nolu.test');
  await expect(page.getByText('My Progress')).toBeVisible();
  await expectAccessible(page);

  await pressByKeyboard(button(/^Thu 19 March/));
  await expect(page.getByText('19 Mar 2026')).toBeVisible();
  await pressByKeyboard(button('What does this mean?'));
  await expect(page.getByText('What does my protection status mean?')).toBeVisible();
  await expectAccessible(page);
});
