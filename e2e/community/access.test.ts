import { doubleTextSize, expectAccessible, pressByKeyboard, typeByKeyboard } from '../access';
import { signIn } from '../signIn';
import { expect, test } from '../test';
import { commentField, LATE_PILL } from './steps';

test('finding a topic and replying works by keyboard at 200 % text', async ({ page }) => {
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  await doubleTextSize(page);
  await signIn(page, 'pill@nolu.test');
  await pressByKeyboard(page.getByRole('tab', { name: 'Community' }));
  await expect(page.getByRole('article').first()).toBeVisible();
  await expectAccessible(page);

  await typeByKeyboard(page.getByRole('searchbox'), LATE_PILL);
  await expect(page.getByRole('article')).toHaveCount(1);
  await pressByKeyboard(button(LATE_PILL));
  const field = commentField(page);
  await pressByKeyboard(button('Write a comment'));
  await expect(field).toBeFocused();
  await typeByKeyboard(field, 'A second alarm is a good idea, ');
  await expectAccessible(page);

  // The letters that she sees are a copy behind the field, and the caret is the field's own.
  await expect(field).toHaveCSS('font-size', '28px');
  await expect(page.locator('div:has(+ textarea)')).toHaveCSS('font-size', '28px');

  await pressByKeyboard(button('Mention'));
  await pressByKeyboard(button('LunaRuns'));
  await pressByKeyboard(button('Send comment'));
  await expect(page.locator('[aria-live]', { hasText: 'Comment sent' })).toBeAttached();
  await expect(field).toHaveValue('');
  await expect(button('Send comment')).toBeFocused();
  await expect(page.getByRole('article', { name: 'Comment by MorningMoon' })).toContainText(
    /A second alarm is a good idea,\s+LunaRuns/,
  );
});
