import type { Locator } from '@playwright/test';
import { visitTopic } from '../community/steps';
import { openSignedIn } from '../signIn';
import { button, buttonContaining, openTab, press } from '../steps';
import { expect, test } from '../test';

/** Presses again in the same place, whatever is there by then. */
async function pressTwice(control: Locator) {
  const page = control.page();
  await control.hover();
  for (const clickCount of [1, 2]) {
    await page.mouse.down({ clickCount });
    await page.mouse.up({ clickCount });
    await page.waitForTimeout(150);
  }
}

test('a double press opens a menu without choosing from it', async ({ page }) => {
  await visitTopic(page);
  const comment = page.getByRole('article', { name: 'Comment by LunaRuns' });
  await pressTwice(button(comment, 'More actions'));
  await press(page.getByRole('dialog', { name: 'Actions' }), 'Cancel');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(comment).toBeVisible();
});

test('a double press opens a page without pressing what is on it', async ({ page }) => {
  await openSignedIn(page, 'employee@nolu.test');
  await openTab(page, 'Get Care');
  await press(page, 'Women’s Health');
  await buttonContaining(page, /^Contraception/).click();
  await pressTwice(buttonContaining(page, /^Gynaecologist/));
  await buttonContaining(page, /^Request appointment/).hover();
});

test('a double press answers one question of a check-in', async ({ page }) => {
  await openSignedIn(page, 'patch@nolu.test');
  await press(page, 'Start');
  await page.getByRole('radio', { name: 'Yes, on time' }).click();
  await pressTwice(button(page, 'Next'));
  await press(page, 'Save');
});

test('a double press opens a picker, joins a group and likes a topic', async ({ page }) => {
  await visitTopic(page);
  await pressTwice(button(page, 'Doctor'));
  await expect(page.getByRole('group', { name: 'Mention a doctor' })).toBeVisible();
  await press(page, 'Back');

  await openTab(page, 'Explore');
  await press(page, 'Fertility');
  await pressTwice(button(page, 'Join Group'));
  await pressTwice(button(page.getByRole('article').first(), 'Like, 2'));
  await page.reload();
  await expect(button(page.getByRole('article').first(), 'Unlike, 3')).toBeVisible();
  await expect(button(page, 'Leave Group')).toBeVisible();
});

test('a double press that closes a sheet presses nothing below it', async ({ page }) => {
  await page.emulateMedia({ reducedMotion: 'reduce' });
  await openSignedIn(page, 'pill@nolu.test');
  await press(page, 'Log');
  await page.getByRole('tab', { name: 'Benefits' }).click();
  await page.getByRole('checkbox', { name: 'Better mood' }).click();
  await pressTwice(button(page, 'Submit Benefits'));
  await expect(page.getByText('Benefit added successfully!')).toBeVisible();
  await expect(page.getByRole('tab', { name: 'Home', selected: true })).toBeVisible();
});

test('a double press adds one note, and none from the emptied form', async ({ page }) => {
  await openSignedIn(page, 'pill@nolu.test');
  await press(page, 'Log', /^Add a\s+Note/);
  await page.getByRole('textbox', { name: 'Your note' }).fill('Slept badly');
  const sent: string[] = [];
  page.on('request', (request) => {
    if (request.method() === 'POST' && request.url().includes('/activity-logs?')) {
      sent.push(request.postDataJSON().note);
    }
  });
  await pressTwice(button(page, 'Add Note'));
  await expect(page.getByRole('textbox', { name: 'Your note' })).toHaveCount(0);
  expect(sent).toEqual(['Slept badly']);
});
