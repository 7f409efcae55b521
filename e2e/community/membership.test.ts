import { openSignedIn, signIn } from '../signIn';
import { button, openTab, press, withoutMotion } from '../steps';
import { expect, test } from '../test';
import {
  comment,
  LATE_PILL,
  OWN_TOPIC,
  openCommunity,
  openTopic,
  search,
  topicRow,
  turnPages,
} from './steps';

test('the tutorial leads a new member to her feed, and shows what fails', async ({
  page,
  desk,
}) => {
  await withoutMotion(page);
  await openCommunity(page, 'both');
  await turnPages(page, 3);
  const name = page.getByRole('textbox', { name: 'Display name' });
  await name.fill(' ab   cd ');
  await expect(page.getByRole('button', { name: 'Submit' })).toBeDisabled();
  await expect(name).toHaveAccessibleDescription('At least 6 characters');
  await name.fill('Blue [Lotus]');
  await press(page, 'Submit');
  await expect(page.getByRole('alert')).toHaveText([/without square brackets/]);
  await name.fill('Blue   Lotus');
  await press(page, 'Submit');

  for (const group of ['Birth Control', 'Periods', 'Relationships']) {
    await expect(page.getByRole('button', { name: 'Submit' })).toBeDisabled();
    await page.getByRole('checkbox', { name: group }).click();
  }
  await press(page, 'Submit');
  await page.getByRole('switch', { name: 'Likes on my topics' }).click();
  await press(page, 'Submit');

  await page.getByRole('link', { name: /Guidelines/ }).click();
  await page.getByRole('heading', { name: 'Deemed Consent' }).scrollIntoViewIfNeeded();
  await expect(page.getByRole('button', { name: 'Close', exact: true })).toBeInViewport();
  await press(page, 'Close');
  await page.getByRole('checkbox', { name: /^I agree/ }).click();
  for (const path of ['/groups/join', '/tutorials']) {
    await desk.fault({ path, status: 500 });
    await press(page, 'Get Started');
    await expect.poll(() => desk.sent(`POST ${path}`)).not.toEqual([]);
    await expect(page.getByRole('alert')).toBeVisible();
    await expect(page.getByRole('button', { name: 'Get Started' })).toBeEnabled();
    await desk.endFaults();
  }
  await press(page, 'Get Started');
  await expect(topicRow(page, LATE_PILL)).toBeVisible();
  await expect(page.getByRole('button', { name: 'Relationships' })).toBeVisible();
  await press(page, 'Community settings');
  await expect(page.getByText('Blue Lotus', { exact: true })).toBeVisible();
});

test('a new member can leave the tutorial, which waits until she comes back', async ({ page }) => {
  await openCommunity(page, 'both');
  await button(page, 'Next').waitFor();
  await page.keyboard.press('Escape');
  await expect(page.getByRole('tab', { name: 'Home' })).toHaveAttribute('aria-selected', 'true');
  await openTab(page, 'Community');
  await expect(button(page, 'Next')).toBeVisible();
});

test('a member reads once that topics can be filtered by language', async ({ page, desk }) => {
  await desk.post('tutorials', { email: 'pill@nolu.test', state: 'announced' });
  await openSignedIn(page, 'pill@nolu.test');
  await press(page, 'Take me there', 'Manage language settings');
  await expect(page.getByText('Currently displaying topics in:')).toBeVisible();
  await press(page, 'Back');
  await expect(topicRow(page, LATE_PILL)).toBeVisible();
});

test('a failed page of groups in the tutorial waits for her retry', async ({ page, desk }) => {
  await withoutMotion(page);
  await openCommunity(page, 'both');
  await desk.fault({ path: 'page=2', status: 500, delayMs: 200 });
  await turnPages(page, 3);
  await page.getByRole('textbox', { name: 'Display name' }).fill('Blue Lotus');
  await press(page, 'Submit');
  await expect(page.getByRole('button', { name: 'Try again', exact: true })).toBeVisible();
  await press(page, 'Previous');
  await expect(page.getByRole('textbox', { name: 'Display name' })).toHaveValue('Blue Lotus');
  await press(page, 'Submit');
  await desk.endFaults();
  await press(page, 'Try again');
  await expect(page.getByRole('checkbox')).toHaveCount(8);
});

