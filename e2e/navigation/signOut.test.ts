import type { WebSocket } from '@playwright/test';
import { pressByPrefix } from '../settings/steps';
import { submitSignIn } from '../signIn';
import { banner, press } from '../steps';
import { expect, test } from '../test';
import { expectRoute, navigateTo, openRoute, startAs } from './steps';

test('the next user gets no response, push, channel or stored value of the first', async ({
  page,
  desk,
}) => {
  const channels = new Map<string, WebSocket>();
  const openChannels = () =>
    [...channels].filter(([, socket]) => !socket.isClosed()).map(([name]) => name);
  page.on('websocket', (socket) => {
    socket.on('framesent', ({ payload }) => {
      const [name] = String(payload).match(/private-[^"]+/) ?? [];
      if (name) channels.set(name, socket);
    });
  });
  const pushTo = (email: string) => desk.post('push', { email, title: 'Time for your pill' });

  await startAs(page, 'pill');
  await openRoute(page, 'SCREEN_TELEHEALTH_ORDER_WOOCOMMERCE');
  await openRoute(page, 'SCREEN_STUDENT_ADVERTISING_LANDING_FIRST', { forceInteraction: 'spring' });
  await openRoute(page, 'SCREEN_CONVERSATION', { conversationId: 1 });
  await pushTo('pill@nolu.test');
  await expect(banner(page)).toBeVisible();
  await expect.poll(openChannels).toHaveLength(4);
  const firstChannels = openChannels();

  // Her country change is still under way when her sign-in ends.
  await page.route('**/user/countries*', () => undefined);
  await openRoute(page, 'SCREEN_PERSONAL_SETTING');
  await pressByPrefix(page, 'Country Singapore');
  await page.getByRole('combobox', { name: 'Country' }).selectOption('Japan');
  await pressByPrefix(page, 'Change country');
  const cancelled = page.waitForEvent('requestfailed', (request) =>
    request.url().includes('/user/countries'),
  );
  await desk.endSessions();
  await navigateTo(page, 'SCREEN_LIST_CONVERSATIONS');
  await cancelled;
  await expectRoute(page, 'SCREEN_BOARDING');

  await openRoute(page, 'SCREEN_SIGN_IN');
  await submitSignIn(page, 'period@nolu.test');
  await expect(page.getByText('Hi Aisha')).toBeVisible();
  await expect.poll(openChannels).toHaveLength(3);
  expect(firstChannels.filter((name) => openChannels().includes(name))).toEqual([]);
  await expect(banner(page).or(page.getByRole('alertdialog'))).toHaveCount(0);

  const stored = await page.evaluate(() => JSON.stringify([localStorage, sessionStorage]));
  // The id of period@.
  expect(stored).toMatch(/USER\W+id\W+4\b/);
  expect(stored).not.toMatch(/pill@|Mei|FORCE_INTERACTION/);
  expect(await page.context().cookies()).toEqual([]);

  // A push with the same text is shown again, to the next user.
  await pushTo('period@nolu.test');
  await expect(banner(page)).toBeVisible();
});

test('signing out in one tab signs out the others', async ({ page }) => {
  await startAs(page, 'pill');
  const otherTab = await page.context().newPage();
  await otherTab.goto('/');
  await expect(otherTab.getByText('Hi Mei')).toBeVisible();
  await press(page, 'Profile', 'Logout');
  await expectRoute(page, 'SCREEN_BOARDING');
  await expectRoute(otherTab, 'SCREEN_BOARDING');
});
