import type { Page } from '@playwright/test';
import { WP_TOKEN_KEY } from '#/constants/storageKeys';
import { openApi, openSignedIn } from '../signIn';
import { press, pressOn, withoutMotion } from '../steps';
import { expect, test } from '../test';
import { heading, lastButton, openTelehealth } from './steps';

test.beforeEach(({ page }) => withoutMotion(page));

/** A cart with one probiotic. */
async function openCart(page: Page) {
  await openTelehealth(page, 'pill');
  await lastButton(page, 'Daily Probiotic').click();
  await lastButton(page, /^Add to Cart/).click();
  return page.frameLocator('iframe');
}

/** Its checkout. */
async function openCheckout(page: Page) {
  const shop = await openCart(page);
  await shop.getByRole('link', { name: 'Go to checkout' }).click();
  return shop;
}

test('an order goes from the product page to its status and the history', async ({
  page,
  desk,
}) => {
  await openSignedIn(page, 'patch@nolu.test', '/stiIntimateCareProduct/sg-intimate-wash');
  await lastButton(page, /Wash & Mist.*Save 13%/).click();
  await page.getByRole('radio', { name: 'Green tea' }).click();
  await page.getByRole('radio', { name: '2 sets' }).click();
  await expect(
    page.getByRole('img', { name: '$72 instead of $90', exact: true }).last(),
  ).toBeVisible();
  await lastButton(page, 'Add to Cart - $72 instead of $90').click();

  const shop = page.frameLocator('iframe');
  await shop
    .getByRole('button', { name: 'One more: Wash & Mist Set, Chamomile, Green tea, 2 sets' })
    .click();
  await expect(shop.getByText('$144.00')).toBeVisible();
  await shop.getByRole('link', { name: 'Go to checkout' }).click();
  await shop.getByLabel('Street address').fill('5 Fern Road');
  await shop.getByLabel('City').fill('Singapore');
  await shop.getByLabel('Postal code').fill('100005');
  await shop.getByRole('button', { name: 'Place order' }).click();

  await desk.fault({ path: '/wc/orders/', status: 500, times: 1 });
  await shop.getByRole('link', { name: 'Track your order' }).click();
  await lastButton(page, /^Try again$/).click();
  await expect(page.getByText('5 Fern Road. Singapore 100005')).toBeVisible();
  const reached = page.getByRole('img', { name: 'Reached', exact: true });
  await expect(reached).toHaveCount(1);

  const orderId = (await heading(page, 'Order #').innerText()).replace('Order #', '');
  await desk.post('order-status', { orderId, status: 'completed' });
  await expect(reached).toHaveCount(3);
  await page.goto('/telehealth');
  await lastButton(page, 'Orders').click();
  await expect(heading(page, 'My History')).toBeVisible();
  await page.reload();
  await lastButton(page, new RegExp(`Order #${orderId}.*Completed`)).click();
  await expect(reached).toHaveCount(3);
});

test('on a slow line, every press in the cart counts, and shows that it is on its way', async ({
  page,
}) => {
  const shop = await openCart(page);
  const more = shop.getByRole('button', { name: /^One more/ });
  await page.route('**/shop/**', async (route) => {
    await new Promise((resolve) => setTimeout(resolve, 600));
    await route.continue();
  });
  await pressOn(more, [0, 100, 100, 100]);
  await expect(more).toHaveAttribute('aria-busy', 'true');
  await shop.getByRole('link', { name: 'Go to checkout' }).click();
  await expect(shop.getByText('Daily Probiotic, 30 capsules × 5')).toBeVisible();

  const order = shop.getByRole('button', { name: 'Place order' });
  await order.click();
  await expect(order).toHaveAttribute('aria-busy', 'true');
  await expect(shop.getByText('We have received your order')).toBeVisible();
});

test('an address that she has typed outlasts a change of her cart, but not her sign-out', async ({
  page,
}) => {
  const shop = await openCheckout(page);
  const address = shop.getByLabel('Street address');
  await shop.getByLabel('City').fill(' ');
  await shop.getByRole('button', { name: 'Place order' }).click();
  await expect(shop.getByRole('alert')).toBeVisible();
  await address.fill('9 Moss Road');
  await shop.getByRole('link', { name: 'Change your cart' }).click();
  await shop.getByRole('button', { name: /^One more/ }).click();
  await shop.getByRole('link', { name: 'Go to checkout' }).click();
  await expect(shop.getByText('$60.00').last()).toBeVisible();
  await expect(address).toHaveValue('9 Moss Road');

  await page.goto('/');
  await press(page, 'Profile', 'Logout');
  const readStorage = () => page.evaluate(() => JSON.stringify(sessionStorage));
  await expect.poll(readStorage).not.toContain('Moss');
});

test('what she has saved or ordered since replaces what she has typed in the checkout', async ({
  page,
}) => {
  await openSignedIn(page, 'ph@nolu.test');
  const jwt = await page.evaluate((key) => localStorage.getItem(key), WP_TOKEN_KEY);
  await page.goto(`/shop/checkout/?add-to-cart=52001&jwt=${jwt}`);
  const phone = page.getByLabel(/^Phone number/);
  const address = page.getByLabel('Street address');
  await phone.fill('+63 900 000 0001');
  await address.fill('9 Moss Road');
  const send = await openApi(page, 'ph@nolu.test');
  await send('PUT', '/user/me', { phoneNumber: '+63 977 777 7777' });
  await page.reload();
  await expect(phone).toHaveValue('+63 977 777 7777');
  await expect(address).toHaveValue('9 Moss Road');
  await send('PUT', '/user/countries', { country: 'SG' });
  await page.goto(`/shop/checkout/?add-to-cart=31021&jwt=${jwt}`);
  await expect(address).not.toHaveValue('9 Moss Road');
});

