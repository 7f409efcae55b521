import type { Page } from '@playwright/test';
import { openSignedIn } from '../signIn';
import { button, holdRequests, press } from '../steps';
import { type Desk, expect, test } from '../test';
import {
  changeCountry,
  checkOut,
  chooseOutcome,
  expectBalance,
  openCheckout,
  openDoctorChat,
} from './steps';

const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });
const lastCode = async (desk: Desk) => (await desk.mails()).at(-1)?.subject.slice(-6) ?? '';

async function payByCard(page: Page, card: RegExp) {
  await button(page, card).click();
  await button(page, /^Pay \$/).click();
}

async function expectSuccess(page: Page, balance: string) {
  await expect(heading(page, 'Payment Successful')).toBeVisible();
  await button(page, 'Return to Home').click();
  await expectBalance(page, balance);
}

test('Singapore: from a package to the new balance, after a declined card', async ({
  page,
  desk,
}) => {
  await desk.fault({ path: '/messages/packages', status: 500, times: 1 });
  await desk.fault({ path: '/payment-methods', status: 500, times: 1 });
  await openDoctorChat(page, 'pill@nolu.test');
  await button(page, 'Buy more').click();
  await button(page, 'Try again').click();
  await expect(page.getByRole('radio', { checked: true })).toHaveText(/^3 messages\$7 \/ message/);
  await page.getByRole('radio', { name: /^5 messages/ }).click();
  await button(page, 'Proceed to checkout').click();
  await expect(page.getByText('Quantity: 5')).toBeVisible();
  await expect(button(page, 'Checkout')).toBeDisabled();
  await button(page, 'Try again').click();
  await checkOut(page);

  await page.getByRole('textbox', { name: 'Test card number' }).fill('5555 5555 5555 4444');
  await expect(button(page, 'Pay $30.00')).toBeDisabled();
  await payByCard(page, /Is declined/);
  await expect(page.getByText('Your card was declined.')).toBeVisible();
  await button(page, 'OK').click();
  await payByCard(page, /Succeeds/);
  await expectSuccess(page, '10 messages');
  expect(await desk.sent('POST /messages/1/after-checkout')).toHaveLength(1);
});

test('a charged card is never charged again, whatever fails afterwards', async ({ page, desk }) => {
  await openCheckout(page, 'pill@nolu.test');
  await checkOut(page);
  const release = await holdRequests(page, 'POST', /test-cards\/retrieve/);
  await desk.fault({ path: '/after-checkout', status: 500 });
  const lookUp = page.waitForRequest(/test-cards\/retrieve/);
  await payByCard(page, /Error after charge/);
  await lookUp;
  await expect(button(page, /^Pay \$/)).toBeDisabled();
  release();

  await expect(page.getByText(/^Your payment could not be confirmed yet/)).toBeVisible();
  await desk.endFaults();
  await page.route('**/messages-balances?*', (route) => route.abort());
  await button(page, 'Try again').click();
  await expect(heading(page, 'Payment Successful')).toBeVisible();
  await page.waitForLoadState('networkidle');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await page.unrouteAll();
  await expectSuccess(page, '8 messages');
  expect(await desk.sent('POST /test-cards/confirm')).toHaveLength(1);
});

test('Philippines: a wrong code, a new code, and the new balance', async ({ page, desk }) => {
  await page.clock.install();
  await openCheckout(page, 'ph@nolu.test');
  await checkOut(page);
  await chooseOutcome(page, 'Pay with a code');
  await expect(page.getByText(/\*0142/)).toBeVisible();
  await button(page, 'Cancel').click();
  await checkOut(page);
  await chooseOutcome(page, 'Pay with a code');
  await expect(page.getByText(/\*0142/)).toBeVisible();

  const field = page.getByRole('textbox', { name: 'OTP code' });
  await field.fill((await lastCode(desk)) === '000000' ? '111111' : '000000');
  await button(page, 'Continue').click();
  await expect(page.getByRole('alert')).toHaveText(/That code is not right/);

  await expect(button(page, 'Resend OTP Code')).toBeDisabled();
  await page.clock.runFor(30_000);
  await button(page, 'Resend OTP Code').click();
  await expect(page.getByRole('timer')).not.toHaveText('00 :00');
  await field.fill((await lastCode(desk)).replace(/^.../, '$& '));
  await button(page, 'Continue').click();
  await expectSuccess(page, '8 messages');
});

