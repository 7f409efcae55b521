import type { Page } from '@playwright/test';
import { SEED_PASSWORD } from '../../server/accounts/seeds';
import {
  choose,
  comment,
  commentField,
  draftTopic,
  titleField,
  topicRow,
  visitTopic,
} from '../community/steps';
import { checkOut, chooseOutcome, expectBalance, openCheckout } from '../doctorChat/steps';
import { field, openSettings, pressByPrefix } from '../settings/steps';
import { openApi, openSignedIn } from '../signIn';
import { button, press, showApp } from '../steps';
import { type Desk, EVENING, expect, MORNING, test } from '../test';

const EMAIL = 'pill@nolu.test';

async function addNote(page: Page) {
  await openSignedIn(page, EMAIL);
  await press(page, 'Log', /^Add a\s+Note/);
  await page.getByRole('textbox', { name: 'Your note' }).fill('Slept badly');
  await press(page, 'Add Note');
}

async function expectOneNote(page: Page) {
  await expect(page.getByText('Note added')).toBeVisible();
  await page.reload();
  await press(page, 'Log');
  await expect(page.getByRole('dialog').getByText(/^20 Mar - /)).toHaveCount(1);
}

type Write = (page: Page, desk: Desk) => Promise<unknown>;

/** Each makes one write, and checks that it counts once. */
const WRITES: Record<string, [name: string, write: Write]> = {
  'a log': [
    'POST /activity-logs',
    async (page) => {
      await addNote(page);
      await expectOneNote(page);
    },
  ],
  'a comment': [
    'POST /topics/1/comments',
    async (page) => {
      await visitTopic(page);
      await comment(page, 'The same happened to me last week.');
      await visitTopic(page);
      await expect(page.getByText('Replies (4)')).toBeVisible();
    },
  ],
  'a topic': [
    'POST /groups/2/topics',
    async (page) => {
      await draftTopic(page);
      await press(page, 'Submit');
      await expect(page.getByRole('region', { name: 'Topic' })).toBeVisible();
      await press(page, 'Back');
      await expect(topicRow(page, 'Snacks for day one')).toHaveCount(1);
    },
  ],
  'a password change': [
    'PUT /user/change-password',
    async (page) => {
      await openSettings(page, EMAIL, 'Settings', 'Change password');
      await field(page, 'Current Password').fill(SEED_PASSWORD);
      await field(page, 'New Password').fill('Changed123!');
      await field(page, 'Confirm Password').fill('Changed123!');
      await pressByPrefix(page, 'Submit');
      await expect(page.getByText('Password successfull changed')).toBeVisible();
    },
  ],
  'the deletion of an account': [
    'DELETE /user/me',
    async (page) => {
      await openSettings(page, EMAIL, 'Settings', 'Delete Account', 'Yes, proceed');
      // The request for her profile finds no account, and signs her out.
      await showApp(page, 'hidden');
      await showApp(page, 'visible');
      await expect(page.getByText('Account successfully deleted')).toBeVisible();
    },
  ],
  'a new payment code': [
    'PUT /messages/1/resend-otp',
    async (page, desk) => {
      await page.clock.install();
      await openCheckout(page, 'ph@nolu.test');
      await checkOut(page);
      await chooseOutcome(page, 'Pay with a code');
      await expect(page.getByText(/\*0142/)).toBeVisible();
      await page.clock.runFor(30_000);
      await press(page, 'Resend OTP Code');
      await expect(page.getByRole('timer')).not.toHaveText('00 :00');
      expect(await desk.mails()).toHaveLength(2);
    },
  ],
  'a survey': [
    'POST /chats/survey',
    async (page) => {
      await openSignedIn(page, EMAIL, '/kit');
      await press(page, 'Doctor chat survey', 'Start survey', 'Love it!', 'Next');
      await page.getByRole('slider').press('ArrowRight');
      await press(page, 'Next', 'Twice a year or less', 'Next');
      await page.getByRole('textbox', { name: /like most/ }).fill('Quick answers');
      await press(page, 'Next', 'Return to Home');
      await expectBalance(page, '6 messages');
    },
  ],
};

