import {
  commentField,
  draftTopic,
  LATE_PILL,
  openTopic,
  titleField,
  visitTopic,
} from '../community/steps';
import { openNewConversation } from '../doctorChat/steps';
import { field, openSettings } from '../settings/steps';
import { openSignedIn } from '../signIn';
import { button, composer, holdRequests, messages, openTab, press } from '../steps';
import { openTelehealth } from '../telehealth/steps';
import { EVENING, expect, test } from '../test';

test('what she types while a comment is being sent stays, without the sent text', async ({
  page,
}) => {
  const field = commentField(page);
  await visitTopic(page);
  const release = await holdRequests(page, 'POST', /\/comments\?/);
  await field.fill('The same happened to me only last week.');
  await press(page, 'Send comment');
  await field.fill('The same happened to me only last week. And then?');
  release();
  await expect(page.getByRole('article').filter({ hasText: 'The same' })).toBeVisible();
  await expect(field).toHaveValue('And then?');
  await expect(field).toBeFocused();
});

test('a comment that is being sent waits for its response when she comes back', async ({
  page,
}) => {
  const field = commentField(page);
  await visitTopic(page);
  const release = await holdRequests(page, 'POST', /\/comments\?/);
  await field.fill('The same happened to me last week.');
  await press(page, 'Send comment', 'Back');
  await openTopic(page, LATE_PILL);
  await expect(field).toHaveValue('The same happened to me last week.');
  await expect(button(page, 'Send comment')).toBeDisabled();
  release();
  await expect(page.getByText('Replies (4)')).toBeVisible();
  await expect(field).toHaveValue('');
});

test('a topic that fails after she has left is still there', async ({ page, desk }) => {
  await draftTopic(page);
  await desk.fault({ method: 'POST', path: '/topics?', status: 500, times: 1 });
  const release = await holdRequests(page, 'POST', /\/topics\?/);
  await press(page, 'Submit', 'Back');
  release();
  await expect(page.getByRole('alert')).toBeVisible();
  await press(page, 'Start a new topic');
  await expect(titleField(page)).toHaveValue('Snacks for day one');
  await press(page, 'Submit');
  await expect(page.getByRole('region', { name: 'Topic' })).toBeVisible();
  await press(page, 'Back', 'Start a new topic');
  await expect(titleField(page)).toHaveValue('');
});

test('feedback that fails after she has left is still there', async ({ page, desk }) => {
  await openSettings(page, 'pill@nolu.test', 'Help Centre');
  await desk.fault({ method: 'POST', path: '/user/feedback', status: 500 });
  const release = await holdRequests(page, 'POST', /\/user\/feedback/);
  const note = field(page, 'Type your note here...');
  await note.fill('The ring is too small');
  await press(page, 'Submit', 'Back');
  release();
  await expect(page.getByRole('alert')).toBeVisible();
  await press(page, 'Help Centre');
  await expect(note).toHaveValue('The ring is too small');
});

test('symptoms that are saved late leave her where she is', async ({ page }) => {
  await openSignedIn(page, 'pill@nolu.test');
  await press(page, 'Symptoms');
  const release = await holdRequests(page, 'POST', /mass-store/);
  const saved = page.waitForResponse(/mass-store/);
  await page.getByText('Nausea', { exact: true }).click();
  await press(page, 'Submit Symptoms');
  await press(page.getByRole('dialog'), 'Close');
  await openTab(page, 'Community');
  release();
  await saved;
  await page.waitForLoadState('networkidle');
  await expect(page.getByRole('tab', { name: 'Community', selected: true })).toBeVisible();
});

test('a pill that is being saved cannot be logged again in a new log sheet', async ({
  page,
  desk,
}) => {
  await desk.reset(EVENING);
  await openSignedIn(page, 'pill@nolu.test');
  const release = await holdRequests(page, 'POST', /\/activity-logs\?/);
  const pill = page.getByRole('checkbox', { name: 'Pill Taken' });
  await press(page, 'Log');
  await pill.click();
  await press(page, 'Submit Activity');
  await press(page.getByRole('dialog'), 'Close');
  await press(page, 'Log');
  await pill.click();
  await expect(button(page, 'Submit Activity')).toBeDisabled();
  release();
  await expect(page.getByText('Log added')).toBeVisible();
  await expect(button(page, 'Submit Activity')).toBeEnabled();
});

test('a form that is opened again while it is being saved follows the change', async ({ page }) => {
  await openSettings(page, 'pill@nolu.test', 'My Info');
  const release = await holdRequests(page, 'PUT', /\/user\/me/);
  await field(page, 'Preferred Name').fill('Mimi');
  await press(page, 'Save', 'Back', 'My Info');
  await expect(field(page, 'Preferred Name')).toHaveValue('');
  await field(page, 'Drug Allergies').fill('Penicillin');
  release();
  await expect(field(page, 'Preferred Name')).toHaveValue('Mimi');
  await expect(field(page, 'Drug Allergies')).toHaveValue('Penicillin');
});

test('who leaves while she joins telehealth finds its home in the tab', async ({ page }) => {
  await openTelehealth(page, 'both');
  await press(page, 'Get Started');
  const release = await holdRequests(page, 'POST', /telehealth-intros/);
  await page.getByRole('checkbox').click();
  await press(page, 'Check Availability');
  const joined = page.waitForResponse(/telehealth-intros/);
  await openTab(page, 'Home');
  release();
  await joined;
  await page.waitForLoadState('networkidle');
  await expect(page.getByRole('tab', { name: 'Home', selected: true })).toBeVisible();
  await openTab(page, 'Telehealth');
  await expect(page.getByRole('heading', { name: 'All Services' })).toBeVisible();
});

test('who comes back while her first message is being sent sees it arrive', async ({ page }) => {
  await openNewConversation(page);
  const release = await holdRequests(page, 'POST', /\/chats\/messages/);
  await composer(page).fill('Is spotting normal?');
  await press(page, /^Start New Conversation:/, 'Back', 'Start New Conversation');
  release();
  await expect(messages(page)).toContainText('Is spotting normal?');
});

test('who leaves while her new method is being saved finds its status on Today', async ({
  page,
}) => {
  await openSignedIn(page, 'pill@nolu.test');
  await press(page, 'Log', /^Change\sMethod$/, 'None');
  const release = await holdRequests(page, 'POST', /\/user-answers/);
  const saving = page.waitForRequest(/\/user-answers/);
  await press(page, 'Continue', 'PMS', 'Continue');
  await saving;
  await press(page, 'Back', 'Back');
  release();
  await expect(page.getByRole('heading', { name: 'Protected', exact: true })).toHaveCount(0);
});
