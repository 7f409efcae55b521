import type { Page } from '@playwright/test';
import { signIn } from '../signIn';
import { choosePhoto } from '../steps';

/** A text matches the start of the button's name, since a row's name ends in its value. */
export const buttonByPrefix = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name: typeof name === 'string' ? new RegExp(`^${name}`) : name });
export const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });

export async function pressByPrefix(page: Page, ...names: (string | RegExp)[]) {
  for (const name of names) await buttonByPrefix(page, name).click();
}

/** Signs in and presses the given rows, starting in the profile menu. */
export async function openSettings(page: Page, email: string, ...rows: (string | RegExp)[]) {
  await page.emulateMedia({ reducedMotion: 'reduce' });
  await signIn(page, email);
  await pressByPrefix(page, 'Profile', ...rows);
}

export const uploadPhoto = (page: Page, buttonName: string) =>
  choosePhoto(page, () => pressByPrefix(page, buttonName, 'Photo library'));

/** Opens the photo sheet and returns the address of the photo in it. */
export async function viewPhoto(page: Page, buttonName: string) {
  await pressByPrefix(page, buttonName);
  const url = await page.getByRole('dialog', { name: 'Photo' }).locator('img').getAttribute('src');
  await pressByPrefix(page, 'Close');
  return url ?? '';
}
