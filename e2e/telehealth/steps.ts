import type { Page } from '@playwright/test';
import { openSignedIn } from '../signIn';

/** The last of that name, which is the one on the topmost page. */
export const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name }).last();

export const heading = (page: Page, name: string) => page.getByRole('heading', { name });

export async function openTelehealth(page: Page, account: string) {
  await openSignedIn(page, `${account}@nolu.test`);
  await page.getByRole('tab', { name: 'Telehealth' }).click();
}

export const openAt = (page: Page, account: string, path: string) =>
  openSignedIn(page, `${account}@nolu.test`, path);
