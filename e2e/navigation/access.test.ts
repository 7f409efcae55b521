import { doubleTextSize, expectAccessible, pressByKeyboard } from '../access';
import { expect, test } from '../test';
import { expectRoute, startAs } from './steps';

test('the gates, the header and the tabs work by keyboard at 200 % text', async ({ page }) => {
  await doubleTextSize(page);
  await startAs(page, 'pill');
  await expectRoute(page, 'SCREEN_TODAY');

  await page.context().setOffline(true);
  await expect(page.getByText('No Internet Connection')).toBeVisible();
  await expectAccessible(page);
  await pressByKeyboard(page.getByRole('button', { name: 'Try Again', exact: true }));
  await page.context().setOffline(false);
  await expect(page.getByText('No Internet Connection')).toBeHidden();

  await pressByKeyboard(page.getByRole('tab', { name: 'Journey' }));
  await expectRoute(page, 'SCREEN_JOURNEY');
  await pressByKeyboard(page.getByRole('tab', { name: 'Dr Chat' }));
  await expectRoute(page, 'SCREEN_DOCTOR_CHAT_MAIN');
  await pressByKeyboard(page.getByRole('button', { name: /^Notifications/ }));
  await expectRoute(page, 'SCREEN_APP_NOTIFICATIONS');
});
