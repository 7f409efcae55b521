import type { Page } from '@playwright/test';
import { expect, test } from '../test';

async function signInWith(page: Page, provider: string, choice: string) {
  await page.getByRole('button', { name: `Sign In with ${provider}` }).click();
  await page.getByRole('dialog').getByRole('button', { name: choice }).click();
  await expect(page.getByRole('dialog')).toHaveCount(0);
}

test('the first social sign-in asks for the profile, and later ones do not', async ({ page }) => {
  await page.goto('/signin');
  await signInWith(page, 'Google', 'Continue');
  await page.getByRole('textbox', { name: 'First Name' }).fill('Ann');
  await expect(page.getByRole('textbox', { name: 'Email Address' })).toHaveValue(
    'google@nolu.test',
  );
  await page.getByRole('textbox', { name: 'Last Name' }).fill('Lee');
  await page.getByRole('button', { name: /^Date of Birth/ }).click();
  await page.getByRole('button', { name: 'Done' }).click();
  await page.getByRole('combobox', { name: 'Country' }).selectOption('Singapore');
  await page.getByRole('checkbox').click();
  await page.getByRole('button', { name: 'Sign Up' }).click();
  const consent = page.getByRole('checkbox', { name: 'healthcare services' });
  await expect(consent).toBeVisible();

  await page.goto('/signin');
  await signInWith(page, 'Google', 'Continue');
  await expect(consent).toBeVisible();
});

test('a cancelled sign-in is silent, and a failed one says why', async ({ page, desk }) => {
  await page.goto('/signin');
  await signInWith(page, 'Apple', 'Cancel');
  await expect(page.getByRole('alert')).toHaveCount(0);

  await signInWith(page, 'Facebook', 'Make it fail');
  await expect(page.getByRole('alert')).toContainText('Facebook Sign In error');
  expect(await desk.sent('POST /auth/social/login')).toEqual([]);

  await desk.fault({ path: '/auth/social/login', status: 500 });
  await signInWith(page, 'Google', 'Continue');
  await expect(page.getByRole('alert')).toContainText('Something went wrong');
  await expect(page.getByRole('button', { name: 'Sign In with Google' })).toBeEnabled();
});
