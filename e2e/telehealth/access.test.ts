import { doubleTextSize, expectAccessible, pressByKeyboard } from '../access';
import { signIn } from '../signIn';
import { expect, test } from '../test';
import { heading, lastButton } from './steps';

test('a user joins and orders by keyboard at 200 % text', async ({ page }) => {
  test.slow();
  await doubleTextSize(page);
  await signIn(page, 'both@nolu.test');
  await pressByKeyboard(page.getByRole('tab', { name: 'Telehealth' }));
  await pressByKeyboard(lastButton(page, 'Get Started'));
  await pressByKeyboard(page.getByRole('checkbox'), 'Space');
  await pressByKeyboard(lastButton(page, 'Check Availability'));
  await expect(heading(page, 'All Services')).toBeVisible();
  await expect(lastButton(page, 'Daily Probiotic')).toBeVisible();
  await expectAccessible(page);

  await pressByKeyboard(lastButton(page, 'Daily Probiotic'));
  await pressByKeyboard(page.getByRole('radio', { name: '90 capsules' }), 'Space');
  await pressByKeyboard(lastButton(page, /Add to Cart - +\$79/));
  const shop = page.frameLocator('iframe');
  await pressByKeyboard(shop.getByRole('link', { name: 'Go to checkout' }));
  await pressByKeyboard(shop.getByRole('button', { name: 'Place order' }));
  await expect(shop.getByText('We have received your order')).toBeVisible();
});
