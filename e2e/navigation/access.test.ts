import { doubleTextSize, expectAccessible, pressByKeyboard, typeByKeyboard } from '../access';
import { expect, test } from '../test';
import { expectRoute, startAs } from './steps';

test('the focus follows her into a page and a dialog, and back', async ({ page, desk }) => {
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  await startAs(page, 'patch');
  await pressByKeyboard(button('Start'));
  await expect(page.getByRole('dialog').getByRole('heading')).toBeFocused();
  await pressByKeyboard(button('Back'));
  await pressByKeyboard(button('Answer later'));

  await pressByKeyboard(button('Log'));
  await expect(page.getByRole('dialog')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(button('Log')).toBeFocused();

  await pressByKeyboard(button('Profile'));
  await expect(page.getByRole('heading', { name: 'Profile' })).toBeFocused();
  await pressByKeyboard(button('My Info'));
  await typeByKeyboard(page.getByRole('textbox', { name: 'Preferred Name' }), 'Mimi');
  await pressByKeyboard(button('Save'));
  await expect(button('Save')).toBeDisabled();
  await expect(button('Save')).toBeFocused();
  await typeByKeyboard(page.getByRole('textbox', { name: 'Preferred Name' }), 'Mila');
  await pressByKeyboard(button('Back'));
  await pressByKeyboard(button('Leave'));
  await expect(button('My Info')).toBeFocused();

  await desk.fault({ method: 'GET', path: '/activity-logs', status: 500 });
  await pressByKeyboard(button('Activity History'));
  await expect(button('Try again')).toBeVisible();
  await desk.endFaults();
  await pressByKeyboard(button('Try again'));
  await expect(page.getByRole('heading', { name: 'My History' })).toBeFocused();
});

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
