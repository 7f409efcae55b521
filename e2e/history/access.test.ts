import { doubleTextSize, expectAccessible, pressByKeyboard } from '../access';
import { signIn } from '../signIn';
import { openTab } from '../steps';
import { expect, test } from '../test';

test('a log is deleted by keyboard at 200 % text', async ({ page }) => {
  const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true });
  await doubleTextSize(page);
  await signIn(page, 'pill@nolu.test');
  await openTab(page, 'Journey');
  await pressByKeyboard(button('View / edit log history'));
  const remove = button('Delete Pill Taken, 19-03-26 09:07 PM');
  await expect(remove).toBeVisible();
  await expectAccessible(page);

  await pressByKeyboard(remove);
  await expect(page.getByText('Deleted: Pill Taken, 19 Mar - 9:07 PM')).toBeVisible();
});
