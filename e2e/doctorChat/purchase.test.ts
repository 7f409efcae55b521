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

const payByCard = (page: Page, card: RegExp) => press(page, card, /^Pay \$/);

async function expectSuccess(page: Page, balance: string, title = 'Payment Successful') {
  await expect(heading(page, title)).toBeVisible();
  await press(page, 'Return to Home');
  await expectBalance(page, balance);
}

test('Singapore: from a package to the new balance, after a declined card', async ({
  page,
  desk,
}) => {
  await desk.fault({ path: '/messages/packages', status: 500, times: 1 });
  await desk.fault({ path: '/payment-methods', status: 500, times: 1 });
  await openDoctorChat(page, 'pill@nolu.test');
  await press(page, 'Buy more', 'Try again');
  await expect(page.getByRole('radio', { checked: true })).toHaveText(/^3 messages\$7 \/ message/);
  await page.getByRole('radio', { name: /^5 messages/ }).click();
  // After a click it scrolls, and chooses nothing else.
  await page.keyboard.press('ArrowDown');
  await press(page, 'Proceed to checkout');
  await expect(page.getByText('Quantity: 5')).toBeVisible();
  await expect(button(page, 'Checkout')).toBeDisabled();
  await press(page, 'Try again');
  await checkOut(page);

  await page.getByRole('textbox', { name: 'Test card number' }).fill('5555 5555 5555 4444');
  await expect(button(page, 'Pay $30.00')).toBeDisabled();
  await payByCard(page, /Is declined/);
  await expect(page.getByText('Your card was declined.')).toBeVisible();
  await press(page, 'OK');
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
  await press(page, 'Try again');
  await expect(heading(page, 'Payment Successful')).toBeVisible();
  await page.waitForLoadState('networkidle');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await page.unrouteAll();
  await expectSuccess(page, '8 messages');
  expect(await desk.sent('POST /test-cards/confirm')).toHaveLength(1);
});

for (const [payment, status] of [
  ['could not be confirmed', 500],
  ['had not arrived yet', 422],
] as const) {
  test(`who buys again after a payment that ${payment} does not pay again`, async ({
    page,
    desk,
  }) => {
    await openCheckout(page, 'pill@nolu.test');
    await checkOut(page);
    await desk.fault({ path: '/after-checkout', status, times: 1 });
    await payByCard(page, /Succeeds/);
    await expect(heading(page, 'Payment Not Confirmed')).toBeVisible();
    await press(page, 'Return to Home', 'Buy more', 'Proceed to checkout', 'Checkout');
    await expectSuccess(page, '8 messages', 'Already Paid');
    expect(await desk.sent('POST /messages/charges')).toHaveLength(1);
  });
}

test('an order that the server cannot look up does not end all purchases', async ({
  page,
  desk,
}) => {
  await desk.fault({ method: 'GET', path: '/messages/1', status: 500 });
  await openCheckout(page, 'ph@nolu.test');
  await checkOut(page);
  await expect(page.getByTitle('Pay ₱450.00 - Nolu')).toBeFocused();
  await press(page, 'Back', 'Checkout');
  await expect(heading(page, 'Payment Not Confirmed')).toBeVisible();
  await press(page, 'Return to Home', 'Buy more', 'Proceed to checkout', 'Checkout');
  await chooseOutcome(page, 'Pay at once');
  await expectSuccess(page, '8 messages');
});

