import type { Page } from '@playwright/test';
import { draftTopic, titleField } from '../community/steps';
import { signIn } from '../signIn';
import { banner, bell, openTab, press } from '../steps';
import { expect, test } from '../test';

const email = 'pill@nolu.test';

const insightsTab = (page: Page) => page.getByRole('tab', { name: 'Insights' });

async function openToday(page: Page) {
  await signIn(page, email);
  await expect(bell(page)).toBeVisible();
}

test('a tapped push opens its page, even with an unreadable history', async ({ page, desk }) => {
  await openToday(page);
  const deeplink = `noluapp://?link=${encodeURIComponent('noluapp://insight?country=SG')}`;
  const data = { deeplink, notificationHistory: '{"id":' };
  await desk.post('push', { email, title: 'New insights', body: 'Read them now', data });
  await banner(page)
    .getByRole('button', { name: /New insights/ })
    .click();
  await expect(insightsTab(page)).toHaveAttribute('aria-selected', 'true');
  await expect(banner(page)).toHaveCount(0);

  await openTab(page, 'Home');
  await page.getByRole('button', { name: 'Profile' }).click();
  await desk.post('push', {
    email,
    title: 'For the Philippines',
    data: { deeplink: 'noluapp://telehealth?country=PH', notificationHistory: '{"id":7}' },
  });
  await banner(page)
    .getByRole('button', { name: /For the Philippines/ })
    .click();
  await expect(page.getByRole('tab', { name: 'Home' })).toHaveAttribute('aria-selected', 'true');
  await expect
    .poll(async () => (await desk.sent('POST /users/aware-notifs')).map(({ body }) => body))
    .toEqual([{ unread: false, notificationHistoryId: 7 }]);
});

test('a tapped reminder closes a half-written topic without a question, and keeps its draft', async ({
  page,
  desk,
}) => {
  await draftTopic(page, 'Snacks for day one');
  const data = { deeplink: 'noluapp://today' };
  await desk.post('push', { email, title: 'Time to take your pill', data });
  await press(page, 'Time to take your pill', 'Log', 'Close');
  await openTab(page, 'Community');
  await press(page, 'Start a new topic');
  await expect(titleField(page)).toHaveValue('Snacks for day one');
});

test('an untapped push marks the bell as unread, and a silent one reloads the status', async ({
  page,
  desk,
}) => {
  await signIn(page, 'both@nolu.test');
  await expect(bell(page)).toHaveAccessibleName('Notifications');
  const send = (push: object) => desk.post('push', { email: 'both@nolu.test', ...push });
  await send({
    title: 'News',
    data: { deeplink: 'noluapp://notification?selectedCategory=History' },
  });
  await banner(page).getByRole('button', { name: 'Dismiss' }).click();
  await expect(bell(page)).toHaveAccessibleName('Notifications, something is new');

  const reloaded = page.waitForRequest(/protection-status/);
  await send({ data: { deeplink: 'noluapp://today?reload=fetchProtectionStatuses' } });
  await reloaded;
  await expect(banner(page)).toHaveCount(0);
});

test('a push that arrives under a dialog is shown when the dialog has closed', async ({
  page,
  desk,
}) => {
  await page.clock.install();
  const connecting = page.waitForEvent('websocket');
  await openToday(page);
  await press(page, 'Log');
  const arrived = (await connecting).waitForEvent('framereceived', ({ payload }) =>
    payload.includes('Good news'),
  );
  await desk.post('push', { email, title: 'Good news' });
  await arrived;
  await page.clock.fastForward(10_000);
  await press(page, 'Close');
  await banner(page).getByRole('button', { name: 'Dismiss' }).click();
  await expect(banner(page)).toHaveCount(0);
});

test('notifications for one page share a banner, which covers no control', async ({
  page,
  desk,
}) => {
  await openToday(page);
  await desk.post('push', { email, title: 'Connected' });
  await press(page, 'Dismiss', 'Profile');
  for (const name of ['MapleLatte', 'LunaRuns', 'FernAndIvy']) {
    const data = { deeplink: `noluapp://communityNotification?id=${name}` };
    await desk.post('push', { email, title: 'Nolu Community', body: `${name} replied`, data });
  }
  await desk.post('push', { email, title: 'Good news' });
  await expect(banner(page)).toHaveText(/FernAndIvy replied.*and 2 more/);
  await press(page, 'Back');
  await openTab(page, 'Insights');
  await press(page, 'Dismiss');
  await expect(banner(page)).toHaveText('Good news');
});

test('events arrive before and after a cut connection, which closes at sign-out', async ({
  page,
  desk,
}) => {
  let openSockets = 0;
  page.on('websocket', (socket) => {
    openSockets += 1;
    socket.on('close', () => {
      openSockets -= 1;
    });
  });
  await openToday(page);
  await desk.post('push', { email, title: 'Before' });
  await banner(page).filter({ hasText: 'Before' }).getByRole('button', { name: 'Dismiss' }).click();

  await desk.post('disconnect');
  await desk.post('push', { email, title: 'During' });
  await expect(banner(page)).toHaveText(/During/, { timeout: 15_000 });
  expect(openSockets).toBe(1);

  await banner(page).getByRole('button', { name: 'Dismiss' }).click();
  await page.getByRole('button', { name: 'Profile' }).click();
  await page.getByRole('button', { name: /log ?out/i }).click();
  await expect.poll(() => openSockets).toBe(0);
});

test('a refused channel stays silent, and a failed authorisation is repeated', async ({
  page,
  desk,
}) => {
  const attempts = { refused: 0, failed: 0 };
  await page.route('**/realtime/auth', (route) => {
    const form = route.request().postData() ?? '';
    if (form.includes('private-user.')) {
      attempts.refused += 1;
      return route.continue({ postData: form.replace(/\d+$/, '999') });
    }
    if (form.includes('local-push') && attempts.failed++ === 0) return route.abort();
    return route.continue();
  });
  await openToday(page);
  await desk.post('push', { email, title: 'Still here' });
  await expect(banner(page)).toHaveText(/Still here/, { timeout: 15_000 });
  expect(attempts).toEqual({ refused: 1, failed: 2 });
  await expect(page.getByRole('alert')).toHaveCount(0);
});

test('a wrapped link with a broken escape opens its page at launch', async ({ page, address }) => {
  await openToday(page);
  await page.goto(`/?link=${encodeURIComponent(`${address}/insight?from=`)}%E0%A4%A`);
  await expect(insightsTab(page)).toHaveAttribute('aria-selected', 'true');
});

for (const [account, conversationId] of [
  ['pill', 2],
  ['employee', 7],
] as const) {
  test(`the push for a reply opens its conversation: ${account}`, async ({ page, desk }) => {
    const connecting = page.waitForEvent('websocket');
    await signIn(page, `${account}@nolu.test`);
    await connecting;
    await desk.post('replies', { conversationId, text: 'Your results are in.' });
    await expect(banner(page)).not.toContainText('results');
    await banner(page)
      .getByRole('button', { name: /new message/ })
      .click();
    await expect(page.getByRole('list', { name: 'Messages' })).toContainText(
      'Your results are in.',
    );
  });
}
