import type { Page } from '@playwright/test';
import { answer, field, openQuestions } from '../medical/steps';
import { expectRoute, navigateTo, openRoute, startAs } from '../navigation/steps';
import { openApi, openSignedIn, submitSignIn } from '../signIn';
import { composer, messages, press } from '../steps';
import { expect, test } from '../test';

const NO_SLOT = "I don't see a slot that I want (Acne Consult)";

/** Opens the chat as the booking does. */
const openWith = (page: Page, liveChatMessage: string) =>
  navigateTo(page, 'SCREEN_TODAY', { shouldDisplayLiveChat: true, liveChatMessage });

test('what the app says for her arrives once, whatever fails', async ({ page, desk }) => {
  await startAs(page, 'pill');
  await desk.fault({ path: '/chats/support', status: 500, times: 1 });
  // More often than the app repeats the request by itself.
  await desk.fault({ path: '/chats/messages', losesResponse: true, times: 3 });
  await openWith(page, NO_SLOT);
  await press(page, 'Try again');
  await expect(composer(page)).toHaveValue(NO_SLOT);

  // The reply shows that it has arrived.
  await expect(messages(page).getByText(NO_SLOT)).toHaveCount(1);
  await expect(composer(page)).toHaveValue('');
  await expect(messages(page).getByText(/open Acne Consult under Telehealth/)).toHaveCount(1);
});

test('what the app says for her leaves what she is typing', async ({ page }) => {
  await startAs(page, 'pill');
  await press(page, "Let's chat");
  await composer(page).fill('Half a question');
  await press(page.getByRole('dialog'), 'Close');
  await openWith(page, NO_SLOT);
  await expect(messages(page).getByText(NO_SLOT)).toHaveCount(1);
  await expect(composer(page)).toHaveValue('Half a question');
});

test('the conversation is hers alone, and is back with her', async ({ page, desk }) => {
  await startAs(page, 'pill');
  await press(page, "Let's chat");
  await composer(page).fill('Where is my order?');
  await press(page, 'Send Message');
  await expect(messages(page)).toContainText('Where is my order?');
  await composer(page).fill('Half a question');

  for (const [email, count] of [
    ['both@nolu.test', 0],
    ['pill@nolu.test', 1],
  ] as const) {
    await desk.endSessions();
    await press(page, 'Send Message');
    await expectRoute(page, 'SCREEN_BOARDING');
    await expect(page.getByRole('dialog')).toHaveCount(0);
    await openRoute(page, 'SCREEN_SIGN_IN');
    await submitSignIn(page, email);
    await press(page, "Let's chat");
    await expect(messages(page)).toContainText('This is Nolu support');
    await expect(messages(page).getByText('Where is my order?')).toHaveCount(count);
    await expect(composer(page)).toHaveValue('');
    await composer(page).fill('Half a question');
  }
});

test('an answer shows on both of her devices, with the question', async ({ page, secondPage }) => {
  for (const device of [page, secondPage]) {
    await startAs(device, 'pill');
    await press(device, "Let's chat");
    await expect(messages(device)).toContainText('This is Nolu support');
  }
  await composer(page).fill('Where is my order?');
  await press(page, 'Send Message');
  for (const device of [page, secondPage]) {
    await expect(messages(device)).toContainText(/Where is my order\?.*This is an automatic reply/);
  }
});

test('each answer that comes while the chat is closed can open it', async ({ page, desk }) => {
  // In the Philippines, Today has no button for the chat.
  await startAs(page, 'ph');
  await openRoute(page, 'SCREEN_HEAVY_PERIOD');
  const next = 'Swipe right to continue';
  await press(page, next, next, next, 'Speak to Nolu care team');
  await composer(page).fill('Where is my order?');
  await press(page, 'Send Message');
  await expect(messages(page)).toContainText('This is an automatic reply');
  for (const text of ['It is on its way', 'It arrives today']) {
    await press(page.getByRole('dialog'), 'Close');
    await expect(page.getByRole('dialog')).toHaveCount(0);
    await desk.post('replies', { text });
    await press(page, /Nolu Support has replied/);
    await expect(messages(page)).toContainText(text);
  }
});

test('an answer opens above a half-filled form, which outlasts a notice that closes it', async ({
  page,
  desk,
}) => {
  const email = 'pill@nolu.test';
  await openQuestions(page, 'pill', 'sti-teleconsultation');
  await answer(page, ['Which statements', 'None of the above']);
  const question = field(page, 'Your questions');
  await question.fill('The HPV vaccine');

  const callApi = await openApi(page, email, 'doctorChat');
  const { id } = await callApi('POST', '/chats/support');
  await desk.post('replies', { conversationId: id, text: 'It arrives today' });
  await press(page, /Nolu Support has replied/);
  await expect(messages(page)).toContainText('It arrives today');
  await press(page.getByRole('dialog'), 'Close');
  await expect(question).toHaveValue('The HPV vaccine');

  const data = { deeplink: 'noluapp://today' };
  await desk.post('push', { email, title: 'Time to take your pill', data });
  await press(page, 'Time to take your pill');
  await expectRoute(page, 'SCREEN_TODAY');
  await navigateTo(page, 'SCREEN_TELEHEALTH_PRODUCT', { productKey: 'sg-sti-teleconsultation' });
  await press(page, 'Get Started', 'Start');
  await answer(page, ['confirm your information'], ['Which statements']);
  await expect(question).toHaveValue('The HPV vaccine');

  // A chosen time would be lost, which takes one question.
  await answer(page, ['talk about']);
  await press(page, 'Select Time', '02:00 PM', 'Confirm');
  await desk.post('push', { email, title: 'Your pill is late', data });
  await press(page, 'Your pill is late', 'Leave');
  await expectRoute(page, 'SCREEN_TODAY');
});

test("Today's own prompts wait until the live chat has closed", async ({ page }) => {
  const link = '/today?shouldDisplayLiveChat=true&messageId=1';
  await openSignedIn(page, 'patch@nolu.test', link);
  await expect(messages(page)).toContainText('This is Nolu support');
  await page.waitForLoadState('networkidle');
  await press(page.getByRole('dialog', { name: 'Live chat' }), 'Close');
  await expect(page.getByRole('dialog', { name: 'Birth control check-in' })).toBeVisible();
});