test('a code whose response is lost leads to neither a failure nor a second order', async ({
  page,
  desk,
}) => {
  await openCheckout(page, 'ph@nolu.test');
  await checkOut(page);
  await chooseOutcome(page, 'Pay with a code');
  await expect(page.getByText(/\*0142/)).toBeVisible();
  await page.route(/confirm-payment/, async (route) => {
    await route.fetch();
    await route.fulfill({ status: 504, json: { message: 'Timed out', statusCode: 'timeout' } });
  });
  await page.getByRole('textbox', { name: 'OTP code' }).fill(await lastCode(desk));
  await button(page, 'Continue').click();
  await expect(page.getByRole('alert')).toBeVisible();

  await desk.fault({ path: '/after-checkout', status: 500, times: 1 });
  await button(page, 'Cancel').click();
  await expect(heading(page, 'Payment Not Confirmed')).toBeVisible();
  await button(page, 'Return to Home').click();
  await expect(page.getByText('Your payment for order #1 could not be confirmed')).toBeVisible();
  await button(page, 'Try again').click();
  await expectBalance(page, '8 messages');
});

test('a code is sent once, and counts although the response with its transaction was lost', async ({
  page,
  desk,
}) => {
  await page.clock.install();
  await openCheckout(page, 'ph@nolu.test');
  await checkOut(page);
  await chooseOutcome(page, 'Pay with a code');
  await expect(page.getByText(/\*0142/)).toBeVisible();
  await page.clock.runFor(30_000);
  await page.route(/resend-otp/, async (route) => {
    await route.fetch();
    await route.fulfill({ status: 500, json: { message: 'Down', statusCode: 'fault' } });
  });
  await button(page, 'Resend OTP Code').click();
  await expect(page.getByRole('alert')).toBeVisible();

  await page.getByRole('textbox', { name: 'OTP code' }).fill(await lastCode(desk));
  await desk.fault({ method: 'PUT', path: '/confirm-payment', delayMs: 500 });
  await button(page, 'Continue').dblclick();
  await expectSuccess(page, '8 messages');
  const sent = (await desk.sent('PUT /messages/1/confirm-payment')).map(({ status }) => status);
  expect(sent).toEqual([404, 200]);
});

test('a payment that returns to the home can be completed after a failure', async ({
  page,
  desk,
}) => {
  // The new balance must not depend on a realtime event.
  await page.routeWebSocket(/./, (socket) => socket.close());
  await openCheckout(page, 'ph@nolu.test');
  await checkOut(page);
  await desk.fault({ path: '/after-checkout', status: 500, times: 1 });
  await chooseOutcome(page, 'Pay and return to Dr Chat');
  await expect(page.getByText('Your payment for order #1 could not be confirmed')).toBeVisible();
  await button(page, 'Try again').click();
  await expectBalance(page, '8 messages');
});

test('a failed payment is reported, and a link alone claims no success', async ({ page, desk }) => {
  await openCheckout(page, 'ph@nolu.test');
  await checkOut(page);
  await chooseOutcome(page, 'Let the payment fail');
  await expect(heading(page, 'Payment Failed')).toBeVisible();
  await expect.poll(() => desk.requestNames()).toContain('PUT /messages/1/payment-failed');

  await page.goto('/paymentStatus?orderId=1');
  await expect(heading(page, 'Payment Not Confirmed')).toBeVisible();
  await expect(page.getByText(/If you have just paid/)).toBeVisible();
  await button(page, 'Return to Home').click();
  await expectBalance(page, '5 messages');
  await expect(page.getByText(/could not be confirmed/)).toBeHidden();
  await page.goto('/otpConfirm');
  await button(page, 'Cancel').click();
  await expectBalance(page, '5 messages');
});