for (const [title, [name, write]] of Object.entries(WRITES)) {
  test(`${title} whose response is lost is saved once, without a failure`, async ({
    page,
    desk,
  }) => {
    const [method, path] = name.split(' ');
    await desk.fault({ method, path: `${path}?`, losesResponse: true, times: 1 });
    await write(page, desk);
    expect(await desk.sent(name)).toMatchObject([{ status: 504 }, { status: 200 }]);
    // Not awaited, because a message disappears by itself.
    expect(await page.getByText(/went wrong|internet connection/).count()).toBe(0);
  });
}

test('a pill that seemed to fail is still logged after another activity', async ({
  page,
  desk,
}) => {
  await desk.reset(EVENING);
  await desk.fault({ method: 'POST', path: '/activity-logs?', losesResponse: true, times: 3 });
  await openSignedIn(page, 'both@nolu.test');
  await press(page, 'Log');
  await page.getByRole('checkbox', { name: 'Pill Taken' }).click();
  await press(page, 'Submit Activity');
  await expect(page.getByText(/went wrong/)).toBeVisible();
  await page.getByRole('checkbox', { name: 'Heavy Flow' }).click();
  await press(page, 'Submit Activity');
  await expect(page.getByText('Log added successfully!')).toBeVisible();
  const own = await openApi(page, 'both@nolu.test');
  const logged: { label: string }[] = await own('GET', `/activity-logs?startDateTime=${MORNING}`);
  expect(logged.map(({ label }) => label)).toEqual(['Heavy Flow', 'Pill Taken']);
});

for (const [title, note] of [
  ['another press', 'Slept badly'],
  ['its correction', 'Slept very badly'],
] as const) {
  test(`a note that seemed to fail is not saved again by ${title}`, async ({ page, desk }) => {
    await desk.fault({ method: 'POST', path: '/activity-logs?', losesResponse: true, times: 3 });
    await addNote(page);
    await expect(page.getByText(/went wrong/)).toBeVisible();
    await page.getByRole('textbox', { name: 'Your note' }).fill(note);
    await press(page, 'Add Note');
    await expectOneNote(page);
  });
}

test('a pill that seemed to fail is not logged twice', async ({ page, desk }) => {
  await desk.reset(EVENING);
  await desk.fault({ method: 'POST', path: '/activity-logs?', losesResponse: true, times: 3 });
  await openSignedIn(page, EMAIL);
  await press(page, 'Log');
  await page.getByRole('checkbox', { name: 'Pill Taken' }).click();
  await press(page, 'Submit Activity');
  await expect(page.getByText(/went wrong/)).toBeVisible();
  await page.getByRole('radio', { name: 'Earlier On' }).click();
  await press(page, 'Submit Activity', 'Log it anyway');
  await expect(page.getByText('Log added')).toBeVisible();
  await page.reload();
  await press(page, 'Log');
  await expect(page.getByRole('dialog').getByText(/^20 Mar - /)).toHaveCount(1);
});

test('symptoms that seemed to fail are replaced by another choice', async ({ page, desk }) => {
  await desk.fault({ method: 'POST', path: '/mass-store', losesResponse: true, times: 3 });
  await openSignedIn(page, EMAIL);
  await press(page, 'Symptoms');
  for (const name of ['Nausea', 'Acne']) await page.getByRole('checkbox', { name }).click();
  await press(page, 'Submit Symptoms');
  await expect(page.getByText(/went wrong/)).toBeVisible();
  await page.getByRole('checkbox', { name: 'Nausea' }).click();
  await press(page, 'Submit Symptoms');
  await expect(page.getByRole('heading', { name: 'Acne: what it means' })).toBeInViewport();
  await expect(button(page, 'Nausea')).toHaveCount(0);
});

