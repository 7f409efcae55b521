import type { Page } from '@playwright/test';
import { signIn } from '../signIn';
import { button, openTab, press, withoutMotion } from '../steps';
import { expect } from '../test';

export async function openDoctorChat(page: Page, email: string) {
  await signIn(page, email);
  await openTab(page, 'Dr Chat');
}

/** Signs in and opens an empty conversation. */
export async function openNewConversation(page: Page, email = 'pill@nolu.test') {
  await openDoctorChat(page, email);
  await press(page, 'Start New Conversation');
}

/** The balance on the Dr Chat tab. */
export const expectBalance = (page: Page, text: string) =>
  expect(page.getByText(text, { exact: true })).toBeVisible();

export async function openCheckout(page: Page, email: string) {
  await openDoctorChat(page, email);
  await press(page, 'Buy more', 'Proceed to checkout');
  await expect(page.getByRole('heading', { name: 'My Cart', exact: true })).toBeVisible();
}

export async function checkOut(page: Page) {
  await expect(page.getByRole('radiogroup').getByRole('radio', { checked: true })).toBeVisible();
  await withoutMotion(page);
  await press(page, 'Checkout');
}

/** Ends the payment on the provider's page. */
export const chooseOutcome = (page: Page, name: string) =>
  page.frameLocator('iframe').getByRole('link', { name, exact: true }).click();

export async function changeCountry(page: Page, from: string, to: string) {
  await press(page, 'Change Country');
  await button(page, `Country ${from}`).click();
  await page.getByRole('combobox', { name: 'Country' }).selectOption(to);
  await press(page, 'Change country');
}
