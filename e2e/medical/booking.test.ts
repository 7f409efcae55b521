import type { Page } from '@playwright/test';
import { addDays } from '../../server/time/days';
import { banner, button, holdRequests, messages, press, showApp } from '../steps';
import { expect, MORNING, test } from '../test';
import { answer, heading, nextButton, openQuestions, slots } from './steps';

/** Asks for a doctor's advice on a refill, which needs a check-in. */
async function openBooking(page: Page) {
  await openQuestions(page, 'pill', 'birth-control-refill');
  await answer(
    page,
    ['last bought', 'Yes'],
    ['Which statement', "I'd like to switch, and need a doctor's advice"],
  );
  await expect(page.getByText('will last up to 5 minutes')).toBeVisible();
}

test('a slot that another user has just taken is replaced', async ({ page, secondPage }) => {
  // Two users go through a questionnaire.
  test.slow();
  await openBooking(page);
  await openQuestions(secondPage, 'patch', 'sti-teleconsultation');
  await answer(secondPage, ['Which statements', 'I had sex without a condom']);
  for (const each of [page, secondPage]) {
    await press(each, 'Select Date');
    await each.getByRole('button', { name: /24 March/ }).click();
    await press(each, 'Confirm');
    await expect(each.getByRole('dialog')).toBeHidden();
    await press(each, 'Select Time', '09:00 AM', 'Confirm');
  }
  await press(secondPage, 'Continue');
  await expect(secondPage.frameLocator('iframe').getByText('Tue 24 Mar, 9:00 AM')).toBeVisible();

  await press(page, 'Continue', 'Select another slot');
  await expect(button(page, '09:30 AM')).toBeVisible();
  await expect(button(page, '09:00 AM')).toBeHidden();
  await expect(button(page, 'Confirm')).toBeDisabled();
  await press(page, '09:30 AM', 'Confirm', 'Continue');
  await expect(page.frameLocator('iframe').getByText('Tue 24 Mar, 9:30 AM')).toBeVisible();
});

test('her appointment is in the thank-you page, the status and the row of its order', async ({
  page,
  desk,
}) => {
  const [title, time] = ['Video call with a doctor', 'Fri 20 Mar, 2:00 PM to 2:05 PM'];
  await openBooking(page);
  await press(page, 'Select Time', '02:00 PM', 'Confirm', 'Continue');
  const shop = page.frameLocator('iframe');
  await shop.getByRole('textbox', { name: 'Phone number' }).fill('+65 6123 4567');
  await press(page, 'Back', "Don't leave");
  await shop.getByRole('button', { name: 'Place order' }).click();
  await expect(shop.getByText(`${title}: ${time}`)).toBeVisible();

  await shop.getByRole('link', { name: 'Track your order' }).click();
  await expect(page.getByText(time)).toBeVisible();
  await expect(page.getByText('We text the link for the call to +65 6123 4567')).toBeVisible();
  await expect(page.getByText('Shipping Address')).toBeHidden();

  await desk.clock('2026-03-20T06:05:00Z');
  await page.goto('/telehealth');
  await press(page, 'Orders');
  await page.getByRole('button', { name: `${title} ${time} Completed on` }).click();
  await expect(page.getByText('If you missed it')).toBeVisible();
});

test('her answers outlast a change of mind at the checkout, but not an order', async ({ page }) => {
  const shop = page.frameLocator('iframe');
  await openBooking(page);
  await press(page, 'Select Time', '02:00 PM', 'Confirm', 'Continue');
  await expect(shop.getByText('2:00 PM')).toBeVisible();
  await press(page, 'Back', 'Leave', 'Get Started', 'Start');
  await answer(page, ['confirm your'], ['last bought'], ['Which statement']);
  await press(page, 'Select Time', '02:30 PM', 'Confirm', 'Continue');
  await shop.getByRole('textbox', { name: 'Phone number' }).fill('+65 6123 4567');
  await shop.getByRole('button', { name: 'Place order' }).click();
  await expect(shop.getByText('We have received your order')).toBeVisible();

  await press(page, 'Back', 'Get Started', 'Start');
  await answer(page, ['confirm your']);
  await expect(heading(page, 'last bought')).toBeVisible();
  await expect(nextButton(page)).toBeDisabled();
});

