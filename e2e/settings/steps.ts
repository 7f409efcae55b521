import type { Page } from '@playwright/test';
import { PHOTO } from '../../server/uploads/testUpload';
import { signIn } from '../signIn';

/** A text matches the start of the button's name, since a row's name ends in its value. */
export const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name: typeof name === 'string' ? new RegExp(`^${name}`) : name });
export const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });

export async function press(page: Page, ...names: (string | RegExp)[]) {
  for (const name of names) await button(page, name).click();
}

/** Signs in and presses the given rows, starting in the profile menu. */
export async function openSettings(page: Page, email: string, ...rows: (string | RegExp)[]) {
  await page.emulateMedia({ reducedMotion: 'reduce' });
  await signIn(page, email);
  await press(page, 'Profile', ...rows);
}

export async function uploadPhoto(page: Page, buttonName: string) {
  const chooser = page.waitForEvent('filechooser');
  await press(page, buttonName, 'Photo library');
  await (await chooser).setFiles({ name: 'my photo.png', mimeType: 'image/png', buffer: PHOTO });
}

/** Opens the photo sheet and returns the address of the photo in it. */
export async function viewPhoto(page: Page, buttonName: string) {
  await press(page, buttonName);
  const url = await page.getByRole('dialog', { name: 'Photo' }).locator('img').getAttribute('src');
  await press(page, 'Close');
  return url ?? '';
}
