import type { Page } from '@playwright/test';
import { doubleTextSize } from '../access';
import { CRAMP_KIT, LATE_PILL, openCommunity, topicRow } from '../community/steps';
import { openSignedIn } from '../signIn';
import { button, buttonContaining, openTab, press, pressOn, withoutMotion } from '../steps';
import { type Desk, expect, test } from '../test';
import { startAfter } from '../tours/steps';

/** Presses the same place again once the first press has opened something. */
const SLOWLY = [0, 700];

async function openHistory(page: Page, email: string, name: string) {
  await withoutMotion(page);
  await openSignedIn(page, email);
  await openTab(page, 'Journey');
  await press(page, name);
}

async function expectNoneSent(desk: Desk, ...names: string[]) {
  for (const name of names) expect(await desk.sent(name)).toEqual([]);
}

test('a second press on "…" closes the row again', async ({ page, desk }) => {
  await openHistory(page, 'pill@nolu.test', 'View / edit log history');
  const log = 'Pill Taken, 18-03-26 09:02 PM';
  const show = button(page, `Show actions for ${log}`);
  for (const isTouch of [false, true]) {
    // A second tap after 400 ms is ignored, and the row stays open.
    for (const pause of isTouch ? [700, 1000] : [400, 700, 1000]) {
      await pressOn(show, [0, pause], isTouch);
      await expect(show).toBeVisible();
    }
  }
  await expectNoneSent(desk, 'DELETE /activity-logs');

  await press(page, `Show actions for ${log}`, `Delete ${log}`);
  await expect(page.getByText('Deleted: Pill Taken, 18 Mar - 9:02 PM')).toBeVisible();
});

test('a second press on "Edit" does not delete the log', async ({ page, desk }) => {
  await openHistory(page, 'pill@nolu.test', 'View / edit log history');
  const log = 'New Pack, 09-03-26 09:05 PM';
  const show = button(page, `Show actions for ${log}`);
  await show.evaluate((row) => row.scrollIntoView({ block: 'end' }));
  await show.click();
  await pressOn(button(page, `Edit ${log}`), SLOWLY);
  await expect(button(page, 'Delete this log')).toBeVisible();
  await expectNoneSent(desk, 'DELETE /activity-logs');
});

test('a second press on "Delete" does not answer the question', async ({ page, desk }) => {
  // Here the question's buttons are as high as the cycle.
  await page.setViewportSize({ width: 390, height: 700 });
  await openHistory(page, 'period@nolu.test', 'View / edit cycle history');
  const cycle = '29 Oct 2025 - 26 Nov 2025';
  await press(page, `Show actions for ${cycle}`);
  await pressOn(button(page, `Delete ${cycle}`), SLOWLY);
  await expect(button(page, `Delete ${cycle}`)).toBeVisible();
  await expectNoneSent(desk, 'DELETE /period-trackers/cycles');
});

test('a second press on "Next" logs no pills that she has not seen', async ({ page, desk }) => {
  await page.setViewportSize({ width: 390, height: 520 });
  await startAfter(6, page, desk);
  await openSignedIn(page, 'pill@nolu.test');
  await press(page, 'Start');
  await page.getByRole('radio', { name: 'Yes, every day' }).click();
  await pressOn(button(page, 'Next'), [0, 400, 700, 1000]);
  await expectNoneSent(desk, 'POST /user-questionnaires/answer');
  await press(page, 'Confirm', 'See my status');
});

test('a second press on "Submit Activity" leaves the advice unanswered', async ({ page, desk }) => {
  // With large text, the advice is higher than the window, and its first answer as high as the button.
  await page.setViewportSize({ width: 390, height: 884 });
  await doubleTextSize(page);
  await withoutMotion(page);
  await openSignedIn(page, 'pill@nolu.test');
  await press(page, 'Log');
  await page.getByRole('checkbox', { name: 'Took Plan B' }).click();
  await pressOn(button(page, 'Submit Activity'), SLOWLY);
  await expect(page.getByRole('dialog', { name: 'Live chat' })).toHaveCount(0);
  await expectNoneSent(desk, 'POST /activity-logs');
  await press(page, 'Submit Activity', 'No, another one');
  await expect(page.getByText('Log added successfully!')).toBeVisible();
});

