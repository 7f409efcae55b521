import type { Page } from '@playwright/test';
import { openDoctorChat } from '../doctorChat/steps';
import { button, holdRequests, press } from '../steps';
import { type Desk, expect, test } from '../test';

/** Her latest conversation, with 12 answers. */
const conversationId = 1;

/** Sends a doctor's reply while the app is subscribed to no channel. */
async function replyDuringOutage(page: Page, desk: Desk, text: string) {
  const endOutage = await holdRequests(page, 'POST', /realtime\/auth/);
  await desk.post('disconnect');
  await desk.post('replies', { conversationId, text });
  endOutage();
}

test('replies that are missed during an outage show after the reconnect', async ({
  page,
  desk,
}) => {
  const answered = (count: number) => button(page, new RegExp(`${count} Question Answered`));
  const afterReconnect = { timeout: 20_000 };
  await openDoctorChat(page, 'pill@nolu.test');
  await expect(answered(12)).toBeVisible();
  // The push shows that the connection is up.
  await desk.post('push', { email: 'pill@nolu.test', title: 'Connected' });
  await press(page, 'Dismiss');

  await replyDuringOutage(page, desk, 'On the home page');
  await expect(answered(13)).toBeVisible(afterReconnect);

  await press(page, 'View more');
  await expect(button(page, /Question Answered/)).toHaveCount(3);
  await replyDuringOutage(page, desk, 'In the list');
  await answered(14).click(afterReconnect);

  const messages = page.getByRole('list', { name: 'Messages' });
  await expect(messages.getByText('In the list')).toBeVisible();
  await replyDuringOutage(page, desk, 'In the conversation');
  await expect(messages.getByText('In the conversation')).toHaveCount(1, afterReconnect);
});
