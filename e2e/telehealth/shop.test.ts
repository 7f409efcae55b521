import { expect, test } from '../test';
import { button, heading, openAt, openTelehealth } from './steps';

test('an order goes from the product page to its status and the history', async ({
  page,
  desk,
}) => {
  await openAt(page, 'patch', '/stiIntimateCareProduct/sg-intimate-wash');
  await button(page, /Wash & Mist.*Save 13%/).click();
  await page.getByRole('radio', { name: 'Green tea' }).click();
  await page.getByRole('radio', { name: '2 sets' }).click();
  await button(page, /Add to Cart - +\$72 +\$90/).click();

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
  await button(page, /^Try again$/).click();
  await expect(page.getByText('5 Fern Road. Singapore 100005')).toBeVisible();
  const reached = page.getByRole('img', { name: 'Reached', exact: true });
  await expect(reached).toHaveCount(1);

  const orderId = (await heading(page, 'Order #').innerText()).replace('Order #', '');
  await desk.post('order-status', { orderId, status: 'completed' });
  await page.goto('/telehealth');
  await button(page, 'Orders').click();
  await button(page, new RegExp(`Order #${orderId}.*completed`)).click();
  await expect(reached).toHaveCount(3);
});

test('the shop asks before it closes', async ({ page }) => {
  await openTelehealth(page, 'pill');
  await button(page, 'Cart').click();
  const empty = page.frameLocator('iframe').getByText('Your cart is empty');
  await expect(empty).toBeVisible();
  await button(page, /^Back$/).click();
  await button(page, "Don't leave").click();
  await expect(empty).toBeVisible();
  await button(page, /^Back$/).click();
  await button(page, /^Leave$/).click();
  await expect(heading(page, 'All Services')).toBeVisible();
});

test('a foreign address gets no token', async ({ page, desk }) => {
  const product = { key: 1, label: 'Hot Water Bottle', price: 300, url: 'https://other.test/item' };
  const body = { data: { telehealthProducts: [product] } };
  await desk.fault({ path: '/tele-health/products', status: 200, body });
  await page.route('https://other.test/**', (route) => route.fulfill({ body: 'Another shop' }));
  await openAt(page, 'ph', '/telehealthProductCategory/Supplements');
  await page.getByRole('button', { name: 'All', exact: true }).click();
  await button(page, /Hot Water Bottle/).click();
  await expect(page.locator('iframe')).toHaveAttribute(
    'src',
    'https://other.test/item?isWebview=true',
  );
});
