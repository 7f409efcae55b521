import type { Page } from '@playwright/test';
import { signIn } from '../signIn';
import {
  banner,
  button,
  composer,
  holdRequests,
  messages,
  openTab,
  press,
  withoutMotion,
} from '../steps';
import { expect, test } from '../test';
import { changeCountry, expectBalance, openDoctorChat, openNewConversation } from './steps';

const START = 'Start New Conversation: 1 Message';
const FOLLOW_UP = 'Submit Follow-up Qn: 1 Message';
const WELCOME = /^Hi there! Submit your question/;
const LATEST = 'Thank you, I will go this week.';

const headerBalance = (page: Page, count: number) =>
  page.getByRole('img', { name: `Message balance: ${count}` });

async function openLatestConversation(page: Page) {
  await openDoctorChat(page, 'pill@nolu.test');
  await press(page, /Dr Farah Rahman/);
  await expect(page.getByText(LATEST)).toBeVisible();
}

async function send(page: Page, text: string, label = FOLLOW_UP) {
  await composer(page).fill(text);
  await press(page, label);
}

test('a new user can leave the tutorial, which waits until she comes back', async ({ page }) => {
  await openDoctorChat(page, 'both@nolu.test');
  for (const leave of [
    () => button(page, 'Previous page').click(),
    () => page.keyboard.press('Escape'),
  ]) {
    await button(page, 'Next page').waitFor();
    await leave();
    await expect(page.getByRole('tab', { name: 'Home' })).toHaveAttribute('aria-selected', 'true');
    await openTab(page, 'Dr Chat');
  }
  await expect(button(page, 'Next page')).toBeVisible();
});

test('tutorial, first question, live replies and the balance', async ({ page, desk }) => {
  await withoutMotion(page);
  await openDoctorChat(page, 'both@nolu.test');
  for (const number of [2, 3, 4, 5]) {
    await press(page, 'Next page');
    await expect(page.getByRole('img', { name: `Page ${number} of 5` })).toBeVisible();
  }
  await page.getByRole('link', { name: /^Doctor Chats Disclaimer/ }).click();
  await expect(page.getByText('Disclaimer (Doctor Chats)')).toBeVisible();
  await button(page, 'Close').last().click();
  await expect(button(page, 'Get Started')).toBeDisabled();
  await page.getByRole('checkbox').click();

  await desk.fault({ path: '/tutorials', status: 500, times: 1 });
  await press(page, 'Get Started');
  await expect(page.getByRole('alert')).toBeVisible();
  await press(page, 'Get Started');
  await expectBalance(page, '2 messages');
  await expect
    .poll(async () => JSON.stringify(await desk.calls()))
    .toMatch(/complete_dc_tutorials.*User_DC Tutorials_Completed.*COMPLETE_DC_TUTORIALS/);

  await press(page, 'Start New Conversation');
  await expect(page.getByText(WELCOME)).toBeVisible();
  await send(page, 'Is spotting normal?', START);
  await expect(headerBalance(page, 1)).toBeVisible();
  await expect(page.getByText(/^This is an automatic reply/)).toBeVisible({ timeout: 15_000 });

  // The seeds hold nine conversations.
  await desk.post('replies', { conversationId: 10, text: 'It often is.' });
  await expect(page.getByRole('heading', { name: 'Dr Farah Rahman' })).toBeVisible();
  await expect(messages(page).getByText('It often is.')).toHaveCount(1);
  await send(page, 'Thank you');
  await expect(headerBalance(page, 0)).toBeVisible();
  await expect(composer(page)).not.toBeEditable();
  await press(page, 'Buy More Messages');
  await expect(page.getByRole('heading', { name: 'Purchase Messages' })).toBeVisible();

  await press(page, 'Back', 'Back');
  await expectBalance(page, '0 message');
  await expect(button(page, /Dr Farah Rahman.*1 Question Answered/)).toBeVisible();
  await expect(button(page, 'Start New Conversation')).toBeDisabled();
});

