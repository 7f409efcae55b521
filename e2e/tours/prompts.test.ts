import type { Page } from '@playwright/test';
import { addDays } from '../../server/time/days';
import { signIn } from '../signIn';
import { button, press, showApp } from '../steps';
import { expect, MORNING, test } from '../test';
import { answerPatchCheckIn, startAfter } from './steps';

const ANSWER = 'POST /user-questionnaires/answer';

const status = (page: Page, name: string) =>
  page.getByRole('heading', { name, exact: true }).first();
const choose = (page: Page, name: string) => page.getByRole('radio', { name }).click();

test('a pill check-in sends the days that show "Pill Taken", also after a failed save', async ({
  page,
  desk,
}) => {
  await startAfter(4, page, desk);
  await signIn(page, 'pill@nolu.test');
  await expect(status(page, 'Not Protected')).toBeVisible();
  await press(page, 'Start');
  await expect(button(page, 'Next')).toBeDisabled();
  await choose(page, 'Yes, every day');
  await press(page, 'Next', 'Go back');
  await page.getByRole('radio', { name: 'Yes, every day' }).press('ArrowRight');
  await page.keyboard.press('Space');
  await press(page, 'Next', 'Back');
  await expect(page.getByRole('radio', { name: 'I missed some' })).toBeChecked();
  await press(page, 'Next');

  await expect(button(page, 'Save')).toBeDisabled();
  const missedDay = page.getByRole('radiogroup', { name: '21 Mar 2026' });
  await missedDay.getByRole('radio', { name: 'Missed/Unsure' }).click();
  await desk.fault({ path: '/user-questionnaires/answer', status: 500, times: 1 });
  await press(page, 'Save');
  await expect(page.getByRole('alert')).toContainText('Something went wrong');
  await press(page, 'Save', 'See my status');

  await expect(status(page, 'Protected')).toBeVisible();
  const body = { selectedOptions: ['2026-03-23', '2026-03-22', '2026-03-20'] };
  expect(await desk.sent(ANSWER)).toMatchObject([{ body }, { body, status: 200 }]);
});

test('confirming a long gap lists the previous pack and saves every day', async ({
  page,
  desk,
}) => {
  await startAfter(22, page, desk);
  await signIn(page, 'pill@nolu.test');
  await press(page, 'Start');
  await choose(page, 'Yes, every day');
  await press(page, 'Next');
  await expect(page.getByRole('dialog')).toContainText(/06 Apr 2026\D*Previous pack\D*29 Mar/);
  await press(page, 'Confirm', 'See my status');

  await expect(status(page, 'Protected')).toBeVisible();
  expect(await desk.sent(ANSWER)).toHaveProperty('0.body.selectedOptions.length', 15);
});

test('a patch check-in can be put off after a failed save, and later changes the ring', async ({
  page,
  desk,
}) => {
  await startAfter(0, page, desk);
  await desk.fault({ path: '/user-questionnaires/answer', status: 500, times: 1 });
  await signIn(page, 'patch@nolu.test');
  await answerPatchCheckIn(page);
  await press(page, 'Answer later');
  await expect(status(page, 'Not Protected')).toBeVisible();

  // It stays away for the rest of the day, unless she asks for it, and then comes to the open app.
  await page.reload();
  await press(page, 'Answer the check-in', 'Answer later');
  await page.clock.setSystemTime(addDays(new Date(MORNING), 1));
  await showApp(page, 'hidden');
  await showApp(page, 'visible');
  await press(page, 'Start');
  await choose(page, 'I put it on later');
  await press(page, 'Next');
  await page.getByRole('button', { name: '0 Days' }).click();
  await page.getByRole('slider', { name: 'Days' }).press('End');
  await page.getByRole('slider', { name: 'Days' }).press('ArrowUp');
  await press(page, 'Done', 'Save', 'See my status');
  await expect(status(page, 'Protected')).toBeVisible();
  expect(await desk.sent(ANSWER)).toMatchObject([
    { body: { selectedOptions: [4] } },
    { body: { selectedOptions: [3] } },
  ]);
});

test('after a failed check the country check shows, and confirms the change', async ({
  page,
  desk,
}) => {
  await desk.post('country-check', { email: 'patch@nolu.test' });
  await desk.fault({ path: '/user-questionnaires', status: 500 });
  await signIn(page, 'patch@nolu.test');
  await page.getByRole('combobox', { name: 'Country' }).selectOption({ label: 'United States' });
  // By keyboard: a press where "Sign In" was could be a second one on that.
  await button(page, 'Confirm').press('Enter');
  await expect(page.getByText('You are all set!')).toBeVisible();
  await button(page, 'Back to Home').press('Enter');
  await expect(page.getByRole('dialog')).toBeHidden();

  await page.reload();
  await expect(page.getByText('Now Available on Amazon')).toBeVisible();
  await press(page, 'Log');
  await expect(page.getByText('Tell us about today')).toBeVisible();
});

test('the referral link greets the user and points at the referral card', async ({ page }) => {
  await signIn(page, 'pill@nolu.test');
  await expect(button(page, 'Log')).toBeVisible();
  await page.goto('/today?mode=referral');
  await press(page, 'Next');
  await expect(page.getByText('Click here to')).toBeInViewport();
  await expect(page.getByText('Refer friends & earn rewards')).toBeInViewport();
  await expect(page.getByRole('tab', { name: 'Insights' })).toBeHidden();

  // A dialog ignores presses while it opens.
  await expect(async () => {
    await page.mouse.click(20, 250);
    await expect(page.getByRole('tab', { name: 'Insights' })).toBeVisible({ timeout: 500 });
  }).toPass();
});

test('a press on a top tab first closes the referral overlay', async ({ page }) => {
  await signIn(page, 'pill@nolu.test');
  await expect(button(page, 'Log')).toBeVisible();
  await page.goto('/today?mode=referral');
  await press(page, 'Next');
  await expect(page.getByText('Click here to')).toBeInViewport();

  const journey = page.getByRole('tab', { name: 'Journey' });
  await journey.click();
  await expect(page.getByRole('tab', { name: 'Insights' })).toBeVisible();
  await expect(journey).toHaveAttribute('aria-selected', 'false');
  await journey.click();
  await expect(journey).toHaveAttribute('aria-selected', 'true');
});