test('a comment that seemed to fail is replaced by its correction', async ({ page, desk }) => {
  await desk.fault({ method: 'POST', path: '/comments?', losesResponse: true, times: 3 });
  await visitTopic(page);
  const field = commentField(page);
  await field.fill('The same hapened to me last week.');
  await press(page, 'Send comment');
  await expect(page.getByText(/went wrong/)).toBeVisible();
  await field.fill('The same happened to me last week.');
  await press(page, 'Send comment');
  await expect(page.getByRole('article').filter({ hasText: 'The same happened' })).toBeVisible();
  await visitTopic(page);
  await expect(page.getByText('Replies (4)')).toBeVisible();
});

test('an edit that seemed to fail is replaced by its correction', async ({ page, desk }) => {
  await visitTopic(page);
  await comment(page, 'The same happened to me last week.');
  const posted = page.getByRole('article').first();
  await choose(posted, 'Edit');
  const field = page.getByRole('textbox', { name: 'Edit comment...' });
  await desk.fault({ method: 'PUT', path: '/comments/', losesResponse: true, times: 3 });
  await field.fill('The same hapened to me last month.');
  await press(page, 'Save comment');
  await expect(page.getByText(/went wrong/)).toBeVisible();
  await field.fill('The same happened to me last month.');
  await press(page, 'Save comment');
  await expect(posted).toContainText('happened to me last month.');
});

test('a topic that seemed to fail can be submitted again', async ({ page, desk }) => {
  await desk.fault({ method: 'POST', path: '/topics?', losesResponse: true, times: 3 });
  await draftTopic(page);
  await press(page, 'Submit');
  await expect(page.getByText(/went wrong/)).toBeVisible();
  // Looks for similar topics again, and finds this one.
  await titleField(page).fill('Snacks for day on');
  await expect(topicRow(page, 'Snacks for day one')).toBeVisible();
  await titleField(page).fill('Snacks for day one');
  await press(page, 'Submit');
  await expect(page.getByRole('region', { name: 'Topic' })).toBeVisible();
  await press(page, 'Back');
  await expect(topicRow(page, 'Snacks for day one')).toHaveCount(1);
});

test('a usual time that seemed to fail shows as it was saved', async ({ page, desk }) => {
  await openSettings(page, EMAIL, 'My Birth Control');
  // The push shows that the server can tell the app about changes.
  await expect.poll(desk.requestNames).toContain('PUT /user/device-tokens');
  await desk.post('push', { email: EMAIL, title: 'Connected' });
  await press(page, 'Dismiss');
  await press(page, /^Usual Time Taken/);
  await desk.fault({ method: 'PUT', path: '/user-answers/active', losesResponse: true, times: 3 });
  await page.getByRole('slider', { name: 'Hour' }).press('ArrowUp');
  await press(page, 'Done');
  await expect(page.getByText(/went wrong/)).toBeVisible();
  await expect(button(page, /^Usual Time Taken/).first()).toHaveText(/8\s:\s00\sPM/);
});

test('feedback that is corrected after a failure outlasts leaving', async ({ page, desk }) => {
  await openSettings(page, EMAIL, 'Help Centre', 'Provide Feedback');
  const note = field(page, 'Type your note here...');
  await desk.fault({ method: 'POST', path: '/user/feedback', status: 500, times: 1 });
  await note.fill('The ring is too small');
  await press(page, 'Submit');
  await expect(page.getByText(/went wrong/)).toBeVisible();
  await note.fill('The ring is a little small');
  await press(page, 'Back', 'Help Centre', 'Submit');
  await expect(page.getByText('Thank you for feedback')).toBeVisible();
  const { body } = (await desk.sent('POST /user/feedback')).at(-1) ?? {};
  expect(body).toMatchObject({ content: 'The ring is a little small', type: 2 });
});
