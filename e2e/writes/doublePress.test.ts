import type { Locator } from '@playwright/test';
import { visitTopic } from '../community/steps';
import { answer, nextButton, openQuestions } from '../medical/steps';
import { openSignedIn } from '../signIn';
import { button, buttonContaining, openTab, press } from '../steps';
import { expect, test } from '../test';

/** Presses again in the same place, whatever is there by then. */
async function pressTwice(
  control: Locator,
  wait = () => control.page().waitForTimeout(150),
  presses = [1, 2],
) {
  const page = control.page();
  await control.hover();
  for (const clickCount of presses) {
    await page.mouse.down({ clickCount });
    await page.mouse.up({ clickCount });
    await wait();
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

test('slow presses in a row that open a checkout do not place the order', async ({ page }) => {
  // There "Place order" takes the place of "Submit".
  await page.setViewportSize({ width: 390, height: 612 });
  await openQuestions(page, 'pill', 'birth-control-refill');
  await answer(
    page,
    ['last bought', 'Yes'],
    ['Which statement', "I'd like the same birth control again"],
    ['Has your health changed', 'No'],
    ['blood pressure', 'Yes', 'Between 90/60 and 139/89'],
    ['Do you smoke?', 'No'],
    ['anything else', 'No'],
  );
  await expect(page.getByRole('heading', { name: 'How many packs' })).toBeVisible();
  const shop = page.frameLocator('iframe');
  const wait = async () => {
    await page.waitForTimeout(500);
    // On a slow machine, the second press still comes once the checkout shows.
    await shop.getByRole('heading').waitFor();
    await page.frames().at(-1)?.waitForLoadState();
  };
  await pressTwice(nextButton(page), wait, [1, 2, 3]);
  await shop.getByRole('textbox', { name: 'City' }).click();
  await shop.getByRole('button', { name: 'Place order' }).click();
  await expect(shop.getByText('We have received your order')).toBeVisible();
});
