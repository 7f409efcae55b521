import { openRoute, startAs } from '../navigation/steps';
import { openSignedIn, signIn } from '../signIn';
import { holdRequests } from '../steps';
import { expect, test } from '../test';

test('an outdated app only links to the store', async ({ page, desk }) => {
  await desk.minVersion('99.0.0');
  await page.context().route('https://nolu.example.com/**', (route) => route.fulfill());
  await page.goto('/');
  await expect(page.getByRole('heading', { name: "We're Better than Ever" })).toBeVisible();
  const store = page.waitForEvent('popup');
  await page.getByRole('button', { name: 'Update New Version' }).click();
  await expect(await store).toHaveURL(/android$/);
});

test('start-up waits until the server is reachable', async ({ page, desk }) => {
  const notice = page.getByText('No Internet Connection');
  await desk.network(false);
  const probe = page.waitForResponse('**/reachable');
  await page.goto('/');
  await probe;
  await page.context().setOffline(true);
  await page.getByRole('button', { name: 'Try Again' }).click();
  await expect(notice).toBeVisible();

  await page.context().setOffline(false);
  await expect(notice).toBeHidden();
  // Sent ahead, while the connection was being checked.
  expect(await desk.requestNames()).toEqual(['GET /app-settings']);
  await desk.network(true);
  await expect(page.getByText('Welcome to Nolu').first()).toBeVisible();
});

test('she can sign in where the browser blocks site data', async ({ page }) => {
  await page.addInitScript(() => {
    for (const name of ['localStorage', 'sessionStorage', 'indexedDB']) {
      Object.defineProperty(window, name, {
        get() {
          throw new DOMException('Access is denied for this document.', 'SecurityError');
        },
      });
    }
  });
  await signIn(page, 'pill@nolu.test');
  await expect(page.getByText('Protected').first()).toBeVisible();
});

test('a connection that is lost during the start leaves her signed in', async ({ page }) => {
  const notice = page.getByText('No Internet Connection');
  const release = await holdRequests(page, 'GET', /app-settings/);
  const probe = page.waitForResponse('**/reachable');
  await openSignedIn(page, 'pill@nolu.test');
  await probe;
  await page.context().setOffline(true);
  await expect(notice).toBeVisible();
  release();
  await page.context().setOffline(false);
  await expect(page.getByText('Protected').first()).toBeVisible();
});

test('a sign-out in another tab ends a slow start', async ({ page }) => {
  await holdRequests(page, 'POST', /\/auth(\?|$)/);
  await openSignedIn(page, 'pill@nolu.test');
  await page.locator('.waiting[style]').waitFor();
  const otherTab = await page.context().newPage();
  await otherTab.goto('/favicon.svg');
  await otherTab.evaluate(() => localStorage.clear());
  await expect(page.getByText('Welcome to Nolu').first()).toBeVisible();
});

test('a local server needs no connection', async ({ page }) => {
  await page.addInitScript(() => {
    Object.defineProperty(navigator, 'onLine', { get: () => false });
  });
  await startAs(page, 'pill');
  await expect(page.getByText('No Internet Connection')).toBeHidden();
});

test('a lost connection keeps what she has typed', async ({ page }) => {
  const notice = page.getByText('No Internet Connection');
  await startAs(page, 'pill');
  await openRoute(page, 'SCREEN_PERSONAL_INFO');
  const name = page.getByRole('textbox', { name: 'Preferred Name' });
  await name.fill('Ann');
  await page.context().setOffline(true);
  await expect(notice).toBeVisible();
  await page.context().setOffline(false);
  await expect(notice).toBeHidden();
  await expect(name).toHaveValue('Ann');
});

test('a crash shows the error page, and "Try Again" restarts the app', async ({ page }) => {
  await page.goto('/');
  await page.route('**/accountScreens-*.js', (route) => route.abort());
  await page.getByRole('button', { name: 'Continue' }).click();
  await expect(page.getByText('Oops, Something Went Wrong')).toBeVisible();
  await page.unroute('**/accountScreens-*.js');
  await page.getByRole('button', { name: 'Try Again' }).click();
  await page.getByRole('button', { name: 'Continue' }).click();
  await expect(page.getByRole('textbox', { name: 'Email Address' })).toBeVisible();
});

test('a page that was left open over a new version reloads', async ({ page, address }) => {
  await page.goto('/');
  const isRemoved = /accountScreens-.*js/;
  await page.route(isRemoved, (route) => route.fulfill({ status: 404 }));
  await page.route(`${address}/`, async (route) => {
    await route.fulfill({ contentType: 'text/html', body: 'The new version' });
    await page.unrouteAll();
  });
  const reload = page.waitForEvent('load');
  await page.getByRole('button', { name: 'Continue' }).click();
  await reload;
  await page.getByRole('button', { name: /^(Continue|Sign In)$/ }).click();
  await expect(page.getByRole('textbox', { name: 'Email Address' })).toBeVisible();
});

test('a link with a malformed percent-escape still opens the app', async ({ page }) => {
  for (const link of ['/topicDetail/100%zz', '/signin?from=100%zz']) {
    await page.goto(link);
    await expect(page.getByRole('button', { name: /^(Continue|Sign In)$/ })).toBeVisible();
  }
});
