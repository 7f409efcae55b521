import { expect, test } from '../test';

test('in a wide window the layout measures the phone-sized frame', async ({ page }) => {
  await page.setViewportSize({ width: 1440, height: 900 });
  await page.goto('/kit');
  await expect(page.getByText('In a window of 390 x 844')).toBeVisible();
  await page.setViewportSize({ width: 500, height: 700 });
  await expect(page.getByText('In a window of 500 x 700')).toBeVisible();
  await page.setViewportSize({ width: 1440, height: 700 });
  await expect(page.getByText(/^In a window of 390 x 6/)).toBeVisible();
});