test('from the settings, a demo account sees the four pages that have content', async ({
  page,
}) => {
  await withoutMotion(page);
  await openCommunity(page, 'demo');
  await press(page, 'Community settings', 'Tutorials');
  await page.getByRole('group', { name: 'Steps' }).press('ArrowRight');
  await press(page, 'Play video');
  await expect
    .poll(() =>
      page
        .locator('video')
        .first()
        .evaluate((video: HTMLVideoElement) => video.currentTime),
    )
    .toBeGreaterThan(0);
  await turnPages(page, 2);
  await expect(page.getByRole('img', { name: 'Page 4 of 4' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Next' })).toHaveCount(0);
  await press(page, 'Close', 'Help Center');
  await expect(page.getByRole('heading', { name: 'Help Centre' })).toBeVisible();
});

test('groups are joined and left, once however often she presses', async ({ page, desk }) => {
  await openCommunity(page);
  await openTab(page, 'Explore');
  await press(page, 'Fertility');
  await expect(
    page.getByRole('button', { name: 'Join this group to post a topic' }),
  ).toBeDisabled();
  await desk.fault({ path: '/groups/6', method: 'PUT', delayMs: 1000 });
  await page.getByRole('button', { name: 'Join Group' }).dblclick();
  await expect(page.getByRole('button', { name: 'Start a new topic' })).toBeEnabled();
  expect(await desk.sent('PUT /groups')).toHaveLength(1);

  await press(page, 'Back', 'See all');
  await page.getByRole('switch', { name: 'Edit mode' }).click();
  await press(page, 'Leave Birth Control');
  const explore = page.getByRole('region', { name: 'Explore Groups' });
  await expect(explore.getByRole('button').nth(1)).toHaveAccessibleName('Join Birth Control');
  await page.getByRole('searchbox').fill('nothing like this');
  await expect(page.getByText(/^No groups were found/)).toHaveCount(2);

  await press(page, 'Back');
  await page.getByRole('tab', { name: 'Home' }).first().click();
  await expect(page.getByRole('button', { name: 'Fertility' })).toBeVisible();
  await expect(topicRow(page, LATE_PILL)).toHaveCount(0);
});

test("one member's comment shows another's unread dot and leads to the topic", async ({
  page,
  secondPage,
}) => {
  await openCommunity(page);
  await expect(
    page.getByRole('button', { name: 'Community notifications', exact: true }),
  ).toBeVisible();
  await openCommunity(secondPage, 'us');
  await openTopic(secondPage, OWN_TOPIC);
  await comment(secondPage, 'I set a second clock on my phone for this.');

  await expect(page.getByRole('status', { name: 'Notification' })).toContainText('MapleLatte');
  await page.getByRole('button', { name: 'Community notifications, new' }).dispatchEvent('click');
  const entry = page.getByRole('article').filter({ hasText: 'MapleLatte replied to your topic' });
  await expect(entry).toHaveAccessibleName('Unread notification');
  await press(entry, /^MapleLatte/);
  await expect(page.getByText('I set a second clock on my phone for this.')).toBeVisible();
  await page.goBack();
  await expect(entry).toHaveAccessibleName('Read notification');
  await page.goBack();
  await expect(
    page.getByRole('button', { name: 'Community notifications', exact: true }),
  ).toBeVisible();
});

test('a tapped push opens the history, and the next one appears in it', async ({
  page,
  secondPage,
}) => {
  await signIn(page, 'pill@nolu.test');
  await openCommunity(secondPage, 'us');
  await openTopic(secondPage, OWN_TOPIC);
  const banner = page.getByRole('status', { name: 'Notification' });
  const entries = page.getByRole('article').filter({ hasText: 'MapleLatte replied to your topic' });

  const texts = [
    'I keep a spare pack in my hand luggage.',
    'A daily alarm on my watch helps me too.',
  ];
  for (const [index, text] of texts.entries()) {
    await Promise.all([comment(secondPage, text), press(banner, /MapleLatte/)]);
    await expect(entries).toHaveCount(index + 1);
  }
  await press(page, 'Back');
  await openTab(page, 'Community');
  await expect(
    page.getByRole('button', { name: 'Community notifications', exact: true }),
  ).toBeVisible();
});

test('a notification is deleted and its kind turned off; a failed switch goes back', async ({
  page,
  desk,
}) => {
  await openCommunity(page);
  await press(page, 'Community notifications');
  const mentions = page.getByRole('article').filter({ hasText: 'mentioned you' });
  await expect(mentions).toHaveCount(2);
  await press(mentions.first(), 'More actions');
  await press(page, 'Turn off notifications like this');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await press(mentions.first(), 'More actions');
  await press(page, 'Delete this notification');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(mentions).toHaveCount(1);

  await press(page, 'Settings');
  const setting = page.getByRole('switch', { name: 'Mentions of me' });
  await expect(setting).not.toBeChecked();
  await desk.fault({ path: '/notification-settings', status: 500 });
  await setting.click();
  await expect(page.getByText(/went wrong/)).toBeVisible();
  await expect(setting).not.toBeChecked();
});

test('two languages pressed quickly both count, and the feed follows', async ({ page, desk }) => {
  await openCommunity(page);
  await search(page, 'Nakalimutan');
  await expect(page.getByText(/^No topics were found/)).toBeVisible();
  await desk.fault({ path: '/language-settings', method: 'PUT', delayMs: 500 });
  await press(page, 'Language settings', 'Add Tagalog', 'Add Malay', 'Remove English');
  await expect(page.getByRole('button', { name: /^Remove/ })).toHaveText(['Tagalog', 'Malay']);
  await page.getByRole('searchbox').fill('JAP');
  await expect(page.getByRole('button', { name: 'Add Japanese' })).toBeVisible();
  await press(page, 'Back');
  await expect(topicRow(page, 'Nakalimutan ko ang pill kagabi')).toBeVisible();
});

test('the display name is changed from her profile and from the topic editor', async ({ page }) => {
  await signIn(page, 'employee@nolu.test');
  await openTab(page, 'Trackers');
  await press(page, 'Profile', 'My Community Profile', 'Change Community Display Name');
  await page.getByRole('textbox', { name: 'Display name' }).fill('Anonymous');
  await press(page, 'Submit');
  await expect(page.getByText('Display name changed sucessfully')).toBeVisible();

  await press(page, 'Back', 'Back', 'Periods', 'Start a new topic', 'Posting as: Anonymous');
  const dialog = page.getByRole('dialog', { name: 'Change Community Display Name' });
  const name = dialog.getByRole('textbox');
  await name.fill('EveningStar');
  await press(dialog, 'Submit');
  // Her earlier comments would show the name, too.
  await expect(page.getByText(/written as “Anonymous” will show “EveningStar” too/)).toBeVisible();
  await press(page, 'Cancel');
  await press(dialog, 'Submit');
  await press(page, 'Change Name', 'Posting as: EveningStar');

  // From one name to another there is nothing to ask.
  await name.fill('MorningStar');
  await press(dialog, 'Submit');
  await expect(page.getByRole('button', { name: 'Posting as: MorningStar' })).toBeVisible();
});