test('after buying from a conversation she can start a new one', async ({ page }) => {
  await openDoctorChat(page, 'ph@nolu.test');
  await button(page, /Dr Elaine Koh/).click();
  await page.getByRole('textbox', { name: 'Message' }).fill('GET_MORE_MESSAGES');
  await button(page, /^Submit Follow-up/).click();
  await button(page, 'Proceed to checkout').click();
  await checkOut(page);
  await chooseOutcome(page, 'Pay at once');
  await expect(heading(page, 'Payment Successful')).toBeVisible();
  await button(page, 'Start New Conversation').click();
  await expect(heading(page, 'Nolu Medical Team')).toBeVisible();
  await expect(page.getByRole('img', { name: 'Message balance: 8' })).toBeVisible();
  await expect(page.getByText(/cervical screening/)).toBeHidden();
  await button(page, 'Back').click();
  await expectBalance(page, '8 messages');
});

test('the survey earns a message', async ({ page, desk }) => {
  await openDoctorChat(page, 'pill@nolu.test');
  await page.goto('/kit');
  await button(page, 'Doctor chat survey').click();
  await button(page, 'Start survey').click();
  await button(page, 'Love it!').click();
  await button(page, 'Next').click();
  await expect(page.getByText('SGD 5', { exact: true })).toBeVisible();
  await expect(button(page, 'Next')).toBeDisabled();
  await page.getByRole('slider').press('ArrowRight');
  await button(page, 'Next').click();
  await button(page, 'Twice a year or less').click();
  await button(page, 'Next').click();
  await page.getByRole('textbox', { name: /like most/ }).fill(' Quick   answers ');

  await desk.fault({ path: '/messages-balances', status: 500 });
  await button(page, 'Next').click();
  await expect(page.getByRole('alert')).toBeVisible();
  await desk.endFaults();
  await button(page, 'Next').click();
  await button(page, 'Return to Home').click();
  await expectBalance(page, '6 messages');
  expect(await desk.sent('POST /chats/survey')).toMatchObject([
    { body: { data: { howMuchMoneyPay: 5.5, likeMostThisFeature: 'Quick answers' } } },
  ]);
});

test('who goes back while the survey is being saved can still finish it', async ({ page }) => {
  await openSignedIn(page, 'pill@nolu.test', '/kit');
  await press(page, 'Doctor chat survey', 'Start survey', 'Love it!', 'Next');
  await page.getByRole('slider').press('ArrowRight');
  await press(page, 'Next', 'Twice a year or less', 'Next');
  const answer = page.getByRole('textbox', { name: /like most/ });
  await answer.fill('Quick answers');
  const release = await holdRequests(page, 'POST', /\/chats\/survey/);
  await press(page, 'Next');
  await page.goBack();
  release();
  await expect(page.getByText('Success')).toBeVisible();
  await press(page, 'Next');
  await expect(answer).toHaveValue('Quick answers');
  await press(page, 'Next', 'Return to Home');
  await expectBalance(page, '6 messages');
});

test("a change of country leads back to that country's packages", async ({ page }) => {
  await openDoctorChat(page, 'pill@nolu.test');
  await button(page, 'Buy more').click();
  await page.getByRole('radio', { name: /^5 messages/ }).click();
  await changeCountry(page, 'Singapore', 'Philippines');
  await expect(page.getByRole('radio')).toHaveText([/₱150/]);
  await expect(page.getByRole('radio')).toBeChecked();
});

test('a failed cart, charge or code request can be retried or left', async ({ page, desk }) => {
  async function pressFailing(name: string, path: string) {
    await desk.fault({ path, status: 500, times: 1, body: { message: `Failed: ${path}` } });
    await button(page, name).click();
    await expect(page.getByRole('alert')).toHaveText(`Failed: ${path}`);
  }
  await openDoctorChat(page, 'ph@nolu.test');
  await button(page, 'Buy more').click();
  await pressFailing('Proceed to checkout', '/credit-checkout');
  await button(page, 'Proceed to checkout').click();
  await expect(page.getByRole('radio', { name: 'E-wallet' })).toBeChecked();
  await pressFailing('Checkout', '/charges');
  await checkOut(page);

  await desk.fault({ path: '/confirm-payment', status: 500, times: 1 });
  await chooseOutcome(page, 'Pay with a code');
  await expect(page.getByRole('alert')).toHaveText(/Something went wrong/);
  await page.getByRole('textbox', { name: 'OTP code' }).fill('123456');
  await expect(button(page, 'Continue')).toBeDisabled();
  await button(page, 'Try again').click();
  await expect(button(page, 'Continue')).toBeEnabled();
  await button(page, 'Cancel').click();
  await expect(heading(page, 'My Cart')).toBeVisible();
});
