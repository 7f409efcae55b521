import { expect, test } from './test';

test('she sees what the server answers, and a message when it refuses', async ({ page, desk }) => {
  await page.goto('/');
  await expect(page.getByText('Minimum version: 1.0.0')).toBeVisible();

  await desk.fault({ path: '/app-settings', status: 500, body: { message: 'Closed for today' } });
  await page.reload();
  await expect(page.getByRole('alert')).toHaveText('Closed for today');
});
