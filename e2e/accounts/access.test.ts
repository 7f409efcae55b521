import {
  doubleTextSize,
  expectAccessible,
  pressByKeyboard,
  tabTo,
  typeByKeyboard,
} from '../access';
import { expect, test } from '../test';

test('signing up works by keyboard at 200 % text', async ({ page }) => {
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  const field = (name: string) => page.getByRole('textbox', { name, exact: true });
  await doubleTextSize(page);
  await page.goto('/');
  await tabTo(button('Continue'));
  await expectAccessible(page);
  await page.keyboard.press('Enter');

  await typeByKeyboard(field('Email Address'), 'ann@nolu.test');
  await expectAccessible(page);
  await page.keyboard.press('Enter');
  await pressByKeyboard(button('Sign up with Email'));

  await typeByKeyboard(field('First Name'), 'Ann');
  await expectAccessible(page);
  await typeByKeyboard(field('Last Name'), 'Lee');
  await pressByKeyboard(button('Date of Birth, required'));
  await pressByKeyboard(button('Done'));
  await expect(page.getByRole('dialog')).toBeHidden();
  await typeByKeyboard(page.getByRole('combobox', { name: 'Country' }), 'Sing');
  await typeByKeyboard(field('Password'), 'Abcde1!');
  await typeByKeyboard(field('Confirm Password'), 'Abcde1!');
  for (const text of ['Privacy Policy', 'Terms of Use']) {
    const link = page.getByRole('link', { name: text });
    await pressByKeyboard(link);
    await expect(page.getByRole('dialog').getByRole('heading', { name: text })).toBeFocused();
    await page.keyboard.press('Escape');
    await expect(link).toBeFocused();
  }
  await pressByKeyboard(page.getByRole('checkbox'), 'Space');
  await pressByKeyboard(button('Sign Up'));
  await expect(page.getByText('Registration Complete')).toBeVisible();
});
