import type { Page } from '@playwright/test';
import { checkOut, openCheckout } from '../doctorChat/steps';
import { answer, openQuestions } from '../medical/steps';
import { composer, holdRequests, press } from '../steps';
import { expect, test } from '../test';
import { expectRoute, startAs } from './steps';

/** The browser's button. `page.goBack()` waits for an event, which a refused Back doesn't fire. */
const goBack = (page: Page) => page.evaluate(() => window.history.back());

test('Back after a booking asks, and after an order leads to the product, past the questions', async ({
  page,
}) => {
  test.slow();
  await openQuestions(page, 'pill', 'birth-control-refill');
  await answer(
    page,
    ['last bought', 'Yes'],
    ['Which statement', "I'd like to switch, and need a doctor's advice"],
  );
  await press(page, 'Select Time', '02:00 PM', 'Confirm', 'Continue');
  const shop = page.frameLocator('iframe');
  await expect(shop.getByText('Fri 20 Mar, 2:00 PM')).toBeVisible();
  await goBack(page);
  await press(page, "Don't leave");
  await shop.getByRole('textbox', { name: 'Street address' }).fill('1 Fern Road');
  await shop.getByRole('textbox', { name: 'City' }).fill('Singapore');
  await shop.getByRole('textbox', { name: 'Postal code' }).fill('123456');
  await shop.getByRole('textbox', { name: /^Phone number/ }).fill('61234567');
  await shop.getByRole('button', { name: 'Place order' }).click();
  await shop.getByRole('link', { name: 'Track your order' }).click();
  await expectRoute(page, 'SCREEN_TELEHEALTH_ORDER_STATUS');
  await goBack(page);
  await expectRoute(page, 'SCREEN_TELEHEALTH_PRODUCT');
});

test('Back can neither leave a payment nor return to it', async ({ page }) => {
  await openCheckout(page, 'pill@nolu.test');
  await checkOut(page);
  const release = await holdRequests(page, 'POST', /after-checkout/);
  await press(page, /Succeeds/, /^Pay \$/);
  await goBack(page);
  release();
  const success = page.getByRole('heading', { name: 'Payment Successful' });
  await expect(success).toBeVisible();
  await goBack(page);
  await goBack(page);
  await expect(success).toBeVisible();
  await press(page, 'Return to Home');
  await expectRoute(page, 'SCREEN_DOCTOR_CHAT_MAIN');
  await goBack(page);
  await expectRoute(page, 'SCREEN_TODAY');
});

test('a jump to another tab can be taken back, and keeps the realtime connection', async ({
  page,
}) => {
  const connected = page.waitForEvent('websocket');
  await startAs(page, 'employee');
  const connection = await connected;
  await press(page, 'Profile', 'My Community Profile');
  await expectRoute(page, 'SCREEN_COMMUNITY_SETTING');
  await goBack(page);
  await expectRoute(page, 'SCREEN_COMMUNITY_MAIN');
  await goBack(page);
  await expectRoute(page, 'SCREEN_NFW_HOME');
  expect(connection.isClosed()).toBe(false);
});

test('Back closes a sheet, and only then leaves the page', async ({ page }) => {
  await startAs(page, 'pill');
  await press(page, "Let's chat");
  await composer(page).fill('Half a question');
  await goBack(page);
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await press(page, "Let's chat");
  await expect(composer(page)).toHaveValue('Half a question');
  await press(page, 'Close');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await goBack(page);
  await expect(page).toHaveURL('about:blank');
});
