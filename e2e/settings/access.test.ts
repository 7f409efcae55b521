import {
  doubleTextSize,
  expectAccessible,
  pressByKeyboard,
  tabTo,
  typeByKeyboard,
} from '../access';
import { signIn } from '../signIn';
import { expect, test } from '../test';
import { buttonByPrefix, field } from './steps';

test('editing the profile works by keyboard at 200 % text', async ({ page }) => {
  await doubleTextSize(page);
  await signIn(page, 'pill@nolu.test');
  await pressByKeyboard(buttonByPrefix(page, 'Profile'));
  await tabTo(buttonByPrefix(page, 'My Info'));
  await expectAccessible(page);
  await page.keyboard.press('Enter');

  await typeByKeyboard(field(page, 'Preferred Name'), 'Mimi');
  await expectAccessible(page);
  await pressByKeyboard(buttonByPrefix(page, 'Save'));
  await expect(page.getByText('Profile updated successfully')).toBeVisible();
});
