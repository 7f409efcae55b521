import type { Locator } from '@playwright/test';
import { openApi } from '../signIn';
import { openTab, passTime, press, showApp } from '../steps';
import { expect, test } from '../test';
import { CRAMP_KIT, choose, LATE_PILL, OWN_TOPIC, openCommunity, search, topicRow } from './steps';

test('the feed pages, and follows the search, the filter and the saved sort', async ({
  page,
  desk,
}) => {
  await openCommunity(page);
  const query = async () => (await desk.sent('GET /topics/home')).at(-1)?.query;
  await topicRow(page, LATE_PILL).hover();
  await expect(async () => {
    await page.mouse.wheel(0, 3000);
    await expect(topicRow(page, 'Condom broke last night')).toBeInViewport({ timeout: 200 });
  }).toPass();
  expect(await query()).toMatchObject({ page: '2' });
  await expect(topicRow(page, LATE_PILL)).toHaveCount(0);

  await search(page, 't/[menstrual cup](3)');
  await expect(page.getByRole('searchbox')).toHaveValue('menstrual cup');
  await expect(page.getByRole('article')).toHaveCount(1);
  await page.getByRole('switch', { name: 'Doctor replies only' }).click();
  await expect(page.getByText(/^No topics were found/)).toBeVisible();

  await search(page, '');
  await press(page, /^Sort by/);
  await page.getByRole('radio', { name: /^Top/ }).click();
  await expect(page.getByRole('article').first()).toHaveAccessibleName(CRAMP_KIT);
  expect(await query()).toMatchObject({ q: '', orderBy: 'top', commentedByDoctor: 'true' });

  await page.reload();
  await openTab(page, 'Community');
  await expect(page.getByRole('button', { name: 'Sort by: Top' })).toBeVisible();
});

const topOf = async (item: Locator) => (await item.boundingBox())?.y ?? 0;

test('a feed that she returns to has the new topics, and what she read stays in place', async ({
  page,
}) => {
  await page.clock.install();
  await openCommunity(page);
  const read = topicRow(page, 'Condom broke last night');
  await topicRow(page, LATE_PILL).hover();
  await expect(async () => {
    await page.mouse.wheel(0, 3000);
    await expect(read).toBeInViewport({ timeout: 200 });
  }).toPass();
  const heading = page.getByRole('heading', { name: 'My Feed' });
  const [start, place] = [await topOf(heading), await topOf(read)];

  await showApp(page, 'hidden');
  const other = await openApi(page, 'us@nolu.test', 'community');
  const title = 'Snacks for day one';
  await other('POST', '/groups/2/topics', { title, description: 'Is a banana the best one?' });
  await passTime(page, '05:00');
  await showApp(page, 'visible');
  // The new topic is inserted above.
  await expect.poll(() => topOf(heading)).toBeLessThan(start);
  // Within 5 pixels: the rows' heights are fractions.
  expect(await topOf(read)).toBeCloseTo(place, -1);
  // The list may still be keeping her place.
  await expect(async () => {
    await page.mouse.wheel(0, -20_000);
    await expect(topicRow(page, title)).toBeInViewport({ timeout: 500 });
  }).toPass();
});

test('an opened topic has the latest count and text, and takes in more by keyboard', async ({
  page,
}) => {
  await openCommunity(page);
  const other = await openApi(page, 'us@nolu.test', 'community');
  const own = await openApi(page, 'pill@nolu.test', 'community');
  await search(page, OWN_TOPIC);
  const row = topicRow(page, OWN_TOPIC);
  await expect(row.getByRole('button', { name: 'Replies, 4' })).toBeVisible();
  const { id } = (await own('GET', `/topics/home?q=${OWN_TOPIC.slice(0, -1)}`))[0];
  const content = 'I set a second clock on my phone for this.';
  const reply = await other('POST', `/topics/${id}/comments`, { content });
  await own('PUT', `/topics/${id}`, { title: OWN_TOPIC, description: 'I fly to Paris.' });

  await press(row, OWN_TOPIC);
  await expect(page.getByText('Replies (5)')).toBeVisible();
  await expect(page.getByRole('region', { name: 'Topic' })).toContainText('Paris');
  await other('DELETE', `/comments/${reply.id}`);
  await press(page.getByRole('article').filter({ hasText: content }), 'Like, 0');
  await expect(page.getByText('Replies (4)')).toBeVisible();
  await expect(page.getByText(content)).toHaveCount(0);

  await other('POST', `/topics/${id}/comments`, { content });
  await page.getByRole('button', { name: 'Refresh' }).last().press('Enter');
  await expect(page.getByText('Replies (5)')).toBeVisible();
  await expect(page.getByText(content)).toBeVisible();
});

