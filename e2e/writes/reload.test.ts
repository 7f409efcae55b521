import type { Page } from '@playwright/test';
import {
  choose,
  comment,
  LATE_PILL,
  OWN_TOPIC,
  openCommunity,
  openTopic,
  topicRow,
} from '../community/steps';
import { openDoctorChat } from '../doctorChat/steps';
import { button, composer, messages, press, showApp } from '../steps';
import { expect, test } from '../test';

const COMMENT = 'The same happened to me last week.';
const TITLE = 'Snacks for day one';
const QUESTION = 'Is spotting normal?';

const commentField = (page: Page) => page.getByRole('textbox', { name: 'Add comment...' });
const titleField = (page: Page) => page.getByRole('textbox', { name: 'Short title...' });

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
      await openCommunity(page);
      await openTopic(page, LATE_PILL);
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
    async write(page) {
      await openCommunity(page);
      await press(page, 'Periods', 'Start a new topic');
      await titleField(page).fill(TITLE);
      await page
        .getByRole('textbox', { name: /^Write/ })
        .fill('What is the best snack for the first day of a period?');
    },
    field: titleField,
    text: TITLE,
    submit: 'Submit',
    request: 'POST /groups/2/topics',
    async expectOne(page) {
      await press(page, 'Back');
      await expect(topicRow(page, TITLE)).toHaveCount(1);
    },
  },
  'a question to a doctor': {
    async write(page) {
      await openDoctorChat(page, 'pill@nolu.test');
      await press(page, 'Start New Conversation');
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

    const [method, path = ''] = request.split(' ');
    await desk.fault({ method, path, losesResponse: true, times: 1 });
    const lost = page.waitForResponse((response) => response.status() === 504);
    await press(page, submit);
    await lost;
    await page.reload();
    await expect(field(page)).toHaveValue('');
    await expectOne(page);
    expect(await desk.sent(request)).toHaveLength(1);
  });
}

test('a comment like an earlier one keeps its text if it fails', async ({ page, desk }) => {
  await openCommunity(page);
  await openTopic(page, LATE_PILL);
  await comment(page, COMMENT);
  await desk.fault({ method: 'POST', path: '/comments', status: 500 });
  await commentField(page).fill(COMMENT);
  await press(page, 'Send comment');
  await expect(page.getByText(/went wrong/)).toBeVisible();
  await expect(commentField(page)).toHaveValue(COMMENT);
});

test('an edited topic keeps her text over a reload, until she cancels', async ({ page }) => {
  await openCommunity(page);
  await openTopic(page, OWN_TOPIC);
  const text = page.getByRole('textbox', { name: /^Write/ });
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
  await FORMS['a comment']?.write(page);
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
