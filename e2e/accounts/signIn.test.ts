import type { Page } from '@playwright/test';
import { SEED_PASSWORD } from '../../server/accounts/seeds';
import { addDays } from '../../server/time/days';
import { signIn, submitSignIn } from '../signIn';
import { holdRequests, press, showApp } from '../steps';
import { expect, MORNING, test } from '../test';

const home = (page: Page) => page.getByRole('tab', { name: 'Home' });
const firstPage = (page: Page) => page.getByRole('button', { name: 'Continue' });
const savedToken = (page: Page) => page.evaluate(() => localStorage.getItem('ACCESS_TOKEN'));

test('the session survives a reload and is refreshed before it expires', async ({ page, desk }) => {
  await signIn(page, 'pill@nolu.test');
  await expect(home(page)).toBeVisible();
  await page.reload();
  await expect(home(page)).toBeVisible();
  expect(await desk.requestNames()).not.toContain('POST /auth/token');

  const before = await savedToken(page);
  const inTwoMonths = addDays(new Date(MORNING), 70);
  await desk.clock(inTwoMonths.toISOString());
  await page.reload();
  await expect(home(page)).toBeVisible();
  expect(await desk.requestNames()).toContain('POST /auth/token');
  await expect.poll(() => savedToken(page)).not.toBe(before);
});

test('a wrong password shows an error and keeps the input', async ({ page }) => {
  await page.goto('/signin');
  await submitSignIn(page, 'pill@nolu.test', 'Nolu124!');
  await expect(page.getByRole('alert')).toHaveText(
    'The email address or the password is not right',
  );
  await expect(page.getByRole('textbox', { name: 'Email Address' })).toHaveValue('pill@nolu.test');
  await expect(page.getByRole('textbox', { name: 'Password' })).toHaveValue('Nolu124!');
});

test('an unresponsive push service does not block sign-in', async ({ page }) => {
  await holdRequests(page, 'PUT', /device-tokens/);
  await signIn(page, 'pill@nolu.test');
  await expect(home(page)).toBeVisible();
});

test('sign-in fails if the user record cannot be loaded, and can be retried', async ({
  page,
  desk,
}) => {
  await desk.fault({ path: '/v1/auth?', status: 500, times: 1 });
  await signIn(page, 'pill@nolu.test');
  await expect(page.getByRole('alert')).toHaveText('Something went wrong, please try again later');
  await page.getByRole('button', { name: 'Sign In', exact: true }).click();
  await expect(home(page)).toBeVisible();
});

test('a page that "Back" brings back from memory shows nothing of hers after a sign-out', async ({
  page,
}) => {
  await signIn(page, 'pill@nolu.test');
  await expect(home(page)).toBeVisible();
  // The tests' browser keeps no page in memory.
  const comeBack = () =>
    page.evaluate(() => dispatchEvent(new PageTransitionEvent('pageshow', { persisted: true })));
  await page.evaluate(() => {
    dispatchEvent(new PageTransitionEvent('pagehide', { persisted: true }));
    Object.assign(globalThis, { isSamePage: true });
  });
  await comeBack();
  await expect(home(page)).toBeVisible();
  expect(await page.evaluate(() => 'isSamePage' in globalThis)).toBe(true);

  await page.evaluate(() => localStorage.clear());
  await comeBack();
  await expect(firstPage(page)).toBeVisible();
});

test('a session revoked by the server signs out once', async ({ page, desk }) => {
  await signIn(page, 'pill@nolu.test');
  await expect(home(page)).toBeVisible();
  // The open page may still send requests, and would sign out as well.
  await page.goto('about:blank');
  await desk.endSessions();
  await page.goto('/');
  await expect(firstPage(page)).toBeVisible();
  await expect.poll(() => savedToken(page)).toBeNull();
  expect(await desk.sent('POST /auth/logout')).toHaveLength(1);
});