test('a list that has become empty says so in place of its rows', async ({ page }) => {
  await page.setViewportSize({ width: 360, height: 640 });
  await openCommunity(page);
  const noTopics = page.getByText(/^No topics were found/);
  await expect(page.getByRole('article').first()).toBeVisible();
  await search(page, 'nothing like this');
  await expect(noTopics).toBeInViewport({ ratio: 1 });
  await search(page, '');

  await press(page, 'Periods');
  await expect(page.getByRole('article').first()).toBeVisible();
  await page.getByRole('searchbox').fill('nothing like this');
  await expect(noTopics.last()).toBeInViewport({ ratio: 1 });
});

test('a like changes the row only when it is saved', async ({ page, desk }) => {
  await openCommunity(page);
  const row = topicRow(page, LATE_PILL);
  const like = row.getByRole('button', { name: /^Like/ });
  const count = Number(await like.textContent());
  await desk.fault({ path: '/likes', status: 500 });
  await like.click();
  await expect(page.getByRole('alert')).toBeVisible();
  await desk.endFaults();
  await press(row, `Like, ${count}`, `Unlike, ${count + 1}`);
  await expect(like).toHaveText(String(count));
});

test('a failed profile closes the community, and a failed feed can be retried', async ({
  page,
  desk,
}) => {
  await desk.fault({ path: '/community/1.0.0/api/v1/me', status: 500 });
  await openCommunity(page);
  await openTab(page, 'Explore');
  await expect(
    page.getByText('No service available, please try again later.').last(),
  ).toBeVisible();
  expect(await desk.sent('GET /topics/home')).toEqual([]);

  await desk.endFaults();
  await desk.fault({ path: '/topics/explore', status: 500 });
  await press(page, 'Try again');
  await expect(page.getByText("We couldn't load the topics.")).toBeVisible();
  await desk.endFaults();
  await press(page, 'Try again');
  await expect(topicRow(page, LATE_PILL)).toBeVisible();
});

test('hiding, blocking and unblocking change the feed', async ({ page, desk }) => {
  await openCommunity(page);
  await desk.fault({ path: '/users/feedbacks', status: 500 });
  await choose(topicRow(page, LATE_PILL), 'Hide topic');
  await expect(page.getByRole('alert')).toBeVisible();
  await desk.endFaults();
  await press(page, /^Hide topic/);
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(topicRow(page, LATE_PILL)).toHaveCount(0);

  await choose(topicRow(page, CRAMP_KIT), 'Block this user');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(topicRow(page, CRAMP_KIT)).toHaveCount(0);

  await press(page, 'Community settings', 'Blocking', 'Unblock FernAndIvy', 'Unblock');
  await expect(page.getByRole('button', { name: /^Unblock/ })).toHaveText(['GlowDeals']);
  await press(page, 'Back', 'Back');
  await expect(topicRow(page, CRAMP_KIT)).toBeVisible();
  await expect(topicRow(page, LATE_PILL)).toHaveCount(0);
});

test('a topic and its author are reported, and a failed report keeps its text', async ({
  page,
  desk,
}) => {
  await openCommunity(page);
  await choose(topicRow(page, LATE_PILL), 'Report topic');
  await expect(page.getByRole('button', { name: 'Submit' })).toBeDisabled();
  await press(page, 'False/misleading information', 'Submit', 'Return to Community');
  expect((await desk.sent('POST /topics/1/reports'))[0]?.body).toEqual({ content: null, key: 2 });

  await choose(topicRow(page, LATE_PILL), 'Report this user');
  await press(page, 'Something else', 'Submit');
  await page.getByRole('textbox').fill('She is rude');
  await expect(page.getByText('Report must be min. 30 chars')).toBeVisible();
  const reason = 'She keeps asking members for their phone numbers.';
  await page.getByRole('textbox').fill(reason);
  await expect(page.getByText('Report must be min. 30 chars')).toBeHidden();
  await desk.fault({ path: '/reports', status: 500 });
  await press(page, 'Submit');
  await expect(page.getByRole('dialog').getByRole('alert')).toBeVisible();
  await desk.endFaults();
  await press(page, 'Submit');
  await expect(page.getByRole('heading', { name: 'Report Received' })).toBeVisible();
  const reports = (await desk.requests()).filter(({ path }) => path.endsWith('/reports'));
  expect(reports.at(-1)?.body).toEqual({ reason, key: 6 });
});

test('an employee sees provider replies', async ({ page }) => {
  await openCommunity(page, 'employee');
  await expect(topicRow(page, LATE_PILL)).toContainText('1 provider replies');
  await expect(page.getByRole('switch', { name: 'Provider replies only' })).toContainText('None');
});