test('a long conversation pages to its start although she writes meanwhile', async ({
  page,
  desk,
}) => {
  await openLatestConversation(page);
  await send(page, 'One more question');
  await expect(headerBalance(page, 4)).toBeVisible();
  await expect(page.getByText(WELCOME)).toHaveCount(0);

  await desk.fault({ path: 'page=2', status: 500, times: 1 });
  const scrollToTop = () =>
    messages(page).evaluate((list) => {
      list.scrollTop = -list.scrollHeight;
    });
  await scrollToTop();
  await expect(page.getByRole('alert')).toHaveText(/Something went wrong/);
  await expect(button(page, 'Load earlier messages')).toBeEnabled();
  await button(page, 'Load earlier messages').dispatchEvent('click');

  await expect(async () => {
    await scrollToTop();
    const texts = await messages(page).getByRole('listitem').allTextContents();
    expect(new Set(texts).size).toBe(texts.length);
    await expect(page.getByText(WELCOME)).toBeVisible({ timeout: 300 });
  }).toPass();
  await expect(page.getByText(/^I started the combined pill/)).toHaveCount(1);
  await expect(button(page, 'Load earlier messages')).toHaveCount(0);
});

test("a conversation never shows another one's messages or draft", async ({ page, desk }) => {
  await openLatestConversation(page);
  await composer(page).fill('Meant for Dr Rahman');

  await desk.fault({ path: '/conversations/2/messages', status: 500 });
  await desk.post('replies', { conversationId: 2, text: 'Your test is due.' });
  await press(page, /You have a new message/);
  await expect(page.getByRole('heading', { name: 'Dr Elaine Koh' })).toBeVisible();
  await expect(page.getByText("We couldn't load the messages.")).toBeVisible();
  await expect(page.getByText(LATEST)).toBeHidden();
  await expect(composer(page)).toHaveValue('');

  await desk.endFaults();
  await press(page, 'Try again');
  await expect(page.getByText(/cervical screening/)).toBeVisible();
  await expect(page.getByText('Your test is due.')).toHaveCount(1);
});

test('a send whose response is lost keeps her text, and costs one message in the end', async ({
  page,
  desk,
}) => {
  await openNewConversation(page);
  await desk.fault({ path: '/chats/messages', losesResponse: true, times: 3 });
  await send(page, 'A long question', START);
  await expect(page.getByRole('alert')).toBeVisible();
  await expect(composer(page)).toHaveValue('A long question');

  await desk.fault({ path: '/chats/messages', delayMs: 500, times: 1 });
  await button(page, START).dblclick();
  await expect(messages(page).getByText('A long question')).toBeVisible();
  await expect(composer(page)).toHaveValue('');
  await expect(headerBalance(page, 4)).toBeVisible();
  const sent = (await desk.sent('POST /chats/messages')).map(({ status }) => status);
  expect(sent).toEqual([504, 504, 504]);
});

test('a question that was sent does not look failed when the balance is not updated', async ({
  page,
}) => {
  await openNewConversation(page);
  await expect(headerBalance(page, 5)).toBeVisible();
  await page.route('**/messages-balances?*', (route) => route.abort());
  await send(page, 'Is spotting normal?', START);
  await expect(messages(page)).toContainText('Is spotting normal?');
  await page.waitForLoadState('networkidle');
  await expect(page.getByRole('dialog')).toHaveCount(0);
});

test('a message that had arrived after all is not paid for again when she corrects it', async ({
  page,
  desk,
}) => {
  await openNewConversation(page);
  await desk.fault({ path: '/chats/messages', losesResponse: true, times: 3 });
  await send(page, 'Is spoting normal?', START);
  await expect(page.getByRole('alert')).toBeVisible();
  await send(page, 'Is spotting normal?', START);
  await expect(page.getByText(/Your earlier message has arrived after all/)).toBeVisible();
  await expect(messages(page)).toContainText('Is spoting normal?');
  await expect(composer(page)).toHaveValue('Is spotting normal?');
  await expect(headerBalance(page, 4)).toBeVisible();

  await press(page, FOLLOW_UP);
  await expect(messages(page)).toContainText('Is spotting normal?');
  await expect(headerBalance(page, 3)).toBeVisible();
});

test('a question that fails is not taken for an equal one that she has just asked', async ({
  page,
  desk,
}) => {
  await openNewConversation(page);
  await send(page, 'Is spotting normal?', START);
  await expect(headerBalance(page, 4)).toBeVisible();
  await press(page, 'Back', 'Start New Conversation');
  await desk.fault({ method: 'POST', path: '/chats/messages', status: 500, times: 1 });
  await send(page, 'Is spotting normal?', START);
  await expect(page.getByRole('alert')).toBeVisible();
  await press(page, START);
  await expect(headerBalance(page, 3)).toBeVisible();
});

