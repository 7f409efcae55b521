import type { Page } from '@playwright/test';
import { SEED_PASSWORD } from '../server/accounts/seeds';

/** Fills in and submits the sign-in form. */
export async function submitSignIn(page: Page, email: string, password = SEED_PASSWORD) {
  await page.getByRole('textbox', { name: 'Email Address' }).fill(email);
  await page.getByRole('textbox', { name: 'Password' }).fill(password);
  await page.getByRole('button', { name: 'Sign In', exact: true }).click();
}

/** Opens the app and signs in a seeded account. */
export async function signIn(page: Page, email: string) {
  await page.goto('/signin');
  await submitSignIn(page, email);
}