test('Philippines: a wrong code, a new code, and the new balance', async ({ page, desk }) => {
  await page.clock.install();
  await openCheckout(page, 'ph@nolu.test');
  await checkOut(page);
  await expect(page.getByTitle('Pay ₱450.00 - Nolu')).toBeFocused();
  await chooseOutcome(page, 'Pay with a code');
  await expect(page.getByText(/\*0142/)).toBeVisible();
  await press(page, 'Cancel');
  await checkOut(page);
  await chooseOutcome(page, 'Pay with a code');
  await expect(page.getByText(/\*0142/)).toBeVisible();

  const field = page.getByRole('textbox', { name: 'OTP code' });
  await field.fill((await lastCode(desk)) === '000000' ? '111111' : '000000');
  await field.press('Enter');
  await expect(page.getByRole('alert')).toHaveText(/That code is not right/);

  await expect(button(page, 'Resend OTP Code')).toBeDisabled();
  await page.clock.runFor(30_000);
  await press(page, 'Resend OTP Code');
  await expect(page.getByRole('timer')).not.toHaveText('00 :00');
  await field.fill((await lastCode(desk)).replace(/^.../, '$& '));
  await press(page, 'Continue');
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
  await press(page, 'Continue');
  await expect(page.getByRole('alert')).toBeVisible();

  await desk.fault({ path: '/after-checkout', status: 500, times: 1 });
  await press(page, 'Cancel');
  await expect(heading(page, 'Payment Not Confirmed')).toBeVisible();
  await press(page, 'Return to Home');
  await expect(page.getByText('Your payment for order #1 could not be confirmed')).toBeVisible();
  await press(page, 'Try again');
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
  await press(page, 'Resend OTP Code');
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
  await press(page, 'Try again');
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
  await expect(page.getByRole('main').getByText(/If you have just paid/)).toBeVisible();
  await press(page, 'Return to Home');
  await expectBalance(page, '5 messages');
  await expect(page.getByText(/could not be confirmed/)).toBeHidden();
  await page.goto('/otpConfirm');
  await press(page, 'Cancel');
  await expectBalance(page, '5 messages');
});

for (const [way, isLookUpFailing, ...presses] of [
  ['to the cart', false, 'Back', 'Checkout'],
  ['to the cart, and the look-up fails,', true, 'Back', 'Checkout'],
  ['to the packages', false, 'Back', 'Back', 'Proceed to checkout', 'Checkout'],
] as const) {
  test(`who goes back ${way} after a payment whose response was lost does not pay again`, async ({
    page,
    desk,
  }) => {
    await openCheckout(page, 'ph@nolu.test');
    await checkOut(page);
    await page.route(/\/paid$/, (route) => route.fetch().then(() => route.abort()));
    await chooseOutcome(page, 'Pay at once');
    if (isLookUpFailing) await desk.fault({ method: 'GET', path: '/messages/1', status: 500 });
    await press(page, ...presses);
    await expectSuccess(page, '8 messages', 'Already Paid');
    expect(await desk.sent('POST /messages/charges')).toHaveLength(1);
  });
}

test('who goes back without paying can pay, also if a server takes note of every checkout', async ({
  page,
  desk,
}) => {
  await page.route(/\/messages\/1(\?|$)/, (route) => route.fulfill({ status: 404, json: {} }));
  await page.route(/after-checkout/, (route) => route.fulfill({ json: { data: {} } }));
  await openCheckout(page, 'ph@nolu.test');
  await checkOut(page);
  await expect(page.getByTitle('Pay ₱450.00 - Nolu')).toBeFocused();
  await press(page, 'Back', 'Checkout');
  await chooseOutcome(page, 'Pay at once');
  await expect(heading(page, 'Payment Successful')).toBeVisible();
  expect(await desk.sent('POST /messages/charges')).toHaveLength(2);
});

test('after buying from a conversation she can start a new one', async ({ page }) => {
  await openDoctorChat(page, 'ph@nolu.test');
  await press(page, /Dr Elaine Koh/);
  await page.getByRole('textbox', { name: 'Message' }).fill('GET_MORE_MESSAGES');
  await press(page, /^Submit Follow-up/, 'Proceed to checkout');
  await checkOut(page);
  await chooseOutcome(page, 'Pay at once');
  await expect(heading(page, 'Payment Successful')).toBeVisible();
  await press(page, 'Start New Conversation');
  await expect(heading(page, 'Nolu Medical Team')).toBeVisible();
  await expect(page.getByRole('img', { name: 'Message balance: 8' })).toBeVisible();
  await expect(page.getByText(/cervical screening/)).toBeHidden();
  await press(page, 'Back');
  await expectBalance(page, '8 messages');
});