test('her text outlives an empty balance and a send that fails after she has left', async ({
  page,
  desk,
}) => {
  await desk.skipTours('both@nolu.test');
  await openNewConversation(page, 'both@nolu.test');
  await desk.fault({ method: 'POST', path: '/chats/messages', status: 500, times: 1 });
  const releaseQuestion = await holdRequests(page, 'POST', /\/chats\/messages/);
  await send(page, 'First question', START);
  await press(page, 'Back');
  releaseQuestion();
  await expect(page.getByRole('alert')).toBeVisible();
  await press(page, 'Start New Conversation');
  await expect(composer(page)).toHaveValue('First question');
  await press(page, START);
  await expect(headerBalance(page, 1)).toBeVisible();

  const releaseBalance = await holdRequests(page, 'GET', /messages-balances/);
  await send(page, 'Second question');
  await expect(composer(page)).toHaveValue('');
  await composer(page).fill('A third one');
  releaseBalance();
  await expect(button(page, 'Buy More Messages')).toBeVisible();
  await expect(composer(page)).not.toBeEditable();
  await expect(composer(page)).toHaveValue('A third one');
  await press(page, 'Buy More Messages', 'Back');
  await expect(composer(page)).toHaveValue('A third one');
});

test('free messages that expire with the page open lead to the packages', async ({
  page,
  desk,
}) => {
  await desk.skipTours('both@nolu.test');
  await openNewConversation(page, 'both@nolu.test');
  await expect(headerBalance(page, 2)).toBeVisible();
  await desk.clock('2026-04-20T02:00:00Z');
  await send(page, 'Is spotting normal?', START);
  await expect(page.getByRole('alert')).toHaveText(/You have no messages left/);
  await expect(button(page, 'Buy More Messages')).toBeEnabled();
  await expect(composer(page)).toHaveValue('Is spotting normal?');
  await press(page, 'Back');
  await expect(page.getByText(/^Your free messages expired on .* buy more\.$/)).toBeVisible();
});

test('the text stays in place that she reads while a reply arrives', async ({ page, desk }) => {
  await openLatestConversation(page);
  await messages(page).focus();
  await page.keyboard.press('PageUp');
  const list = messages(page);
  const rows = list.getByRole('listitem');
  const scrolledBy = () => list.evaluate(({ scrollTop }) => -scrollTop);
  await expect.poll(scrolledBy).toBeGreaterThan(100);
  await expect(rows.last()).toContainText(LATEST);

  const read = rows.nth(-4);
  // Earlier messages load, and the keyboard's scrolling ends.
  await page.waitForLoadState('networkidle');
  const before = await read.boundingBox();
  const text = await read.textContent();
  const countFetches = async () => (await desk.sent('GET /chats/conversations/1/messages')).length;
  const fetches = await countFetches();
  await desk.post('replies', { conversationId: 1, text: 'How are you?' });
  await expect(rows.last()).toContainText('How are you?');
  expect(await countFetches()).toBe(fetches);
  expect((await rows.filter({ hasText: text ?? '' }).boundingBox())?.y).toBeCloseTo(
    before?.y ?? 0,
    0,
  );

  await send(page, 'Much better');
  await expect(messages(page).getByText('Much better')).toBeInViewport();
});

test('replies show a banner, except in the open conversation', async ({ page, desk }) => {
  await openDoctorChat(page, 'pill@nolu.test');
  // The live updates start after the first page.
  await expect(async () => {
    await desk.post('replies', { conversationId: 2, text: 'One' });
    await expect(banner(page)).toBeVisible({ timeout: 3_000 });
  }).toPass();
  await desk.post('replies', { conversationId: 2, text: 'Two' });
  // The home lists the conversation that has just become one of the latest two.
  await expect(button(page, /^Dr Elaine Koh/)).toBeVisible();
  await press(page, /You have a new message/);
  await expect(messages(page)).toContainText('Two');

  await expect(banner(page)).toHaveCount(0, { timeout: 10_000 });
  await desk.post('replies', { conversationId: 2, text: 'Three' });
  await expect(messages(page)).toContainText('Three');
  await expect(banner(page)).toHaveCount(0);
});

test('a question that is too long keeps its end', async ({ page }) => {
  await openLatestConversation(page);
  await composer(page).fill('x'.repeat(512));
  await expect(page.getByText(/^Too long by 12\./)).toBeVisible();
  await expect(button(page, FOLLOW_UP)).toBeDisabled();
  await composer(page).fill('x'.repeat(499));
  await expect(page.getByText('499 of 500 characters')).toBeVisible();
  await expect(button(page, FOLLOW_UP)).toBeEnabled();
});

