import type { Locator, Page } from '@playwright/test';
import { WP_TOKEN_KEY } from '#/constants/storageKeys';
import { visitTopic } from '../community/steps';
import { checkOut, openCheckout } from '../doctorChat/steps';
import { answer, nextButton, openQuestions } from '../medical/steps';
import { openApi, openSignedIn } from '../signIn';
import {
  button,
  buttonContaining,
  holdRequests,
  openTab,
  press,
  pressOn,
  withoutMotion,
} from '../steps';
import { expect, test } from '../test';

/** Presses again in the same place, whatever is there by then. */
async function pressTwice(control: Locator) {
  const page = control.page();
  await control.hover();
  for (const clickCount of [1, 2]) {
    await page.mouse.down({ clickCount });
    await page.mouse.up({ clickCount });
    await page.waitForTimeout(150);
  }
}

test('a double press opens a menu without choosing from it', async ({ page }) => {
  await visitTopic(page);
  const comment = page.getByRole('article', { name: 'Comment by LunaRuns' });
  await pressTwice(button(comment, 'More actions'));
  await press(page.getByRole('dialog', { name: 'Actions' }), 'Cancel');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(comment).toBeVisible();
});

test('a double press opens a page without pressing what is on it', async ({ page }) => {
  await page.clock.install();
  await openSignedIn(page, 'employee@nolu.test');
  await openTab(page, 'Get Care');
  await press(page, 'Women’s Health');
  await buttonContaining(page, /^Contraception/).click();
  await pressTwice(buttonContaining(page, /^Gynaecologist/));
  await buttonContaining(page, /^Request appointment/).hover();
  await press(page, 'Back');
  // On a busy machine, the second tap would come too late to count.
  await page.clock.pauseAt(Date.now() + 1_000);
  await pressOn(buttonContaining(page, /^Gynaecologist/), [0, 300], true);
  await page.clock.resume();
  await buttonContaining(page, /^Request appointment/).hover();
});

test('a double press answers one question of a check-in', async ({ page }) => {
  await openSignedIn(page, 'patch@nolu.test');
  await press(page, 'Start');
  await page.getByRole('radio', { name: 'Yes, on time' }).click();
  await pressTwice(button(page, 'Next'));
  await press(page, 'Save');
});

test('a double press opens a picker, joins a group and likes a topic', async ({ page }) => {
  await visitTopic(page);
  await pressTwice(button(page, 'Doctor'));
  await expect(page.getByRole('group', { name: 'Mention a doctor' })).toBeVisible();
  await press(page, 'Back');

  await openTab(page, 'Explore');
  await press(page, 'Fertility');
  await pressTwice(button(page, 'Join Group'));
  await pressTwice(button(page.getByRole('article').first(), 'Like, 2'));
  await page.reload();
  await expect(button(page.getByRole('article').first(), 'Unlike, 3')).toBeVisible();
  await expect(button(page, 'Leave Group')).toBeVisible();
});

test('a double press that closes a sheet presses nothing below it', async ({ page }) => {
  await page.emulateMedia({ reducedMotion: 'reduce' });
  await openSignedIn(page, 'pill@nolu.test');
  await press(page, 'Log');
  await page.getByRole('tab', { name: 'Benefits' }).click();
  await page.getByRole('checkbox', { name: 'Better mood' }).click();
  await pressTwice(button(page, 'Submit Benefits'));
  await expect(page.getByText('Benefit added successfully!')).toBeVisible();
  await expect(page.getByRole('tab', { name: 'Home', selected: true })).toBeVisible();
});

test('a double press adds one note, and none from the emptied form', async ({ page }) => {
  await openSignedIn(page, 'pill@nolu.test');
  await press(page, 'Log', /^Add a\s+Note/);
  await page.getByRole('textbox', { name: 'Your note' }).fill('Slept badly');
  const sent: string[] = [];
  page.on('request', (request) => {
    if (request.method() === 'POST' && request.url().includes('/activity-logs?')) {
      sent.push(request.postDataJSON().note);
    }
  });
  await pressTwice(button(page, 'Add Note'));
  await expect(page.getByRole('textbox', { name: 'Your note' })).toHaveCount(0);
  expect(sent).toEqual(['Slept badly']);
});

/** The checkout is still open, and a press on its own button counts. */
async function expectNoOrder(page: Page) {
  const shop = page.frameLocator('iframe');
  await expect(shop.getByRole('heading', { name: 'Checkout' })).toBeVisible();
  await shop.getByRole('button', { name: 'Place order' }).click();
  await expect(shop.getByText('We have received your order')).toBeVisible();
}

test('no row of presses on "Submit" places an order', async ({ page }) => {
  // In a low window, the end of a long page is close to the top.
  await page.setViewportSize({ width: 390, height: 612 });
  await openQuestions(page, 'pill', 'birth-control-refill');
  await answer(
    page,
    ['last bought', 'Yes'],
    ['Which statement', "I'd like the same birth control again"],
    ['Has your health changed', 'No'],
    ['blood pressure', 'Yes', 'Between 90/60 and 139/89'],
    ['Do you smoke?', 'No'],
    ['anything else', 'No'],
  );
  await expect(page.getByRole('heading', { name: 'How many packs' })).toBeVisible();
  await pressOn(nextButton(page), [0, 700, 700, 1000]);
  await expectNoOrder(page);
});

