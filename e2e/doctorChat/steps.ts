import type { Page } from '@playwright/test';
import { signIn } from '../signIn';
import { expect } from '../test';

export const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true });

export async function openDoctorChat(page: Page, email: string) {
  await signIn(page, email);
  await page.getByRole('tab', { name: 'Dr Chat' }).click();
}

/** The balance on the Dr Chat tab. */
export const expectBalance = (page: Page, text: string) =>
  expect(page.getByRole('heading', { name: text, exact: true })).toBeVisible();

export async function changeCountry(page: Page, from: string, to: string) {
  await button(page, 'Change Country').click();
  await button(page, `Country ${from}`).click();
  await page.getByRole('combobox', { name: 'Country' }).selectOption(to);
  await button(page, 'Change country').click();
}
