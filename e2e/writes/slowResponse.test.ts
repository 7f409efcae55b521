import { LATE_PILL, openCommunity, openTopic } from '../community/steps';
import { openDoctorChat } from '../doctorChat/steps';
import { field, openSettings } from '../settings/steps';
import { openSignedIn } from '../signIn';
import { button, composer, messages, openTab, press } from '../steps';
import { openTelehealth } from '../telehealth/steps';
import { expect, test } from '../test';

test('what she types while a comment is being sent stays, without the sent text', async ({
  page,
  desk,
}) => {
  await openCommunity(page);
  await openTopic(page, LATE_PILL);
  await desk.fault({ method: 'POST', path: '/comments?', delayMs: 1_000 });
  const composer = page.getByRole('textbox', { name: 'Add comment...' });
  await composer.fill('The same happened to me only last week.');
  await press(page, 'Send comment');
  await composer.fill('The same happened to me only last week. And then?');
  await expect(page.getByRole('article').filter({ hasText: 'The same' })).toBeVisible();
  await expect(composer).toHaveValue('And then?');
  await expect(composer).toBeFocused();
});

test('a comment that is being sent waits for its response when she comes back', async ({
  page,
  desk,
}) => {
  await openCommunity(page);
  await openTopic(page, LATE_PILL);
  await desk.fault({ method: 'POST', path: '/comments?', delayMs: 3_000 });
  const composer = page.getByRole('textbox', { name: 'Add comment...' });
  await composer.fill('The same happened to me last week.');
  await press(page, 'Send comment', 'Back');
  await openTopic(page, LATE_PILL);
  await expect(composer).toHaveValue('The same happened to me last week.');
  await expect(button(page, 'Send comment')).toBeDisabled();
  await expect(page.getByText('Replies (4)')).toBeVisible();
  await expect(composer).toHaveValue('');
});

test('a topic that fails after she has left is still there', async ({ page, desk }) => {
  await openCommunity(page);
  await press(page, 'Periods', 'Start a new topic');
  await desk.fault({ method: 'POST', path: '/topics?', status: 500, delayMs: 1_000, times: 1 });
  const title = page.getByRole('textbox', { name: 'Short title...' });
  await title.fill('Snacks for day one');
  await page.getByRole('textbox', { name: /^Write/ }).fill('What is the best snack for you?');
  await press(page, 'Submit', 'Back');
  await expect(page.getByRole('alert')).toBeVisible();
  await press(page, 'Start a new topic');
  await expect(title).toHaveValue('Snacks for day one');
  await press(page, 'Submit');
  await expect(page.getByRole('region', { name: 'Topic' })).toBeVisible();
  await press(page, 'Back', 'Start a new topic');
  await expect(title).toHaveValue('');
});

test('feedback that fails after she has left is still there', async ({ page, desk }) => {
  await openSettings(page, 'pill@nolu.test', 'Help Centre');
  await desk.fault({ method: 'POST', path: '/user/feedback', status: 500, delayMs: 1_000 });
  const note = field(page, 'Type your note here...');
  await note.fill('The ring is too small');
  await press(page, 'Submit', 'Back');
  await expect(page.getByRole('alert')).toBeVisible();
  await press(page, 'Help Centre');
  await expect(note).toHaveValue('The ring is too small');
});

test('symptoms that are saved late leave her where she is', async ({ page, desk }) => {
  await openSignedIn(page, 'pill@nolu.test');
  await press(page, 'Symptoms');
  await desk.fault({ method: 'POST', path: '/mass-store', delayMs: 2_000 });
  const saved = page.waitForResponse(/mass-store/);
  await page.getByText('Nausea', { exact: true }).click();
  await press(page, 'Submit Symptoms');
  await press(page.getByRole('dialog'), 'Close');
  await openTab(page, 'Community');
  await saved;
  await page.waitForLoadState('networkidle');
  await expect(page.getByRole('tab', { name: 'Community', selected: true })).toBeVisible();
});

test('a pill that is being saved cannot be logged again in a new log sheet', async ({
  page,
  desk,
}) => {
  await openSignedIn(page, 'pill@nolu.test');
  await desk.fault({ method: 'POST', path: '/activity-logs?', delayMs: 2_000, times: 1 });
  const pill = page.getByRole('checkbox', { name: 'Pill Taken' });
  await press(page, 'Log');
  await pill.click();
  await press(page, 'Submit Activity');
  await press(page.getByRole('dialog'), 'Close');
  await press(page, 'Log');
  await pill.click();
  await expect(button(page, 'Submit Activity')).toBeDisabled();
  await expect(page.getByText('Log added')).toBeVisible();
  await expect(button(page, 'Submit Activity')).toBeEnabled();
});

test('a form that is opened again while it is being saved follows the change', async ({
  page,
  desk,
}) => {
  await openSettings(page, 'pill@nolu.test', 'My Info');
  await desk.fault({ method: 'PUT', path: '/user/me', delayMs: 1_500 });
  await field(page, 'Preferred Name').fill('Mimi');
  await press(page, 'Save', 'Back', 'My Info');
  await expect(field(page, 'Preferred Name')).toHaveValue('');
  await field(page, 'Drug Allergies').fill('Penicillin');
  await expect(field(page, 'Preferred Name')).toHaveValue('Mimi');
  await expect(field(page, 'Drug Allergies')).toHaveValue('Penicillin');
});

test('who leaves while she joins telehealth finds its home in the tab', async ({ page, desk }) => {
  await openTelehealth(page, 'both');
  await press(page, 'Get Started');
  await desk.fault({ method: 'POST', path: 'telehealth-intros', delayMs: 1_000 });
  await page.getByRole('checkbox').click();
  await press(page, 'Check Availability');
  const joined = page.waitForResponse(/telehealth-intros/);
  await openTab(page, 'Home');
  await joined;
  await page.waitForLoadState('networkidle');
  await expect(page.getByRole('tab', { name: 'Home', selected: true })).toBeVisible();
  await openTab(page, 'Telehealth');
  await expect(page.getByRole('heading', { name: 'All Services' })).toBeVisible();
});

test('who comes back while her first message is being sent sees it arrive', async ({
  page,
  desk,
}) => {
  await openDoctorChat(page, 'pill@nolu.test');
  await press(page, 'Start New Conversation');
  await desk.fault({ method: 'POST', path: '/chats/messages', delayMs: 1_500 });
  await composer(page).fill('Is spotting normal?');
  await press(page, /^Start New Conversation:/, 'Back', 'Start New Conversation');
  await expect(messages(page)).toContainText('Is spotting normal?');
});
