import type { Page } from '@playwright/test';
import { isAnswerableReminder } from '#/constants/notifications';
import type { AppNotificationHistory } from '#/records/appNotifications';
import { answer, fillProfile } from '../medical/steps';
import { openApi, signIn } from '../signIn';
import { banner, bell, buttonContaining, withoutMotion } from '../steps';
import { type Desk, expect, MORNING, test } from '../test';
import { answerPatchCheckIn } from '../tours/steps';

const USUAL_TIME = '2026-03-20T21:00:00+08:00';
const PILL_REMINDER = /time to take your pill.*Fri 20 Mar/;

async function start(page: Page, desk: Desk, name: string) {
  await desk.reset(MORNING);
  await signIn(page, `${name}@nolu.test`);
  if (name === 'patch') await answerPatchCheckIn(page);
  await expect(bell(page)).toBeVisible();
}

async function openReminder(page: Page) {
  await bell(page).click();
  await buttonContaining(page, /Is your next pack ready/).click();
}

test('at her usual time a push arrives and marks the bell as unread, and again if she moves it later', async ({
  page,
  desk,
}) => {
  await start(page, desk, 'pill');
  await expect(bell(page)).toHaveAccessibleName('Notifications');
  await expect.poll(desk.requestNames).toContain('PUT /user/device-tokens');
  await desk.clock(USUAL_TIME);
  await expect(banner(page)).toHaveText(PILL_REMINDER);
  await expect(bell(page)).toHaveAccessibleName('Notifications, something is new');
  await banner(page).getByRole('button', { name: 'Dismiss' }).click();

  await bell(page).click();
  await buttonContaining(page, PILL_REMINDER).click();
  await expect(buttonContaining(page, PILL_REMINDER)).toBeDisabled();
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await expect(bell(page)).toHaveAccessibleName('Notifications');

  const later = '2026-03-20T22:00:00+08:00';
  const callApi = await openApi(page, 'pill@nolu.test');
  await callApi('PUT', '/user-answers/active', { key: 'dailyAt', value: later });
  await desk.clock(later);
  await expect(banner(page)).toHaveText(PILL_REMINDER);
  await expect(bell(page)).toHaveAccessibleName('Notifications, something is new');
});

test('a switch shows what the server has after a failure, and silences the reminder once saved', async ({
  page,
  desk,
}) => {
  await start(page, desk, 'pill');
  await buttonContaining(page, 'Profile').click();
  await buttonContaining(page, /^Notifications$/).click();
  await buttonContaining(page, /^Email Notifications/).click();
  await expect(page.getByRole('switch', { name: /newsletter/ })).not.toBeChecked();
  expect(await desk.sent('PUT /user/notification-settings')).toEqual([]);
  await page.getByRole('button', { name: 'Back', exact: true }).click();

  await buttonContaining(page, /^App Notifications/).click();
  const daily = page.getByRole('switch', { name: 'Time to take or change' });
  await desk.fault({ path: '/user/notification-settings/1', status: 500 });
  await daily.click();
  await expect(page.getByRole('alert')).toBeVisible();
  await expect(daily).toBeChecked();
  await desk.endFaults();
  await desk.fault({ path: '/user/notification-settings/1', losesResponse: true, times: 3 });
  await daily.click();
  await expect(page.getByRole('alert')).toBeVisible();
  await expect(daily).not.toBeChecked();
  await desk.fault({ path: '/user/notification-settings/1', delayMs: 1000, times: 1 });
  for (const isOn of [true, false]) await daily.setChecked(isOn);
  await expect.poll(() => desk.sent('PUT /user/notification-settings')).toHaveLength(6);

  await desk.clock(USUAL_TIME);
  await page.goto('/');
  await bell(page).click();
  await expect(buttonContaining(page, /Travelling soon/)).toBeVisible();
  await expect(buttonContaining(page, PILL_REMINDER)).toHaveCount(0);
});

test('a changed answer drops the later ones, and a failed send can be repeated', async ({
  page,
  desk,
}) => {
  const back = page.getByRole('button', { name: 'Back', exact: true });
  await start(page, desk, 'patch');
  await openReminder(page);
  await buttonContaining(page, 'I’m not starting a new pack').click();
  await buttonContaining(page, 'I’m switching methods').dblclick();
  await expect(buttonContaining(page, 'Implant')).toBeVisible();
  await expect(buttonContaining(page, /^Pill$/)).toBeVisible();
  await expect(buttonContaining(page, /^Patch$/)).toHaveCount(0);
  await buttonContaining(page, 'Implant').click();
  await expect(page.getByText(/^Noted: Implant/)).toBeVisible();
  await back.click();
  await expect(buttonContaining(page, 'Implant')).toBeVisible();
  await back.click();
  await buttonContaining(page, 'I’m planning a pregnancy').click();

  await desk.fault({ path: '/user/notification-reminders', status: 500 });
  await buttonContaining(page, 'Return to app').click();
  await expect(page.getByRole('alert')).toBeVisible();
  await desk.endFaults();
  await buttonContaining(page, 'Return to app').dblclick();
  await expect(bell(page)).toBeVisible();

  const data = {
    LANDING: { index: 'SCREEN_1', data: { selectedOption: 4 } },
    RECORD_KEEPING: { index: 'SCREEN_3', data: { selectedOption: 3 } },
  };
  const sent = await desk.sent('POST /user/notification-reminders');
  expect(sent.filter(({ status }) => status === 200).map(({ body }) => body)).toEqual([{ data }]);
});