test('by keyboard, the focus stays in the row of what she has removed', async ({ page }) => {
  const shop = await openCart(page);
  await shop.getByRole('button', { name: /^One less/ }).press('Enter');
  const more = shop.getByRole('button', { name: /^One more/ });
  await expect(more).toBeFocused();
  await expect(more).toHaveAccessibleDescription('0');
});

test('the shop asks before it closes', async ({ page }) => {
  await openTelehealth(page, 'pill');
  await lastButton(page, 'Cart').click();
  const empty = page.frameLocator('iframe').getByText('Your cart is empty');
  await expect(empty).toBeVisible();
  await lastButton(page, /^Back$/).click();
  await lastButton(page, "Don't leave").click();
  await expect(empty).toBeVisible();
  await lastButton(page, /^Back$/).click();
  await lastButton(page, /^Leave$/).click();
  await expect(heading(page, 'All Services')).toBeVisible();
});

test('once she has ordered, the shop closes with one Back and without a question', async ({
  page,
}) => {
  const shop = await openCheckout(page);
  await shop.getByLabel('City').fill(' ');
  await shop.getByRole('button', { name: 'Place order' }).click();
  await expect(shop.getByRole('alert')).toBeInViewport();
  await shop.getByLabel('City').fill('Singapore');
  await shop.getByRole('button', { name: 'Place order' }).dblclick();
  await expect(shop.getByText('We have received your order')).toBeVisible();
  await page.goBack();
  await expect(lastButton(page, /^Add to Cart/)).toBeVisible();
});

test('a shop page that does not load offers a retry', async ({ page }) => {
  await openTelehealth(page, 'pill');
  await page.route('**/shop/**', (route) => route.abort(), { times: 1 });
  await lastButton(page, 'Cart').click();
  await lastButton(page, /^Try again$/).click();
  await expect(page.frameLocator('iframe').getByText('Your cart is empty')).toBeVisible();
});

test('the retry of a later shop page opens that page, not the first one', async ({ page }) => {
  const shop = await openCart(page);
  await page.route('**/shop/checkout/**', (route) => route.abort(), { times: 1 });
  await shop.getByRole('link', { name: 'Go to checkout' }).click();
  await lastButton(page, /^Try again$/).click();
  await expect(shop.getByRole('heading', { name: 'Checkout' })).toBeVisible();
});

test('a foreign address gets no token', async ({ page, desk }) => {
  const product = { key: 1, label: 'Hot Water Bottle', price: 300, url: 'https://other.test/item' };
  const body = { data: { telehealthProducts: [product] } };
  await desk.fault({ path: '/tele-health/products', status: 200, body });
  await page.route('https://other.test/**', (route) => route.fulfill({ body: 'Another shop' }));
  await openSignedIn(page, 'ph@nolu.test', '/telehealthProductCategory/Supplements');
  await page.getByRole('button', { name: 'All', exact: true }).click();
  await lastButton(page, /Hot Water Bottle/).click();
  await expect(page.locator('iframe')).toHaveAttribute(
    'src',
    'https://other.test/item?isWebview=true',
  );
});

test('after a change in another tab or a reload, she orders what the checkout shows', async ({
  page,
}) => {
  const shop = await openCheckout(page);
  await expect(shop.getByText('$30.00').last()).toBeVisible();

  const otherTab = await page.context().newPage();
  await withoutMotion(otherTab);
  await otherTab.goto('/telehealth');
  await lastButton(otherTab, 'Cart').click();
  await otherTab
    .frameLocator('iframe')
    .getByRole('button', { name: /^One more/ })
    .click();
  await expect(otherTab.frameLocator('iframe').getByText('$60.00')).toBeVisible();

  await shop.getByLabel('Street address').fill('9 Moss Road');
  await shop.getByRole('button', { name: 'Place order' }).click();
  await expect(shop.getByRole('alert')).toHaveText(/Your cart has changed/);
  await expect(shop.getByText('$60.00').last()).toBeVisible();
  await expect(shop.getByLabel('Street address')).toHaveValue('9 Moss Road');
  await page.reload();
  await shop.getByRole('button', { name: 'Place order' }).click();
  await expect(shop.getByText('We have received your order')).toBeVisible();
  await expect(shop.getByText('Daily Probiotic, 30 capsules × 2')).toBeVisible();
  await expect(shop.getByText('$60.00').last()).toBeVisible();
});

test('a tab that slept in the shop shows it again after a new sign-in in another tab', async ({
  page,
  desk,
}) => {
  await openCheckout(page);
  await page.goto('about:blank');
  await desk.endSessions();
  const otherTab = await page.context().newPage();
  await openSignedIn(otherTab, 'pill@nolu.test');
  await expect(otherTab.getByText('My Progress')).toBeVisible();

  await page.goBack();
  await expect(page.frameLocator('iframe').getByText(/^Daily Probiotic/)).toBeVisible();
});
