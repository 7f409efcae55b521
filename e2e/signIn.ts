import type { Page } from '@playwright/test';
import { ACCESS_TOKEN_KEY, WP_TOKEN_KEY } from '#/constants/storageKeys';
import { SEED_PASSWORD } from '../server/accounts/seeds';
import { API_BASES } from '../server/http/api';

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

const logIn = (page: Page, email: string) =>
  page.request.post(`${API_BASES.main}/auth/login`, {
    data: { username: email, password: SEED_PASSWORD },
    failOnStatusCode: true,
  });

/** A client for the API, as another device or another user. */
export async function openApi(page: Page, email: string, api: keyof typeof API_BASES = 'main') {
  const { token } = (await (await logIn(page, email)).json()).data;
  return async (method: string, path: string, data?: object) => {
    const response = await page.request.fetch(API_BASES[api] + path, {
      method,
      data,
      headers: { authorization: `Bearer ${token}` },
      failOnStatusCode: true,
    });
    return (await response.json()).data;
  };
}

/** Opens a link with a stored sign-in, which saves the sign-in form and a second page load. */
export async function openSignedIn(page: Page, email: string, path = '/') {
  const response = await logIn(page, email);
  const { token, wpToken } = (await response.json()).data;
  const stored = { [ACCESS_TOKEN_KEY]: token, [WP_TOKEN_KEY]: wpToken };
  const localStorage = Object.entries(stored).map(([name, value]) => ({ name, value }));
  const { origin } = new URL(response.url());
  await page.context().setStorageState({ cookies: [], origins: [{ origin, localStorage }] });
  await page.goto(path);
}