test('a dead session keeps the later sign-in of another tab', async ({ page }) => {
  await signIn(page, 'pill@nolu.test');
  await expect(home(page)).toBeVisible();
  const otherTab = await page.context().newPage();
  await otherTab.goto('/');
  await expect(home(otherTab)).toBeVisible();
  await otherTab.evaluate(() => localStorage.setItem('ACCESS_TOKEN', 'later'));

  await page.route('**/api/v1/**', (route) => route.fulfill({ status: 401, json: {} }));
  // Not by a press: the app may already have sent a request of its own, and signed out.
  await showApp(page, 'hidden');
  await showApp(page, 'visible');
  await expect(firstPage(page)).toBeVisible();
  expect(await savedToken(otherTab)).toBe('later');
});

test('a deactivated account is told so', async ({ page }) => {
  await page.route('**/v1/auth?*', async (route) => {
    const response = await route.fetch();
    const { data, ...rest } = await response.json();
    await route.fulfill({ response, json: { ...rest, data: { ...data, isActive: false } } });
  });
  await signIn(page, 'pill@nolu.test');
  await expect(page.getByRole('alert')).toContainText('This account has been deactivated');
});

/** The API's addresses that the page has loaded, which any script in it can list. */
const requestedUrls = (page: Page) =>
  page.evaluate(() => {
    const urls = performance.getEntriesByType('resource').map(({ name }) => name);
    return urls.filter((url) => url.includes('/api/'));
  });

/** The responses that the browser's cache still holds. */
const cachedResponses = (page: Page, urls: string[]) =>
  page.evaluate(async (requested) => {
    const responses = requested.map((url) =>
      fetch(url, { cache: 'only-if-cached', mode: 'same-origin' }),
    );
    const results = await Promise.allSettled(responses);
    return results.filter(({ status }) => status === 'fulfilled');
  }, urls);

test('sign-out leaves no data for the next user', async ({ page, desk }) => {
  await signIn(page, 'pill@nolu.test');
  await expect(page.getByText('Hi Mei Tan')).toBeVisible();
  expect(await page.evaluate(() => localStorage.getItem('USER'))).not.toMatch(/Mei|PILL/);
  const requested = await requestedUrls(page);
  expect(requested.length).toBeGreaterThan(5);
  await page.getByRole('button', { name: 'Profile' }).click();
  await page.getByRole('button', { name: 'Logout' }).click();

  await firstPage(page).click();
  const stored = await page.evaluate(() => Object.keys(localStorage));
  expect(stored).not.toEqual(expect.arrayContaining([expect.stringMatching(/USER$|dailyRem/)]));
  expect(await savedToken(page)).toBeNull();
  expect((await requestedUrls(page)).join()).not.toContain('protection-status');
  expect(await cachedResponses(page, requested)).toEqual([]);
  await expect
    .poll(async () => (await desk.calls()).map(({ call, args }) => [call, ...args]))
    .toEqual(
      expect.arrayContaining([
        ['logout'],
        ['resetUser'],
        // Her method, among others, which would go with every later event.
        ['setDefaultEventParameters', null],
      ]),
    );

  await page.getByRole('textbox', { name: 'Email Address' }).fill('period@nolu.test');
  await page.getByRole('button', { name: 'Continue with Email' }).click();
  await page.getByRole('textbox', { name: 'Password' }).fill(SEED_PASSWORD);
  await page.getByRole('button', { name: 'Sign In', exact: true }).click();
  await expect(page.getByText('Hi Aisha Tan')).toBeVisible();
  await page.getByRole('button', { name: 'Profile' }).click();
  await expect(page.getByText('period@nolu.test')).toBeVisible();
  await expect(page.getByText(/Mei|pill@/)).toHaveCount(0);
});

