import type { Locator, Page } from '@playwright/test';
import { PHOTO } from '../server/uploads/testUpload';

type Name = string | RegExp;

export const button = (scope: Page | Locator, name: Name) =>
  scope.getByRole('button', { name, exact: true });

/** For a button whose name also holds a description or a value. */
export const buttonContaining = (page: Page, name: Name) => page.getByRole('button', { name });

/** Presses buttons in turn, by their exact names. */
export async function press(scope: Page | Locator, ...names: Name[]) {
  for (const name of names) await button(scope, name).click();
}

/**
 * For tests that turn pages quickly: a press that scrolls to its button would interrupt a moving page. Also for those
 * that press something in a frame: while that moves, Playwright can't see whether it is covered.
 */
export const withoutMotion = (page: Page) => page.emulateMedia({ reducedMotion: 'reduce' });

export const openTab = (page: Page, name: string) => page.getByRole('tab', { name }).click();

export const bell = (page: Page) => button(page, /^Notifications/);

/** Holds back the page's requests of that kind until the returned function is called. */
export async function holdRequests(page: Page, method: string, url: RegExp) {
  let release: () => void = () => undefined;
  const isReleased = new Promise<void>((resolve) => {
    release = resolve;
  });
  await page.route(url, async (route) => {
    if (route.request().method() === method) await isReleased;
    await route.fallback();
  });
  return release;
}

/** Sends the app to the background or foreground. */
export const showApp = (page: Page, state: DocumentVisibilityState) =>
  page.evaluate((value) => {
    Object.defineProperty(document, 'visibilityState', { value, configurable: true });
    document.dispatchEvent(new Event('visibilitychange'));
  }, state);

/** How long no request may start, as in Playwright's "networkidle", which comes only once for each page load. */
const QUIET_MS = 500;

/** Waits until the page's requests have been answered, and those that followed them. */
export async function whenNothingLoads(page: Page) {
  const requests = await page.requests();
  await Promise.all(requests.map((request) => request.response()));
  await page.waitForTimeout(QUIET_MS);
  if ((await page.requests()).at(-1) !== requests.at(-1)) await whenNothingLoads(page);
}

/** Moves the page's clock forward. A request that is still loading would time out. */
export async function passTime(page: Page, time: number | string) {
  await whenNothingLoads(page);
  await page.clock.fastForward(time);
}

/** A push that arrives while the app is open. */
export const banner = (page: Page) => page.getByRole('status', { name: 'Notification' });

export const messages = (page: Page) => page.getByRole('list', { name: 'Messages' });

export const composer = (page: Page) => page.getByRole('textbox', { name: 'Message' });

/** Picks a photo in the file chooser that `open` opens. */
export async function choosePhoto(
  page: Page,
  open: () => Promise<unknown>,
  buffer = PHOTO,
  mimeType = 'image/png',
) {
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), open()]);
  await chooser.setFiles({ name: 'my photo.png', mimeType, buffer });
}

/** Presses where the control was, each time after one of these pauses. */
export async function pressOn(control: Locator, pauses: number[], isTouch = false) {
  const page = control.page();
  await control.click({ trial: true });
  const { x = 0, y = 0, width = 0, height = 0 } = { ...(await control.boundingBox()) };
  const pointer = isTouch ? page.touchscreen : page.mouse;
  const place = [x + width / 2, y + height / 2] as const;
  for (const pause of pauses) {
    await page.waitForTimeout(pause);
    await ('tap' in pointer ? pointer.tap(...place) : pointer.click(...place));
  }
}
