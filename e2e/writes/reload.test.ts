import type { Page } from '@playwright/test';
import {
  choose,
  comment,
  commentField,
  draftTopic,
  OWN_TOPIC,
  textField,
  titleField,
  topicRow,
  visitTopic,
} from '../community/steps';
import { openNewConversation } from '../doctorChat/steps';
import { field, openProfile } from '../medical/steps';
import { expectRoute, openRoute } from '../navigation/steps';
import { signIn, submitSignIn } from '../signIn';
import { button, composer, messages, press, showApp } from '../steps';
import { expect, test } from '../test';

const COMMENT = 'The same happened to me last week.';
const QUESTION = 'Is spotting normal?';

type Form = {
  write: (page: Page) => Promise<unknown>;
  field: (page: Page) => ReturnType<Page['getByRole']>;
  text: string;
  submit: string;
  request: string;
  /** Finds what has been sent, once. */
  expectOne: (page: Page) => Promise<unknown>;
};

const FORMS: Record<string, Form> = {
  'a comment': {
    async write(page) {
      await visitTopic(page);
      await commentField(page).fill(COMMENT);
    },
    field: commentField,
    text: COMMENT,
    submit: 'Send comment',
    request: 'POST /topics/1/comments',
    async expectOne(page) {
      await expect(page.getByText('Replies (4)')).toBeVisible();
      await expect(page.getByRole('article').filter({ hasText: COMMENT })).toHaveCount(1);
    },
  },
  'a topic': {
    write: (page) => draftTopic(page),
    field: titleField,
    text: 'Snacks for day one',
    submit: 'Submit',
    request: 'POST /groups/2/topics',
    async expectOne(page) {
      await press(page, 'Back');
      await expect(topicRow(page, 'Snacks for day one')).toHaveCount(1);
    },
  },
  'a question to a doctor': {
    async write(page) {
      await openNewConversation(page);
      await composer(page).fill(QUESTION);
    },
    field: composer,
    text: QUESTION,
    submit: 'Start New Conversation: 1 Message',
    request: 'POST /chats/messages',
    async expectOne(page) {
      await expect(messages(page).getByText(QUESTION)).toHaveCount(1);
      await expect(page.getByRole('img', { name: 'Message balance: 4' })).toBeVisible();
    },
  },
};

for (const [title, form] of Object.entries(FORMS)) {
  const { write, field, text, submit, request, expectOne } = form;

  test(`${title} survives a reload of the tab, and is not sent twice`, async ({ page, desk }) => {
    await write(page);
    await page.reload();
    await expect(field(page)).toHaveValue(text);

    // Her request arrives, but no response before the reload.
    const [method, path] = request.split(' ');
    await page.route(`**${path}?*`, async (route) => {
      if (route.request().method() === method) await route.fetch();
      else await route.fallback();
    });
    await press(page, submit);
    await expect.poll(() => desk.sent(request)).toHaveLength(1);
    await page.reload();
    await expect(field(page)).toHaveValue('');
    await expectOne(page);
    expect(await desk.sent(request)).toHaveLength(1);
  });
}

test('a comment like an earlier one keeps its text if it fails', async ({ page, desk }) => {
  await visitTopic(page);
  await comment(page, COMMENT);
  await desk.fault({ method: 'POST', path: '/comments', status: 500 });
  await commentField(page).fill(COMMENT);
  await press(page, 'Send comment');
  await expect(page.getByText(/went wrong/)).toBeVisible();
  await expect(commentField(page)).toHaveValue(COMMENT);
});

test('an edited topic keeps her text over a reload, until she cancels', async ({ page }) => {
  await visitTopic(page, OWN_TOPIC);
  const text = textField(page);
  const topic = page.getByRole('region', { name: 'Topic' });
  await choose(topic, 'Edit');
  await text.fill('I fly to Rome.');
  await page.reload();
  await choose(topic, 'Edit');
  await expect(text).toHaveValue('I fly to Rome.');
  await press(page.getByRole('dialog', { name: 'Edit topic' }), 'Back');
  await press(page, 'Cancel Edit');
  await choose(topic, 'Edit');
  await expect(text).not.toHaveValue('I fly to Rome.');
});

test('what she has not sent goes with her sign-out', async ({ page }) => {
  await visitTopic(page);
  await commentField(page).fill(COMMENT);
  await page.goto('/');
  const readStorage = () => page.evaluate(() => JSON.stringify(sessionStorage));
  await showApp(page, 'hidden');
  expect(await readStorage()).toContain(COMMENT);
  await showApp(page, 'visible');
  await press(page, 'Profile', 'Logout');
  await expect(button(page, 'Profile')).toBeHidden();
  await page.reload();
  expect(await readStorage()).not.toContain(COMMENT);
});

test('a tab shows nothing of hers to a user who signed in elsewhere while it was closed', async ({
  page,
}) => {
  await visitTopic(page);
  await commentField(page).fill(COMMENT);
  // As when a phone closes a hidden tab.
  await page.goto('about:blank');
  const otherTab = await page.context().newPage();
  await otherTab.goto('/');
  await press(otherTab, 'Profile', 'Logout');
  await expect(button(otherTab, 'Profile')).toBeHidden();
  await signIn(otherTab, 'patch@nolu.test');
  await expect(button(otherTab, 'Profile')).toBeVisible();
  await page.goto('/');
  await expect(button(page, 'Profile')).toBeVisible();
  await openRoute(page, 'SCREEN_TOPIC_DETAIL', { topicId: 1 });
  await expect(commentField(page)).toHaveValue('');
});

test('what a reload has kept stays hidden from the next user of the tab', async ({ page }) => {
  await openProfile(page, 'pill', 'sti-teleconsultation');
  await openRoute(page, 'SCREEN_TOPIC_DETAIL', { topicId: 1 });
  await commentField(page).fill(COMMENT);
  await page.reload();
  await expect(commentField(page)).toHaveValue(COMMENT);

  await openRoute(page, 'SCREEN_SETTINGS');
  await press(page, 'Logout');
  await expectRoute(page, 'SCREEN_BOARDING');
  await openRoute(page, 'SCREEN_SIGN_IN');
  await submitSignIn(page, 'patch@nolu.test');
  await expect(button(page, 'Profile')).toBeVisible();
  await openRoute(page, 'SCREEN_TOPIC_DETAIL', { topicId: 1 });
  await expect(commentField(page)).toHaveValue('');
  // Its module runs only now, and would find what the tab had kept.
  await openRoute(page, 'SCREEN_TELEHEALTH_PRODUCT', { productKey: 'sg-sti-teleconsultation' });
  await press(page, 'Get Started', 'Start');
  await expect(field(page, 'Full Name')).toHaveValue('Chloe Tan');
  await expect(field(page, 'ID Number')).toBeEmpty();
});
