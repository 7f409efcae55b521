import { expect, test } from './test';

test('an outdated app only leads to the store', async ({ page, desk }) => {
  await desk.minVersion('99.0.0');
  await page.context().route('https://nolu.example.com/**', (route) => route.fulfill());
  await page.goto('/');
  await expect(page.getByRole('heading', { name: "We're Better than Ever" })).toBeVisible();
  const store = page.waitForEvent('popup');
  await page.getByRole('button', { name: 'Update New Version' }).click();
  await expect(await store).toHaveURL(/android$/);
});

test('without a connection the app waits, and goes on by itself', async ({ page, desk }) => {
  await desk.network(false);
  await page.goto('/');
  await expect(page.getByText('No Internet Connection')).toBeVisible();
  expect(await desk.requests()).toEqual([]);
  await desk.network(true);
  await page.getByRole('button', { name: 'Try Again' }).click();
  await expect(page.getByRole('button', { name: 'Continue' })).toBeVisible();
});
