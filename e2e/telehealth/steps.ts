import { expect, type Page } from '@playwright/test';
import { signIn } from '../signIn';

/** The last of that name, which is the one on the topmost page. */
export const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name }).last();

export const heading = (page: Page, name: string) => page.getByRole('heading', { name });

export async function openTelehealth(page: Page, account: string) {
  await signIn(page, `${account}@nolu.test`);
  await page.getByRole('tab', { name: 'Telehealth' }).click();
}

/** Signs in, then starts the app again at one of its links. */
export async function openAt(page: Page, account: string, path: string) {
  await signIn(page, `${account}@nolu.test`);
  await expect(page.getByRole('tab', { name: 'Telehealth' })).toBeVisible();
  await page.goto(path);
}
