import type { Page } from '@playwright/test';
import { openSignedIn } from '../signIn';
import { button, press } from '../steps';
import { type Desk, expect, test } from '../test';

const openLink = (page: Page, path: string) => openSignedIn(page, 'pill@nolu.test', path);

const campaignLogs = async (desk: Desk) =>
  (await desk.sent('POST /student-ads-campaign-logs')).map(({ body }) => body);

test('an unanswered student offer returns after a relaunch with its batch name', async ({
  page,
  desk,
}) => {
  await openLink(page, '/studentAdsSecond/spring');
  await expect.poll(() => campaignLogs(desk)).toHaveLength(1);
  await page.goto('/');
  await press(page, 'Next', 'Sign up Now');

  const site = page.frameLocator('iframe');
  for (const [address, answer] of [
    ['mei@example.com', /ends in \.edu\.sg/],
    ['mei@campus.edu.sg', /We have saved/],
  ] as const) {
    await site.getByRole('textbox', { name: 'School email address' }).fill(address);
    await site.getByRole('button', { name: 'Register' }).click();
    await expect(site.getByText(answer)).toBeVisible();
  }
  await press(page, 'Back');
  await expect(button(page, 'Profile')).toBeVisible();
  expect(await campaignLogs(desk)).toEqual(
    ['opened', 'clicked_next', 'clicked_signup'].map((actionType) => ({
      batchName: 'spring',
      actionType,
    })),
  );

  await page.goto('/');
  await expect(button(page, 'Profile')).toBeVisible();
});

test('a user who is no student is thanked and goes home', async ({ page }) => {
  await openLink(page, '/studentAdsFirst/spring');
  await press(page, 'I am not a student in Singapore', 'Go back to home');
  await expect(button(page, 'Profile')).toBeVisible();
});

test('without a store the review fails plainly, and a suggestion opens the Help Centre', async ({
  page,
}) => {
  await openLink(page, '/greetingReview');
  await press(page, 'Rate us 5 stars');
  await expect(page.getByRole('alert')).toHaveText(/Something went wrong/);
  await press(page, 'Leave a suggestion');
  await expect(page.getByRole('heading', { name: 'Help Centre' })).toBeVisible();
});
