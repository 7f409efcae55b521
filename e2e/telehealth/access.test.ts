import { doubleTextSize, expectAccessible, pressByKeyboard } from '../access';
import { signIn } from '../signIn';
import { expect, test } from '../test';
import { button, heading } from './steps';

test('a user joins and orders by keyboard at 200 % text', async ({ page }) => {
  test.slow();
  await doubleTextSize(page);
  await signIn(page, 'both@nolu.test');
  await pressByKeyboard(page.getByRole('tab', { name: 'Telehealth' }));
  await pressByKeyboard(button(page, 'Get Started'));
  await pressByKeyboard(page.getByRole('checkbox'), 'Space');
  await pressByKeyboard(button(page, 'Check Availability'));
  await expect(heading(page, 'All Services')).toBeVisible();
  await expect(button(page, 'Daily Probiotic')).toBeVisible();
  await expectAccessible(page);

  await pressByKeyboard(button(page, 'Daily Probiotic'));
  await pressByKeyboard(page.getByRole('radio', { name: '90 capsules' }), 'Space');
  await pressByKeyboard(button(page, /Add to Cart - +\$79/));
  const shop = page.frameLocator('iframe');
  await pressByKeyboard(shop.getByRole('link', { name: 'Go to checkout' }));
  await pressByKeyboard(shop.getByRole('button', { name: 'Place order' }));
  await expect(shop.getByText('We have received your order')).toBeVisible();
});
