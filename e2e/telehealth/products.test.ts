import type { Page } from '@playwright/test';
import { openSignedIn } from '../signIn';
import { withoutMotion } from '../steps';
import { expect, test } from '../test';
import { heading, lastButton, openTelehealth } from './steps';

const cards = (page: Page) => page.getByRole('button', { name: /[$₱]\d|Out Of Stock/ });
const chip = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

test('the list is filtered by a category or a search, never by both', async ({ page }) => {
  await openTelehealth(page, 'pill');
  await lastButton(page, 'Book At-Home Test').click();
  await expect(heading(page, 'Category: Tests')).toBeVisible();
  await expect(cards(page)).toHaveText([/HIV Test/, /At-home STI Test/]);

  const search = page.getByRole('searchbox');
  await search.fill('bicycle');
  await expect(heading(page, 'Search Results: "bicycle"')).toBeVisible();
  await expect(page.getByText('No products found')).toBeVisible();
  for (const [words, product] of [
    ['MORNING-AFTER', /Plan B/],
    ['thrush', /Yeast Infection Treatment/],
    ['morning after ', /Plan B/],
    ['smelly discharge', /Bacterial Vaginosis Treatment/],
  ] as const) {
    await search.fill(words);
    await expect(cards(page)).toHaveText([product]);
  }

  await chip(page, 'Supplements').click();
  await expect(search).toHaveValue('');
  await expect(lastButton(page, /Cranberry Sachets.*Out Of Stock/)).toBeDisabled();
  await chip(page, 'Supplements').click();
  await expect(heading(page, 'Browse all products & services')).toBeVisible();
});

for (const path of ['/tele-health/products', '/tele-health/categories']) {
  test(`the home offers a retry when ${path} fails`, async ({ page, desk }) => {
    await desk.fault({ path, status: 500, times: 1 });
    await openTelehealth(page, 'pill');
    await lastButton(page, /^Try again$/).click();
    await expect(lastButton(page, 'Plan B')).toBeVisible();
  });
}

test('in the Philippines the list fetches its own catalogue and leads to the shop', async ({
  page,
}) => {
  await withoutMotion(page);
  await openTelehealth(page, 'ph');
  await lastButton(page, 'Browse all products & services').click();
  await lastButton(page, /Birth Control Pills.*₱250/).click();
  await lastButton(page, 'Get Refill').click();
  const shop = page.frameLocator('iframe');
  await shop.getByRole('link', { name: 'Add to cart: Mini Pills' }).click();
  await expect(shop.getByText('₱180.00 each')).toBeVisible();

  await page.goto('/telehealthProductCategory/Supplements');
  await lastButton(page, /Iron & Folic Acid/).click();
  await expect(shop.getByRole('link', { name: 'Add to cart: Iron' })).toBeVisible();
  await page.goto('/wooCommerce');
  await shop.getByRole('link', { name: 'Go to checkout' }).click();
  await expect(shop.getByText('₱180.00')).toHaveCount(3);
  await shop.getByRole('link', { name: 'Change your cart' }).click();
  await expect(shop.getByText('₱180.00 each')).toBeVisible();
});

test('a related product opens above the first, and an unknown key says so', async ({ page }) => {
  await openSignedIn(page, 'pill@nolu.test', '/telehealthProduct/sg-uti-treatment');
  await lastButton(page, /^At-home STI Test/).click();
  await expect(page.getByText('We Collect')).toBeVisible();
  await lastButton(page, /^Back$/).click();
  await expect(heading(page, 'UTI Treatment')).toBeVisible();

  await page.goto('/telehealthProduct/ph-mini-pills');
  await expect(page.getByText('not yet available in your country')).toBeVisible();
});

test('a failed lookup offers a retry and does not call the product unavailable', async ({
  page,
  desk,
}) => {
  await desk.fault({ path: '/tele-health/products', status: 500 });
  await openSignedIn(page, 'pill@nolu.test', '/telehealthProduct/sg-uti-treatment');
  await expect(page.getByText("We couldn't load this product.")).toBeVisible();
  await desk.endFaults();
  await lastButton(page, /^Try again$/).click();
  await expect(heading(page, 'UTI Treatment')).toBeVisible();
});

const MEMBER = { id: 1, isChecked: true, countryCode: 'SG', dayOfBirth: '1994-05-17' };

for (const [who, change, title] of [
  ['without a record', { id: undefined }, 'Healthcare at your fingertips'],
  ['joined from Malaysia', { countryCode: 'MY' }, 'Oops!'],
  ['under 18', { dayOfBirth: '2015-05-17' }, 'Oh No!'],
] as const) {
  test(`booking stops a user ${who}`, async ({ page, desk }) => {
    await desk.fault({
      path: 'telehealth-intros',
      status: 200,
      body: { data: { ...MEMBER, ...change } },
    });
    await openSignedIn(page, 'pill@nolu.test', '/telehealthProduct/sg-uti-treatment');
    await lastButton(page, 'Get Started').click();
    await expect(heading(page, title)).toBeVisible();
  });
}

for (const [title, methodKey] of [
  ['Get Started from $20', 'BIRTH_CONTROL_REQUEST'],
  ['Get Refill', 'BIRTH_CONTROL_REFILL'],
] as const) {
  test(`"${title}" opens the questionnaire ${methodKey} for a member`, async ({ page, desk }) => {
    await openSignedIn(page, 'pill@nolu.test', '/telehealthProduct/sg-birth-control-pills');
    await lastButton(page, title).click();
    await expect
      .poll(() => desk.sent('GET /users/medical-questionnaires'))
      .toMatchObject([{ query: { methodKey } }]);
  });
}

test('an unknown method key stays on the product page', async ({ page, desk }) => {
  const product = { key: 1, productKey: 'sleep', label: 'Sleep Consult', methodKey: 'SLEEP' };
  const body = { data: { telehealthProducts: [product] } };
  await desk.fault({ path: '/tele-health/products', status: 200, body });
  await openSignedIn(page, 'pill@nolu.test', '/telehealthProduct/sleep');
  await lastButton(page, 'Get Started').click();
  await expect(page.getByText('can’t be booked')).toBeVisible();
  await expect(heading(page, 'Sleep Consult')).toBeVisible();
});
