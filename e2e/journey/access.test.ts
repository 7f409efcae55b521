import { doubleTextSize, expectAccessible, pressByKeyboard } from '../access';
import { signIn } from '../signIn';
import { expect, test } from '../test';

test('the logs of a day are read by keyboard at 200 % text', async ({ page }) => {
  const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true });
  await doubleTextSize(page);
  await signIn(page, 'pill@nolu.test');
  await pressByKeyboard(page.getByRole('tab', { name: 'Journey' }));
  await expect(page.getByText('No logs for this date')).toBeVisible();
  await expectAccessible(page);

  await pressByKeyboard(button(/^Friday 20 March 2026/), 'ArrowLeft');
  await expect(button(/^Thursday 19 March 2026/)).toBeFocused();
  await page.keyboard.press('Enter');
  await expect(page.getByRole('list', { name: 'Logged on this day' })).toContainText('Pill Taken');
});