test('a second press on a service requests no appointment', async ({ page, desk }) => {
  await openSignedIn(page, 'employee@nolu.test');
  await openTab(page, 'Get Care');
  await press(page, 'Women’s Health');
  await buttonContaining(page, /^Menopause/).click();
  await pressOn(buttonContaining(page, /^Counsellor/), SLOWLY);
  await expect(button(page, 'Send Message')).toBeVisible();
  await expectNoneSent(desk, 'POST /chats/messages');
});

test('a second press on "Submit" shows her new name on no earlier post', async ({ page, desk }) => {
  await page.setViewportSize({ width: 390, height: 700 });
  await openSignedIn(page, 'employee@nolu.test');
  await openTab(page, 'Trackers');
  await press(page, 'Profile', 'My Community Profile', 'Change Community Display Name');
  const name = page.getByRole('textbox', { name: 'Display name' });
  await name.fill('Anonymous');
  await press(page, 'Submit');
  await expect(page.getByText('Display name changed sucessfully')).toBeVisible();
  await name.fill('EveningStar');
  const { x = 0, y = 0, width = 0 } = { ...(await button(page, 'Submit').boundingBox()) };
  for (const _ of SLOWLY) {
    await page.mouse.click(x + width * 0.7, y + 24);
    await page.waitForTimeout(700);
  }
  const sent = (await desk.sent('PUT /me')).map(({ body }) => body);
  expect(sent).not.toContainEqual({ communityUserName: 'EveningStar' });
});

test('a second press on the dots deletes no notification', async ({ page, desk }) => {
  await withoutMotion(page);
  await openCommunity(page);
  await press(page, 'Community notifications');
  // These are as high as the first option.
  await pressOn(button(page, 'More actions').nth(7), [...SLOWLY, 700]);
  await expect(button(page, 'Delete this notification')).toBeVisible();
  await expectNoneSent(desk, 'DELETE /users/notification-histories');
});

test('a second press on the dots hides no topic, but one beside the menu closes it', async ({
  page,
  desk,
}) => {
  // Here the dots in the middle of the feed are as high as "Hide topic".
  await page.setViewportSize({ width: 390, height: 664 });
  await withoutMotion(page);
  await openCommunity(page);
  const dots = button(topicRow(page, LATE_PILL), 'More actions');
  const hide = buttonContaining(page, /^Hide topic/);
  await dots.evaluate((element) => element.scrollIntoView({ block: 'center' }));
  for (const isTouch of [false, true]) {
    await pressOn(dots, [...SLOWLY, 700], isTouch);
    await expect(hide).toBeVisible();
    await press(page, 'Cancel');
  }
  await expectNoneSent(desk, 'POST /users/feedbacks');

  await dots.evaluate((element) => element.scrollIntoView({ block: 'start' }));
  await pressOn(dots, SLOWLY);
  await expect(hide).toHaveCount(0);
});

test('both ends of a menu row answer', async ({ page, desk }) => {
  await openCommunity(page);
  for (const [title, name, side] of [
    [LATE_PILL, /^Hide topic/, 0.05],
    [CRAMP_KIT, /^Block this user/, 0.95],
  ] as const) {
    await press(topicRow(page, title), 'More actions');
    const row = buttonContaining(page, name);
    const { width = 0 } = { ...(await row.boundingBox()) };
    await row.click({ position: { x: side * width, y: 10 } });
    await expect(row).toHaveCount(0);
  }
  expect(await desk.sent('POST /users/feedbacks')).toHaveLength(2);
});

test('a wheel turns where a press has just opened it', async ({ page }) => {
  await page.setViewportSize({ width: 390, height: 600 });
  await openSignedIn(page, 'pill@nolu.test', '/updateProfile');
  const birthDate = buttonContaining(page, /^Date of Birth/i);
  await birthDate.evaluate((field) => field.scrollIntoView({ block: 'end' }));
  await birthDate.click();
  const month = page.getByRole('slider', { name: 'Month' });
  const before = `${await month.getAttribute('aria-valuetext')}`;
  await page.waitForTimeout(500);
  await page.mouse.wheel(0, 88);
  await expect(month).not.toHaveAttribute('aria-valuetext', before);
});
