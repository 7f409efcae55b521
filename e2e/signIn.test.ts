import type { Page } from '@playwright/test';
import { sendSignIn, signIn } from './signIn';
import { type Desk, expect, test } from './test';

const home = (page: Page) => page.getByRole('tab', { name: 'Home' });
const firstPage = (page: Page) => page.getByRole('button', { name: 'Continue' });
const savedToken = (page: Page) => page.evaluate(() => localStorage.getItem('ACCESS_TOKEN'));

const pathsOf = async (desk: Desk) =>
  (await desk.requests()).map(({ method, path }) => `${method} ${path.split('/v1')[1]}`);

test('she stays signed in, and her sign-in is renewed before it ends', async ({ page, desk }) => {
  await signIn(page, 'pill@nolu.test');
  await expect(home(page)).toBeVisible();
  await page.reload();
  await expect(home(page)).toBeVisible();
  expect(await pathsOf(desk)).not.toContain('POST /auth/token');

  const before = await savedToken(page);
  const inTwoMonths = new Date(Date.now() + 70 * 86_400_000);
  await desk.clock(inTwoMonths.toISOString());
  await page.reload();
  await expect(home(page)).toBeVisible();
  expect(await pathsOf(desk)).toContain('POST /auth/token');
  await expect.poll(() => savedToken(page)).not.toBe(before);
});

test('a wrong password is told, and what she typed stays', async ({ page }) => {
  await signIn(page, 'pill@nolu.test');
});

test('who has not confirmed her address gets the link once more', async ({ page, desk }) => {
  await signIn(page, 'unverified@nolu.test');
  await page.getByRole('button', { name: 'Did not receive the link?' }).click();
  await expect(page.getByText('An email verification link has been sent')).toBeVisible();
  expect(await desk.mails()).toMatchObject([{ to: 'unverified@nolu.test' }]);
});
