import type { Page } from '@playwright/test';
import { expectAccessible } from '../access';
import { signIn } from '../signIn';
import { openTab, passTime, showApp } from '../steps';
import { expect, MORNING, test } from '../test';

const tabsOf = (page: Page) => page.getByRole('tablist').last().getByRole('tab');

const OTHER_TABS = [
  ['Insights', 'Daily tips'],
  ['Dr Chat', 'Buy more'],
  ['Community', 'Periods'],
  ['Telehealth', 'Profile'],
] as const;

test('Home has Today and Journey, and keeps its page while another tab is open', async ({
  page,
}) => {
  await signIn(page, 'pill@nolu.test');
  await expect(tabsOf(page)).toHaveText(['Home', 'Insights', 'Dr Chat', 'Community', 'Telehealth']);
  await openTab(page, 'Journey');
  await expect(page.getByText('My Journey')).toBeVisible();

  await openTab(page, 'Community');
  await expect(page.getByRole('heading', { name: 'My Feed' })).toBeVisible();
  // The community has a Home tab of its own, above the tab bar.
  await page.getByRole('tab', { name: 'Home' }).last().click();
  await page.getByRole('button', { name: 'Profile' }).click();
  await expect(page.getByText('pill@nolu.test')).toBeVisible();
  await page.goBack();
  await expect(page.getByText('My Journey')).toBeVisible();
});

test('the Tab key skips the pages of the other tabs', async ({ page }) => {
  await signIn(page, 'pill@nolu.test');
  await openTab(page, 'Journey');
  await expect(page.getByText('My Journey')).toBeVisible();
  await openTab(page, 'Today');
  for (const [tab, control] of OTHER_TABS) {
    await openTab(page, tab);
    await expect(page.getByRole('button', { name: control }).first()).toBeVisible();
  }
  await page.getByRole('tab', { name: 'Home' }).last().click();
  await expectAccessible(page);

  await page.getByRole('button', { name: "Let's chat" }).first().focus();
  await page.keyboard.press('Tab');
  await expect(page.getByRole('tab', { name: 'Home' })).toBeFocused();
});

test('the greeting follows the time, in view and on return to the foreground', async ({
  page,
  desk,
}) => {
  // With the server on real time, only this test shifts the browser's clock.
  await desk.reset();
  await page.clock.install({ time: '2026-03-19T21:00:00+08:00' });
  await signIn(page, 'pill@nolu.test');
  await expect(page.getByText('Good Evening')).toBeVisible();
  await showApp(page, 'hidden');
  await page.clock.setSystemTime(MORNING);
  await showApp(page, 'visible');
  await expect(page.getByText('Good Morning')).toBeVisible();
  await passTime(page, '04:00:00');
  await expect(page.getByText('Good Afternoon')).toBeVisible();
});

test('an employee gets the employer edition with the trackers', async ({ page }) => {
  await signIn(page, 'employee@nolu.test');
  await expect(tabsOf(page)).toHaveText(['Home', 'Get Care', 'Insights', 'Trackers', 'Community']);
  await openTab(page, 'Trackers');
  await expect(page.getByRole('tab', { name: 'Journey' })).toBeVisible();
});

test('a link opens the live chat but cannot send a message', async ({ page, desk }) => {
  await signIn(page, 'pill@nolu.test');
  await expect(page.getByRole('button', { name: 'Log', exact: true })).toBeVisible();
  await page.goto('/today?shouldDisplayLiveChat=true&liveChatMessage=Send%20me%20my%20record');
  const calls = async () =>
    (await desk.calls()).filter(({ service }) => service === 'liveChat').map(({ call }) => call);
  await expect.poll(calls).toContain('showConversations');
  expect(await calls()).not.toContain('sendMessage');
});
