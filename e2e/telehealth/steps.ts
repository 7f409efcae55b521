import type { Page } from '@playwright/test';
import { openSignedIn } from '../signIn';
import { openTab } from '../steps';

/** The last of that name, which is the one on the topmost page. */
export const lastButton = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name }).last();

export const heading = (page: Page, name: string) => page.getByRole('heading', { name });

export async function openTelehealth(page: Page, account: string) {
  await openSignedIn(page, `${account}@nolu.test`);
  await openTab(page, 'Telehealth');
}