for (const pointer of ['mouse', 'touch']) {
  test(`no row of presses on "Continue" places an order, by ${pointer}`, async ({ page }) => {
    const callApi = await openApi(page, 'pill@nolu.test');
    await callApi('PUT', '/user/me', { phoneNumber: '+6581234567' });
    await openQuestions(page, 'pill', 'birth-control-refill');
    const statement = "I'd like to switch, and need a doctor's advice";
    await answer(page, ['last bought', 'Yes'], ['Which statement', statement]);
    await press(page, 'Select Time', '02:00 PM', 'Confirm');
    await expect(page.getByRole('dialog')).toHaveCount(0);
    await pressOn(button(page, 'Continue'), [700, 400, 700, 1000, 1000], pointer === 'touch');
    await expectNoOrder(page);
  });
}

test('presses on "Pay" leave the confirmation open', async ({ page }) => {
  await openCheckout(page, 'pill@nolu.test');
  await checkOut(page);
  await press(page, /Succeeds/);
  await pressOn(button(page, /^Pay/), [0, 400, 700, 1000, 1000]);
  await expect(page.getByRole('heading', { name: 'Payment Successful' })).toBeVisible();
});

async function addToCart(page: Page, ...codes: number[]) {
  const jwt = await page.evaluate((key) => localStorage.getItem(key), WP_TOKEN_KEY);
  for (const code of codes) {
    await page.request.get(`/shop/my-cart?add-to-cart=${code}&jwt=${jwt}`);
  }
}

/** Opens a cart with one of each product. */
async function openCart(page: Page, ...codes: number[]) {
  await withoutMotion(page);
  await openSignedIn(page, 'patch@nolu.test', '/telehealth');
  await addToCart(page, ...codes);
  await press(page, 'Cart');
  return page.frameLocator('iframe');
}

test('a row of presses in the cart changes only one product', async ({ page }) => {
  // Here the cart scrolls.
  await page.setViewportSize({ width: 390, height: 440 });
  const shop = await openCart(page, 31001, 31011, 31021);
  await pressOn(shop.getByRole('button', { name: /^One less/ }).first(), [700, 700, 1000]);
  await expect(shop.getByText('$69.00')).toBeVisible();
  const more = shop.getByRole('button', { name: /^One more/ });
  await pressOn(more.nth(1), [0, 700]);
  await expect(shop.getByText('$147.00')).toBeVisible();
  await pressOn(more.last(), [0, 700]);
  await expect(shop.getByText('$207.00')).toBeVisible();
  await page.keyboard.press('Enter');
  await expect(shop.getByText('$237.00')).toBeVisible();
  await more.first().click();
  await expect(shop.getByText('$255.00')).toBeVisible();
});

test('nothing moves in the cart after a lost response, and when another tab adds to it', async ({
  page,
}) => {
  const shop = await openCart(page, 31011, 31021);
  const more = shop.getByRole('button', { name: /^One more/ });
  await page.route('**/my-cart?*', (route) => route.abort(), { times: 1 });
  await more.first().click();
  await expect(shop.getByRole('alert')).toHaveText(/no answer/);
  await addToCart(page, 31001);
  // The new one comes last, although it is the first in the catalogue.
  await pressOn(more.nth(1), [0, 700, 700]);
  await expect(shop.getByText('$177.00')).toBeVisible();
});

test('a double press on "Place order" presses nothing on the confirmation', async ({ page }) => {
  // Here "Track your order" appears in the place of "Place order".
  await page.setViewportSize({ width: 390, height: 520 });
  const shop = await openCart(page, 31021);
  await shop.getByRole('link', { name: 'Go to checkout' }).click();
  await shop.getByLabel('Street address').fill('5 Fern Road');
  await shop.getByLabel('City').fill('Singapore');
  await shop.getByLabel('Postal code').fill('100005');
  await pressOn(shop.getByRole('button', { name: 'Place order' }), [0, 200]);
  await shop.getByRole('link', { name: 'Track your order' }).click();
  await expect(page.getByText('5 Fern Road. Singapore 100005')).toBeVisible();
});

test('a press on a framed page counts just as its fonts arrive', async ({ page }) => {
  const showFonts = await holdRequests(page, 'GET', /\/account\/fonts\//);
  // Not in the first page: a loading indicator covers that.
  await page.route('**/account/fonts/**', (route) => route.abort(), { times: 1 });
  const shop = await openCart(page, 31021);
  await shop.getByRole('link', { name: 'Go to checkout' }).click();
  const back = shop.getByRole('link', { name: 'Change your cart' });
  await back.click({ trial: true });
  const { x = 0, y = 0 } = { ...(await back.boundingBox()) };
  showFonts();
  await page.frames().at(-1)?.waitForLoadState();
  await page.waitForTimeout(100);
  await page.mouse.click(x + 20, y + 20);
  await expect(shop.getByRole('heading', { name: 'Your cart' })).toBeVisible();
});
