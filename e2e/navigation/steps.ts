import type { Page } from '@playwright/test';
import type { RouteName } from '../../src/routing/routes';
import { signIn } from '../signIn';
import { expect } from '../test';
import { type FocusedState, focusedNames } from './routeTable';

/** Set by `index.ts` in builds for the local server. */
declare const nolu: {
  navigateToServed(name: string, params?: object): void;
  navigationRef: { isReady(): boolean; getRootState(): FocusedState };
};

const focusedRoutes = async (page: Page) =>
  focusedNames(
    await page.evaluate(() =>
      nolu.navigationRef.isReady() ? nolu.navigationRef.getRootState() : undefined,
    ),
  );

const QUICKLY = { intervals: [20, 50, 100] };

/** Fails unless the route has the focus and has loaded. A crash leaves no route focused. */
export async function expectRoute(page: Page, name: RouteName) {
  await expect.poll(() => focusedRoutes(page), QUICKLY).toContain(name);
  await expect(page.getByRole('progressbar', { name: 'Loading' }), name).toHaveCount(0);
  expect(await focusedRoutes(page)).toContain(name);
}

export const navigateTo = (page: Page, name: RouteName, params?: object) =>
  page.evaluate((args) => nolu.navigateToServed(args.name, args.params), { name, params });

export async function openRoute(page: Page, name: RouteName, params?: object) {
  await navigateTo(page, name, params);
  await expectRoute(page, name);
}

/** Signs in a seeded account and waits for its first page. */
export async function startAs(page: Page, account: string) {
  await page.emulateMedia({ reducedMotion: 'reduce' });
  await signIn(page, `${account}@nolu.test`);
  await expect.poll(async () => (await focusedRoutes(page))[0]).toMatch(/^(?!STACK_AUTH)/);
}
