import { expect, test } from '../test';

test('the kit waits for the shared script', async ({ page }) => {
  await page.route('**/__shared-*', async (route) => {
    // Slow enough for the kit's own chunk to arrive first, if it were requested too early.
    await new Promise((resolve) => setTimeout(resolve, 1_500));
    await route.continue();
  });
  await page.goto('/kit');
  await expect(page.getByText('The kit', { exact: true })).toBeVisible({ timeout: 30_000 });
});