test('a call is not ordered twice when the response is lost and she starts again', async ({
  page,
}) => {
  const shop = page.frameLocator('iframe');
  await openBooking(page);
  await press(page, 'Select Time', '02:00 PM', 'Confirm', 'Continue');
  await shop.getByRole('textbox', { name: 'Phone number' }).fill('+65 6123 4567');
  // A gateway gives up, but the order has arrived.
  await page.route('**/shop/checkout/**', async (route) => {
    await route.fetch({ maxRedirects: 0 });
    await route.fulfill({ status: 504, contentType: 'text/html', body: '<h1>Time-out</h1>' });
  });
  await shop.getByRole('button', { name: 'Place order' }).click();
  await expect(shop.getByRole('alert')).toHaveText('We got no answer. Please try again.');
  await page.unrouteAll();

  await press(page, 'Back', 'Leave', 'Get Started', 'Start');
  await answer(page, ['confirm your'], ['last bought'], ['Which statement']);
  await press(page, 'Select Time', '02:30 PM', 'Confirm', 'Continue');
  await expect(shop.getByRole('heading', { name: 'You have just ordered this' })).toBeVisible();
  await shop.getByRole('link', { name: 'See this order' }).click();
  await expect(shop.getByText('2:00 PM to 2:05 PM')).toBeVisible();
});

test('a server error keeps the slot and does not say that it was taken', async ({ page, desk }) => {
  await openBooking(page);
  await press(page, 'Select Time', '02:00 PM', 'Confirm');
  await desk.fault({ method: 'POST', path: '/bookings/appointments', status: 500, times: 1 });
  await press(page, 'Continue');
  await expect(page.getByText('Something went wrong')).toBeVisible();
  await expect(heading(page, "We're sorry")).toBeHidden();

  await press(page, 'Continue');
  await expect(page.frameLocator('iframe').getByText('Fri 20 Mar, 2:00 PM')).toBeVisible();
});

test('days that failed to load are not offered as free, and can be retried', async ({
  page,
  desk,
}) => {
  await desk.fault({ path: '/bookings/available-dates', status: 500, times: 1 });
  await openBooking(page);
  await press(page, 'Select Date');
  await expect(button(page, 'Confirm')).toBeHidden();
  await press(page, 'Try again');
  await expect(page.getByRole('button', { name: /24 March/ })).toBeVisible();
});

test('the slots are always those of the day on screen', async ({ page, desk }) => {
  await openBooking(page);
  await press(page, 'Select Time');
  await expect(slots(page).first()).toHaveText('11:00 AM');
  await expect(button(page, 'Previous day')).toBeDisabled();

  await desk.fault({ path: 'date=2026-03-21', status: 500, times: 1 });
  await press(page, 'Next day');
  await expect(page.getByText("We couldn't load the slots.")).toBeVisible();

  const release = await holdRequests(page, 'GET', /date=2026-03-21/);
  const late = page.waitForResponse(/date=2026-03-21/);
  await press(page, 'Try again', 'Previous day');
  release();
  await (await late).finished();
  await slots(page).first().click();
  await press(page, 'Confirm');
  await expect(button(page, 'Select Date, 20 Mar 2026')).toBeVisible();
  await expect(button(page, 'Select Time, 11:00 AM')).toBeVisible();
});

test('who comes back to the booking days later starts again', async ({ page }) => {
  await openBooking(page);
  await page.clock.setSystemTime(addDays(new Date(MORNING), 3));
  await showApp(page, 'hidden');
  await showApp(page, 'visible');
  await press(page, 'Start again');
  await expect(heading(page, 'Order your next packs')).toBeVisible();
});

test('late in the evening the sheets open on the next day', async ({ page, desk }) => {
  await desk.clock('2026-03-20T15:00:00Z');
  await openBooking(page);
  await press(page, 'Select Time');
  await expect(slots(page).first()).toHaveText('08:00 AM');
});

test('a user whom no slot suits gets an answer in the live chat', async ({ page, desk }) => {
  const link = 'I don’t see a slot that I want';
  await openBooking(page);
  await desk.fault({ method: 'POST', path: 'dont-see-slot', status: 500, times: 1 });
  await press(page, 'Select Date', link);
  await expect(page.getByText('Something went wrong')).toBeVisible();
  await expect(heading(page, 'Date Selection')).toBeVisible();

  await press(page, link);
  await expect(
    messages(page).getByText(/slot that I want \(Birth Control Refill\)$/),
  ).toBeVisible();
  await expect(
    messages(page).getByText(/open Birth Control Refill under Telehealth/),
  ).toBeVisible();
  await desk.post('replies', { text: 'Would Saturday at noon suit you?' });
  await expect(messages(page).getByText('Would Saturday at noon suit you?')).toBeVisible();

  await press(page, 'Close');
  await expect(page.getByRole('tab', { name: 'Home', selected: true })).toBeVisible();
  await expect(banner(page)).toHaveCount(0);
});
