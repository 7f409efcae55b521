import { doubleTextSize, expectAccessible, pressByKeyboard, typeByKeyboard } from '../access';
import { signIn } from '../signIn';
import { button, composer, messages } from '../steps';
import { expect, test } from '../test';

test('support is asked by keyboard, at 200 % text', async ({ page }) => {
  await doubleTextSize(page);
  await signIn(page, 'pill@nolu.test');
  const opener = button(page, "Let's chat");
  await pressByKeyboard(opener);
  await typeByKeyboard(composer(page), 'How do I change my address?');
  await pressByKeyboard(button(page, 'Send Message'));
  await expect(messages(page)).toContainText('This is an automatic reply');
  await expectAccessible(page);
  await page.keyboard.press('Escape');
  await expect(opener).toBeFocused();
});