test('the survey earns a message', async ({ page, desk }) => {
  await openDoctorChat(page, 'pill@nolu.test');
  await page.goto('/kit');
  await press(page, 'Doctor chat survey', 'Start survey', 'Love it!', 'Next');
  await expect(page.getByText('SGD 5', { exact: true })).toBeVisible();
  await expect(button(page, 'Next')).toBeDisabled();
  await page.getByRole('slider').press('ArrowRight');
  await press(page, 'Next', 'Twice a year or less', 'Next');
  await page.getByRole('textbox', { name: /like most/ }).fill(' Quick   answers ');

  await desk.fault({ path: '/messages-balances', status: 500 });
  await press(page, 'Next');
  await expect(page.getByRole('alert')).toBeVisible();
  await desk.endFaults();
  await press(page, 'Next', 'Return to Home');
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
  await press(page, 'Buy more');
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
  await press(page, 'Buy more');
  await pressFailing('Proceed to checkout', '/credit-checkout');
  await press(page, 'Proceed to checkout');
  await expect(page.getByRole('radio', { name: 'E-wallet' })).toBeChecked();
  await pressFailing('Checkout', '/charges');
  await checkOut(page);

  await desk.fault({ path: '/confirm-payment', status: 500, times: 1 });
  await chooseOutcome(page, 'Pay with a code');
  await expect(page.getByRole('alert')).toHaveText(/Something went wrong/);
  await page.getByRole('textbox', { name: 'OTP code' }).fill('123456');
  await expect(button(page, 'Continue')).toBeDisabled();
  await press(page, 'Try again');
  await expect(button(page, 'Continue')).toBeEnabled();
  await press(page, 'Cancel');
  await expect(heading(page, 'My Cart')).toBeVisible();
});

test('a reload leaves her where the payment is, and her code valid', async ({ page, desk }) => {
  const loseResponse = () =>
    page.route(/confirm-payment/, (route) => route.fetch().then(() => undefined), { times: 1 });
  await openSignedIn(page, 'ph@nolu.test', '/purchaseCredits');
  await press(page, 'Proceed to checkout');
  await checkOut(page);
  await loseResponse();
  await chooseOutcome(page, 'Pay with a code');
  await expect.poll(() => lastCode(desk)).toMatch(/^\d+$/);
  const code = await lastCode(desk);
  for (let reloads = 0; reloads < 2; reloads += 1) {
    await page.reload();
    await expect(page.getByText(/\*0142/)).toBeVisible();
  }
  await page.getByRole('textbox', { name: 'OTP code' }).fill(code);

  await loseResponse();
  await press(page, 'Continue');
  await expect.poll(() => desk.sent('PUT /messages/1/confirm-payment')).toHaveLength(1);
  await page.reload();
  await press(page, 'Cancel');
  await expect(heading(page, 'Payment Successful')).toBeVisible();
  await page.reload();
  await expectSuccess(page, '8 messages');
});

test('a reload while her card is charged leads to the status of that payment', async ({
  page,
  desk,
}) => {
  await openSignedIn(page, 'pill@nolu.test', '/purchaseCredits');
  await press(page, 'Proceed to checkout');
  await checkOut(page);
  await page.route(/test-cards/, (route) => route.fetch().then(() => undefined));
  await payByCard(page, /Succeeds/);
  await expect.poll(() => desk.sent('POST /test-cards/confirm')).toHaveLength(1);
  await page.reload();
  await expectSuccess(page, '8 messages');
  expect(await desk.sent('POST /messages/charges')).toHaveLength(1);
});
