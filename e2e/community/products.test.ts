import type { Page } from '@playwright/test';
import { pressByKeyboard } from '../access';
import { openSignedIn } from '../signIn';
import { press } from '../steps';
import { expect, test } from '../test';

/** The seeded topic under which a doctor has mentioned each product. */
const TOPIC_IDS = {
  'UTI Treatment': 11,
  'Chat with a Doctor': 26,
  'Doctor Consultations': 41,
  'Contraceptive Pills': 49,
};
type Product = keyof typeof TOPIC_IDS;

const openTopicWith = (page: Page, account: string, product: Product) =>
  openSignedIn(page, `${account}@nolu.test`, `/topicDetail/${TOPIC_IDS[product]}`);

async function pressCard(page: Page, account: string, product: Product) {
  await openTopicWith(page, account, product);
  await page.getByRole('link', { name: product }).click();
}

const DESTINATIONS: [account: string, Product, shown: string][] = [
  ['pill', 'Doctor Consultations', 'Category: Consultation'],
  ['pill', 'Chat with a Doctor', 'Message Balance'],
  ['ph', 'Contraceptive Pills', 'A doctor reviews your order'],
  ['employee', 'UTI Treatment', "What's included"],
  ['employee', 'Chat with a Doctor', 'Upcoming appointments'],
];

for (const [account, product, shown] of DESTINATIONS) {
  test(`the card "${product}" leads ${account}@ to "${shown}"`, async ({ page }) => {
    await pressCard(page, account, product);
    await expect(page.getByText(shown)).toBeVisible();
  });
}

test('Enter opens a card', async ({ page }) => {
  await openTopicWith(page, 'pill', 'Doctor Consultations');
  await pressByKeyboard(page.getByRole('link', { name: 'Doctor Consultations' }));
  await expect(page.getByText('Category: Consultation')).toBeVisible();
});

test('a card leads through joining telehealth to its product', async ({ page }) => {
  await pressCard(page, 'both', 'UTI Treatment');
  await press(page, 'Get Started');
  await page.getByRole('checkbox').click();
  await press(page, 'Check Availability');
  await expect(page.getByText("What's included")).toBeVisible();
  await expect(page.getByRole('heading', { name: 'UTI Treatment' })).toBeVisible();
});

test('a card takes her address where its product is not offered', async ({ page, desk }) => {
  await pressCard(page, 'us', 'UTI Treatment');
  await page.getByRole('textbox', { name: 'Email address' }).fill('emma@example.com');
  await press(page, 'Notify Me');
  await expect(page.getByText('Success', { exact: true })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Mention' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Product' })).toHaveCount(0);
  expect((await desk.sent('POST /tagging/notify-me'))[0]?.body).toEqual({
    email: 'emma@example.com',
    country: 'SG',
    productKey: 'sg-uti-treatment',
  });
});

test('a card whose product failed to load offers a retry, not the waiting list', async ({
  page,
  desk,
}) => {
  await desk.fault({ path: '/telehealth/suggestions', status: 500 });
  await openTopicWith(page, 'pill', 'UTI Treatment');
  await expect(page.getByText("We couldn't load this product.")).toBeVisible();
  // The composer's own list, which would bring the product too.
  await expect.poll(() => desk.sent('GET /telehealth/suggestions')).toHaveLength(2);
  await desk.endFaults();
  await press(page, 'Try again');
  await expect(page.getByRole('link', { name: 'UTI Treatment' })).toBeVisible();
});