test('an unknown list of countries is not taken for a country without doctor chat', async ({
  page,
  desk,
}) => {
  await desk.fault({ path: '/doctor-chat/api/v1/countries', status: 500 });
  await openDoctorChat(page, 'pill@nolu.test');
  await expect(page.getByText("We couldn't load doctor chat.")).toBeVisible();
  await expect(page.getByText(/unavailable in your region/)).toBeHidden();
  await desk.endFaults();
  await press(page, 'Try again');
  await expectBalance(page, '5 messages');
});

test('the home and the list offer a retry', async ({ page, desk }) => {
  await desk.fault({ path: '/messages-balances', status: 500, times: 1 });
  await desk.fault({ path: '/chats/conversations', status: 500, times: 2 });
  await openDoctorChat(page, 'pill@nolu.test');
  await expect(button(page, 'Try again')).toHaveCount(2);
  await button(page, 'Try again').first().click();
  await expectBalance(page, '5 messages');
  await press(page, 'View more');
  await expect(page.getByRole('heading', { name: 'Conversations', exact: true })).toBeVisible();
  await press(page, 'Try again');
  await expect(button(page, /Question Answered/)).toHaveCount(3);
});

test('a push opens its conversation, and a failed balance is not taken for none', async ({
  page,
  desk,
}) => {
  await signIn(page, 'pill@nolu.test');
  await desk.fault({ path: '/messages-balances', status: 500 });
  await expect(async () => {
    await desk.post('replies', { conversationId: 2, text: 'Your test is due.' });
    await button(page, /You have a new message/).click({ timeout: 3_000 });
  }).toPass();
  await expect(page.getByRole('heading', { name: 'Dr Elaine Koh' })).toBeVisible();
  await expect(composer(page)).toHaveValue("We couldn't load your balance.");
  await desk.endFaults();
  await press(page, 'Try again');
  await expect(headerBalance(page, 5)).toBeVisible();
  await expect(composer(page)).toBeEditable();
});

test('a reply that was sent while the connection was down shows afterwards', async ({
  page,
  desk,
}) => {
  await openLatestConversation(page);
  await desk.post('disconnect');
  await desk.post('replies', { conversationId: 1, text: 'Sent in the gap' });
  await expect(messages(page).getByText('Sent in the gap')).toHaveCount(1, { timeout: 15_000 });
});

test('a reply that was sent before the conversation was live shows too', async ({ page, desk }) => {
  const release = await holdRequests(page, 'POST', /realtime\/auth/);
  await openLatestConversation(page);
  await desk.post('replies', { conversationId: 1, text: 'Sent in the gap' });
  release();
  await expect(messages(page).getByText('Sent in the gap')).toHaveCount(1);
});

test("a link to another country's conversation can't be answered", async ({ page }) => {
  await openDoctorChat(page, 'pill@nolu.test');
  await page.goto('/doctorMessage/1/PH');
  await expect(headerBalance(page, 5)).toBeVisible();
  await composer(page).fill('Hello');
  await expect(button(page, START)).toBeDisabled();
});

test('the tab follows a change of country', async ({ page }) => {
  await openDoctorChat(page, 'us@nolu.test');
  await changeCountry(page, 'United States', 'Singapore');
  await press(page, 'Buy more');
  await expect(page.getByRole('radio')).toHaveCount(3);
  await changeCountry(page, 'Singapore', 'United States');
  await expect(button(page, 'Notify Me')).toBeVisible();
});

test('outside the service region she can ask to be notified', async ({ page, desk }) => {
  await openDoctorChat(page, 'us@nolu.test');
  await expect(page.getByText('United States', { exact: true })).toBeVisible();
  await expect(page.getByRole('tab', { name: 'Dr Chat' })).toBeHidden();
  await desk.fault({ path: '/notify-me', status: 500, times: 1 });
  await press(page, 'Notify Me');
  await expect(page.getByRole('alert')).toBeVisible();
  await press(page, 'Notify Me');
  await expect(page.getByRole('tab', { name: 'Home' })).toHaveAttribute('aria-selected', 'true');
  expect((await desk.sent('POST /notify-me')).at(-1)).toMatchObject({
    body: { country: 'US' },
    status: 200,
  });
});