test('a refill leads to the product of her method, after a retry of the reminder', async ({
  page,
  desk,
}) => {
  await start(page, desk, 'patch');
  await desk.fault({ path: '/user/notification-reminders', status: 500 });
  await openReminder(page);
  await expect(buttonContaining(page, /^Try again/)).toBeVisible();
  await desk.endFaults();
  await buttonContaining(page, /^Try again/).click();
  await buttonContaining(page, 'I need a refill').click();
  await expect(page.getByRole('heading', { name: /Birth Control Patch/ })).toBeVisible();
  await expect(page.getByText(/^from \$\d+$/).first()).toBeVisible();
});

/** The seeded pill reminder has expired in the history, but its link still opens it. */
async function askForRefill(page: Page, desk: Desk, name: string) {
  await start(page, desk, name);
  const loaded = page.waitForResponse(/\/user\/notifications\?/);
  await bell(page).click();
  const { data }: { data: AppNotificationHistory[] } = await (await loaded).json();
  await page.goto(`/bcReminderLanding?notificationId=${data.find(isAnswerableReminder)?.id}`);
  await buttonContaining(page, 'I need a refill').click();
}

test('a refill for a user without telehealth returns to the reminder after joining', async ({
  page,
  desk,
}) => {
  await askForRefill(page, desk, 'both');
  await buttonContaining(page, 'Get Started').click();
  await page.getByRole('checkbox').click();
  await buttonContaining(page, 'Check Availability').click();
  await buttonContaining(page, 'I need a refill').click();
  await expect(page.getByRole('heading', { name: /Birth Control Pills/ })).toBeVisible();
});

async function placeOrder(page: Page) {
  const shop = page.frameLocator('iframe');
  await shop.getByRole('button', { name: 'Place order' }).click();
  await shop.getByRole('link', { name: 'Track your order' }).click();
  await expect(page.getByText('Nolu Delivery')).toBeVisible();
}

test('a refill in Singapore goes through the questionnaire to an order', async ({ page, desk }) => {
  test.slow();
  await withoutMotion(page);
  await askForRefill(page, desk, 'pill');
  await buttonContaining(page, 'Get Refill').click();
  await fillProfile(page);
  await answer(
    page,
    ['confirm your information'],
    ['last bought', 'Yes'],
    ['Which statement', "I'd like the same birth control again"],
    ['Has your health changed', 'No'],
    ['blood pressure', 'Yes', 'Between 90/60 and 139/89'],
    ['Do you smoke?', 'No'],
    ['anything else', 'No'],
    ['How many packs'],
  );
  await placeOrder(page);
});

test('a refill in the Philippines goes through the shop to an order', async ({ page, desk }) => {
  await withoutMotion(page);
  await askForRefill(page, desk, 'ph');
  await buttonContaining(page, /Mini Pills/).click();
  const shop = page.frameLocator('iframe');
  await shop.getByRole('link', { name: 'Add to cart' }).click();
  await shop.getByRole('link', { name: 'Go to checkout' }).click();
  await shop.getByLabel(/^Phone number/).fill('+639171234567');
  await placeOrder(page);
});

test('a refill in the US ends with the offer of an email', async ({ page, desk }) => {
  await askForRefill(page, desk, 'us');
  await buttonContaining(page, 'Get Started').click();
  await page.getByRole('combobox', { name: 'province' }).selectOption('Ohio');
  await page.getByRole('checkbox').click();
  await buttonContaining(page, 'Check Availability').click();
  await expect(buttonContaining(page, 'Notify Me')).toBeVisible();
});

test("an employee's refill leads to Get Care", async ({ page, desk }) => {
  await askForRefill(page, desk, 'employee');
  await expect(page.getByRole('tab', { name: 'Get Care', selected: true })).toBeVisible();
});

test("an employee's chat card opens its conversation", async ({ page, desk }) => {
  await start(page, desk, 'employee');
  const loaded = page.waitForResponse(/\/chats\/conversations\?/);
  await buttonContaining(page, 'My Inbox').click();
  const { data } = await (await loaded).json();
  await desk.post('replies', { conversationId: data[0].id, text: 'See you on Monday' });
  await page.goto('/notification?selectedCategory=History');
  await buttonContaining(page, /Reminder.*You have a new message/).press('Enter');
  await expect(page.getByText('See you on Monday').filter({ visible: true })).toBeVisible();
});
