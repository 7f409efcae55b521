import {
  doubleTextSize,
  expectAccessible,
  pressByKeyboard,
  tabTo,
  typeByKeyboard,
} from '../access';
import { signIn } from '../signIn';
import { expect, test } from '../test';
import { button, field } from './steps';

test('editing the profile works by keyboard at 200 % text', async ({ page }) => {
  await doubleTextSize(page);
  await signIn(page, 'pill@nolu.test');
  await pressByKeyboard(button(page, 'Profile'));
  await tabTo(button(page, 'My Info'));
  await expectAccessible(page);
  await page.keyboard.press('Enter');

  await typeByKeyboard(field(page, 'Preferred Name'), 'Mimi');
  await expectAccessible(page);
  await pressByKeyboard(button(page, 'Save'));
  await expect(page.getByText('Profile updated successfully')).toBeVisible();
});
