import type { Page } from '@playwright/test';
import { holdRequests, press, showApp } from '../steps';
import { expect, test } from '../test';
import {
  CRAMP_KIT,
  choose,
  LATE_PILL,
  OWN_TOPIC,
  openCommunity,
  openTopic,
  search,
  textField,
  titleField,
  topicRow,
  visitTopic,
} from './steps';

const LISTS: [path: string, buttons: string[], loaded: string][] = [
  ['/groups/explore', ['See all'], 'Fertility'],
  ['/groups/2/topics', ['Periods'], 'First month with a menstrual cup'],
  ['/topics/1/comments', [LATE_PILL], 'This happened to me last month'],
  ['/block-users', ['Community settings', 'Blocking'], 'GlowDeals'],
  ['/notification-histories', ['Community notifications'], 'LunaRuns mentioned you'],
  ['/notification-settings', ['Community notifications', 'Settings'], 'Mentions of me'],
  ['/language-settings', ['Language settings'], 'Tagalog'],
];

for (const [path, buttons, loaded] of LISTS) {
  test(`a failed ${path} can be retried`, async ({ page, desk }) => {
    await desk.fault({ path, status: 500 });
    await openCommunity(page);
    await press(page, ...buttons);
    await expect(page.getByRole('button', { name: 'Try again', exact: true })).toBeVisible();
    await desk.endFaults();
    await press(page, 'Try again');
    await expect(page.getByText(loaded).filter({ visible: true })).toHaveCount(1);
  });
}

test('a slow or failed search says so above the topics that it would replace', async ({
  page,
  desk,
}) => {
  await openCommunity(page);
  await expect(topicRow(page, LATE_PILL)).toBeVisible();
  await desk.fault({ path: '/topics/home', status: 500, times: 1 });
  const release = await holdRequests(page, 'GET', /topics\/home/);
  await search(page, CRAMP_KIT);
  await expect(page.getByRole('progressbar').first()).toBeInViewport();
  release();
  await expect(page.getByText("We couldn't load the topics.")).toBeInViewport();
  await press(page, 'Try again');
  await expect(page.getByRole('article')).toHaveText([new RegExp(CRAMP_KIT)]);
});

test('a topic that fails to refresh on her return stays, without a message', async ({ page }) => {
  await visitTopic(page);
  await expect(page.getByText('Replies (3)')).toBeVisible();
  await page.route('**/topics/1?*', (route) => route.abort());
  const failed = page.waitForEvent('requestfailed');
  await showApp(page, 'hidden');
  await showApp(page, 'visible');
  await failed;
  await page.waitForLoadState('networkidle');
  await expect(page.getByText('Replies (3)')).toBeVisible();
  await expect(page.getByRole('dialog')).toHaveCount(0);
});

test('a failed mention list can be retried', async ({ page, desk }) => {
  await desk.fault({ path: '/user-commented', status: 500 });
  await openCommunity(page);
  await press(page, LATE_PILL, 'Mention');
  const picker = page.getByRole('group', { name: 'Mention a user' });
  await expect(picker).toContainText("We couldn't load the users");
  await desk.endFaults();
  await press(picker, 'Try again', 'LunaRuns');
  await expect(page.getByRole('textbox')).toHaveValue('LunaRuns ');
});

/** Presses a button whose request fails, and dismisses the message. */
async function pressAndFail(page: Page, name: string) {
  await press(page, name);
  const message = page.getByText(/^Something went wrong/);
  // A real click waits for the slide-in to end, and on a slow machine the message has gone by then.
  await message.dispatchEvent('click');
  await expect(message).toHaveCount(0);
}

test('failed changes keep what she typed and what was there', async ({ page, desk }) => {
  test.slow();
  const text = 'This text must still be here after the failure.';
  await openCommunity(page);
  await expect(topicRow(page, LATE_PILL)).toBeVisible();
  for (const method of ['POST', 'PUT', 'DELETE']) {
    await desk.fault({ path: '/community/', method, status: 500 });
  }

  await press(page, 'Periods');
  await pressAndFail(page, 'Leave Group');
  await press(page, 'Start a new topic');
  await titleField(page).fill('A title that is new');
  await textField(page).fill(text);
  await pressAndFail(page, 'Submit');
  await expect(textField(page)).toHaveValue(text);
  await press(page, 'Back', 'Cancel');
  await expect(textField(page)).toHaveValue(text);
  await press(page, 'Back', 'Delete Draft', 'Back');

  await openTopic(page, OWN_TOPIC);
  await page.getByRole('textbox').fill(text);
  await pressAndFail(page, 'Send comment');
  await expect(page.getByRole('textbox')).toHaveValue(text);
  await choose(page.getByRole('article', { name: 'Comment by MorningMoon' }), 'Delete');
  await pressAndFail(page, 'Delete Comment');
  await expect(page.getByText('Replies (4)')).toBeVisible();

  await choose(page.getByRole('region', { name: 'Topic' }), 'Edit');
  await textField(page).fill(text);
  await pressAndFail(page, 'Submit');
  await expect(textField(page)).toHaveValue(text);
});

test('a failed unblock, deletion, turn-off or read mark changes nothing', async ({
  page,
  desk,
}) => {
  await openCommunity(page);
  await press(page, 'Community notifications');
  const unread = page.getByRole('article', { name: 'Unread notification' });
  await expect(unread.first()).toBeVisible();
  const unreadCount = await unread.count();
  for (const path of ['/notification-histories/', '/notification-settings/', '/feedbacks/undo']) {
    await desk.fault({ path, status: 500 });
  }

  for (const option of ['Delete this notification', 'Turn off notifications like this']) {
    await press(unread.first(), 'More actions');
    await press(page, option);
    await expect(page.getByRole('dialog')).toHaveCount(0);
    await page.getByText(/^Something went wrong/).click();
  }
  await unread.first().getByRole('button').first().click();
  await expect(unread).toHaveCount(0);
  await press(page, 'Back');
  await expect(unread).toHaveCount(unreadCount);

  await press(page, 'Back', 'Community settings', 'Blocking', 'Unblock GlowDeals', 'Unblock');
  await expect(page.getByText(/^Something went wrong/)).toBeVisible();
  await desk.endFaults();
  await press(page, 'Unblock');
  await expect(page.getByText('GlowDeals')).toHaveCount(0);
});