test('an incomplete profile must be completed first', async ({ page, desk }) => {
  const api = '/main/1.9.1/api/v1/auth';
  const lacking = { needUpdateProfile: true };
  const credentials = { username: 'pill@nolu.test', password: SEED_PASSWORD };
  const signedIn = await (await page.request.post(`${api}/login`, { data: credentials })).json();
  const headers = { authorization: `Bearer ${signedIn.data.token}` };
  const user = await (await page.request.post(api, { headers, data: {} })).json();
  Object.assign(signedIn.data.user, lacking);
  Object.assign(user.data, lacking);
  await desk.fault({ path: '/auth/login?', times: 1, status: 200, body: signedIn });
  await desk.fault({ path: '/v1/auth?', times: 1, status: 200, body: user });

  await signIn(page, 'pill@nolu.test');
  await expect(page.getByRole('textbox', { name: 'First Name' })).toHaveValue('Mei');
  await expect(page.getByRole('textbox', { name: /password/i })).toHaveCount(0);
  await page.getByRole('checkbox').click();
  await page.getByRole('button', { name: 'Sign Up' }).click();
  await expect(home(page)).toBeVisible();
});

test('an unverified user can resend the verification link', async ({ page, desk }) => {
  await signIn(page, 'unverified@nolu.test');
  await page.getByRole('button', { name: 'Did not receive the link?' }).click();
  await expect(page.getByText('An email verification link has been sent')).toBeVisible();
  expect(await desk.mails()).toMatchObject([{ to: 'unverified@nolu.test' }]);
});

test('a deep link waits until the temporary password is replaced', async ({ page }) => {
  await signIn(page, 'temp@nolu.test');
  await page.getByRole('heading', { name: 'Set new password' }).waitFor();
  await page.goto('/insight');
  await page.getByRole('textbox', { name: 'Password', exact: true }).fill('Mine123!');
  await page.getByRole('textbox', { name: 'Confirm password' }).fill('Mine123!');
  await page.getByRole('button', { name: 'Proceed' }).click();
  await expect(page.getByRole('tab', { name: 'Insights', selected: true })).toBeVisible();
});

test('a temporary password must be replaced, or the user signs out', async ({ page }) => {
  await signIn(page, 'temp@nolu.test');
  await page.getByRole('heading', { name: 'Set new password' }).waitFor();
  await page.getByRole('button', { name: 'Back' }).click();
  await submitSignIn(page, 'temp@nolu.test');

  await expect(page.getByRole('heading', { name: 'Set new password' })).toBeVisible();
  await page.getByRole('textbox', { name: 'Password', exact: true }).fill('Mine123!');
  await page.getByRole('textbox', { name: 'Confirm password' }).fill('Mine123!');
  await page.getByRole('button', { name: 'Proceed' }).click();
  await expect(home(page)).toBeVisible();
});

test('a new employee who tracks nothing is led to the choice of a method', async ({ page }) => {
  await signIn(page, 'temp@nolu.test');
  await page.getByRole('heading', { name: 'Set new password' }).waitFor();
  await page.getByRole('textbox', { name: 'Password', exact: true }).fill('Mine123!');
  await page.getByRole('textbox', { name: 'Confirm password' }).fill('Mine123!');
  await page.getByRole('button', { name: 'Proceed' }).click();
  await page.getByRole('tab', { name: 'Trackers' }).click();
  await page.getByRole('dialog').getByRole('button', { name: 'Continue' }).click();
  await page.getByRole('button', { name: 'Save' }).click();
  await expect(page.getByRole('heading', { name: 'My primary' })).toBeVisible();
});

test('the slides keep their place in a resized window and under the next screen', async ({
  page,
}) => {
  await page.emulateMedia({ reducedMotion: 'reduce' });
  await page.goto('/');
  await page.getByRole('group', { name: 'What Nolu does' }).press('ArrowRight');
  const second = page.getByText(/^Track symptoms/);
  await expect(second).toBeInViewport({ ratio: 1 });
  await page.setViewportSize({ width: 360, height: 640 });
  await expect(second).toBeInViewport({ ratio: 1 });
  await press(page, 'Continue', 'Back');
  await expect(second).toBeInViewport({ ratio: 1 });
});
