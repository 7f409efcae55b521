import { MESSAGES } from '#/constants/messages';
import { openApi } from '../signIn';
import { openTab, press } from '../steps';
import { expect, test } from '../test';
import {
  CRAMP_KIT,
  choose,
  comment,
  commentField,
  draftTopic,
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

test('a comment with mentions and a product is posted, edited and deleted', async ({
  page,
  desk,
}) => {
  await visitTopic(page);
  const field = page.getByRole('textbox');
  await field.fill('Thanks');
  await expect(page.getByText('Comment must be min. 30 chars')).toBeVisible();
  await press(
    page,
    'Mention',
    'LunaRuns',
    'Doctor',
    'Dr Anjali Nair (SG)',
    'Product',
    'UTI Treatment',
  );
  await expect(field).toBeFocused();
  await page.keyboard.type('!');
  await expect(field).toHaveValue('ThanksLunaRuns Dr Anjali Nair !');
  await page.keyboard.press('Backspace');
  await press(page, 'Mention');
  await expect(page.getByRole('group', { name: 'Mention a user' })).not.toContainText('LunaRuns');
  await press(page, 'Send comment');

  const posted = page.getByRole('article').first();
  await expect(posted).toHaveAccessibleName('Comment by MorningMoon');
  await expect(posted.getByRole('link', { name: 'UTI Treatment' })).toBeVisible();
  await expect(page.getByText('Replies (4)')).toBeVisible();
  expect((await desk.sent('POST /topics/1/comments'))[0]?.body).toEqual({
    content: expect.stringMatching(
      /^Thanksm\/\[LunaRuns]\(\d+\) d\/\[Dr Anjali Nair]\(\d+\) {2}p\/\[UTI Treatment]\(sg-uti-treatment\)$/,
    ),
    images: [],
  });

  await choose(posted, 'Edit');
  await expect(page.getByRole('textbox', { name: 'Edit comment...' })).toBeFocused();
  await page.keyboard.type('and all');
  await desk.fault({ path: '/comments', method: 'PUT', status: 500 });
  await press(page, 'Save comment');
  await expect(page.getByRole('alert')).toBeVisible();
  await desk.endFaults();
  await press(page, 'Save comment');
  await expect(posted).toContainText(/Dr Anjali Nair\s+and all.*UTI Treatment.*Edited/s);
  await expect(posted.getByRole('button', { name: 'More actions' })).toBeFocused();

  await choose(posted, 'Delete');
  await page.getByRole('button', { name: 'Delete Comment' }).dblclick();
  await expect(page.getByText('Replies (3)')).toBeVisible();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  expect(await desk.sent('DELETE /comments')).toHaveLength(1);
  // The comment after the deleted one takes the focus.
  await expect(page.getByRole('article').first().locator(':focus')).toHaveCount(1);
});

test('who has replied since can be mentioned, and who has been blocked cannot', async ({
  page,
  secondPage,
}) => {
  const offers = page.getByRole('group', { name: 'Mention a user' });
  await visitTopic(page);
  await openCommunity(secondPage, 'us');
  await openTopic(secondPage, LATE_PILL);
  await comment(secondPage, 'I set a second clock on my phone for this.');
  await press(page, 'Mention');
  await expect(offers).toContainText('LunaRuns');
  await press(page, 'Refresh');
  await expect(page.getByText('Replies (4)')).toBeVisible();
  await press(page, 'Mention', 'Mention');
  await expect(offers).toContainText('MapleLatte');

  await choose(page.getByRole('article', { name: 'Comment by LunaRuns' }), 'Block this user');
  await expect(offers).not.toContainText('LunaRuns');
  await expect(offers).toContainText('MapleLatte');
});

test('an edit replaces a newer text from another device only when she says so', async ({
  page,
}) => {
  await visitTopic(page, OWN_TOPIC);
  const own = await openApi(page, 'pill@nolu.test', 'community');
  const { id } = (await own('GET', '/topics/home?q=remember travelling'))[0];
  const topic = page.getByRole('region', { name: 'Topic' });
  const description = textField(page);
  await own('PUT', `/topics/${id}`, { title: OWN_TOPIC, description: 'I fly to Paris.' });
  await choose(topic, 'Edit');
  await expect(description).toHaveValue('I fly to Paris.');

  await description.fill('I fly to Rome.');
  await own('PUT', `/topics/${id}`, { title: OWN_TOPIC, description: 'I fly to Oslo.' });
  await press(page, 'Submit');
  await expect(page.getByText(/changed this on another device/)).toBeVisible();
  await expect(description).toHaveValue('I fly to Rome.');
  await press(page, 'Submit');
  await expect(topic).toContainText('I fly to Rome.');
});

test('an unsent comment survives an edit and a look at its product', async ({ page }) => {
  await visitTopic(page);
  await comment(page, 'The same happened to me last week.');
  const field = commentField(page);
  await field.fill('One more thing');
  await press(page, 'Product', 'UTI Treatment');

  await choose(page.getByRole('article').first(), 'Edit');
  await page.getByRole('textbox', { name: 'Edit comment...' }).fill('It happened to me as well.');
  await press(page, 'Cancel editing', 'Delete Draft');
  await expect(field).toHaveValue('One more thing');

  await page.getByRole('link', { name: 'UTI Treatment' }).click();
  await expect(page.getByRole('button', { name: 'Get Started' })).toBeVisible();
  await openTab(page, 'Community');
  await openTopic(page, LATE_PILL);
  await expect(field).toHaveValue('One more thing');
  await expect(page.getByRole('link', { name: 'UTI Treatment' })).toBeVisible();
});

test('the caret stays in place around a pasted link and a picked group', async ({ page, desk }) => {
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
  await openCommunity(page);
  await choose(topicRow(page, CRAMP_KIT), 'Copy Link');
  await expect(page.getByText('Copied successfully!')).toBeVisible();
  await openTopic(page, LATE_PILL);

  const field = page.getByRole('textbox');
  await field.pressSequentially('See !');
  await field.press('ArrowLeft');
  await field.press('ControlOrMeta+v');
  await field.pressSequentially(' in g/');
  await press(page.getByRole('dialog', { name: 'Mention a group' }), 'Periods');
  await expect(field).toBeFocused();
  await page.keyboard.type(' too');
  await expect(field).toHaveValue(`See ${CRAMP_KIT} in Periods too!`);
  await press(page, 'Send comment');

  await page.getByRole('link', { name: CRAMP_KIT }).click();
  await expect(page.getByText('Replies (34)')).toBeVisible();
  expect((await desk.sent('POST /topics/1/comments'))[0]?.body).toMatchObject({
    content: `See t/[${CRAMP_KIT}](2) in g/[Periods](2) too!`,
  });
  await press(page, 'Back');
  await page.getByRole('link', { name: 'Periods' }).click();
  await expect(page.getByRole('button', { name: 'Leave Group' })).toBeVisible();
});

test('the group picker takes the keyboard and gives it back, also in the topic editor', async ({
  page,
}) => {
  await openCommunity(page);
  await search(page, OWN_TOPIC);
  await choose(topicRow(page, OWN_TOPIC), 'Edit');
  const field = textField(page);
  const picker = page.getByRole('dialog', { name: 'Mention a group' });
  await field.fill('See g/');
  await expect(picker.getByRole('searchbox')).toBeFocused();
  await page.keyboard.press('Escape');
  await expect(field).toBeFocused();

  await page.keyboard.type('a or g/');
  await expect(picker.getByRole('searchbox')).toBeFocused();
  await page.keyboard.type('peri');
  await expect(picker).not.toContainText('Birth Control');
  await press(picker, 'Periods');
  await expect(field).toBeFocused();
  await page.keyboard.type('!');
  await expect(field).toHaveValue('See g/a or Periods!');
});

test('a new topic is checked, posted and edited, and a second user sees it', async ({
  page,
  secondPage,
}) => {
  await openCommunity(page);
  await press(page, 'Periods', 'Start a new topic');
  const title = titleField(page);
  const text = page.getByRole('textbox', { name: 'Write your post here...' });
  await text.fill('What is the best snack for the first day of a period?');
  await expect(page.getByText('Topic title is required!')).toBeVisible();
  await title.fill(CRAMP_KIT.toUpperCase());
  await expect(page.getByText(/^This topic already exists!/)).toBeVisible();
  await expect(page.getByRole('button', { name: 'Submit' })).toBeDisabled();
  // The suggestions are for its first 80 characters, which end within an emoji.
  await title.fill(`S${'🍌'.repeat(47)}`);
  await expect(page.getByText('Title must be max. 80 chars, and has 95')).toBeVisible();
  await expect(page.getByText('No similar topics yet.')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Submit' })).toBeDisabled();
  await title.fill('Snacks for day one');
  await press(page, 'Submit');

  const topic = page.getByRole('region', { name: 'Topic' });
  await choose(topic, 'Edit');
  await text.fill('Is a banana the best snack?');
  await press(page, 'Submit');
  await expect(page.getByText('Topic edited sucessfully')).toBeVisible();
  await expect(topic).toContainText(/Edited.*Is a banana the best snack\?/);
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await press(page, 'Back');
  await expect(page.getByRole('article').first()).toHaveAccessibleName('Snacks for day one');
  await press(page, 'Back');
  await expect(page.getByRole('heading', { name: 'My Feed' })).toBeVisible();
  // Only a pinned topic comes before the latest one.
  await expect(page.getByRole('article').nth(1)).toHaveAccessibleName('Snacks for day one');

  await openCommunity(secondPage, 'us');
  await expect(topicRow(secondPage, 'Snacks for day one')).toContainText(/banana.*MorningMoon/);
});

for (const isUpdateFailing of [false, true]) {
  test(`a topic in a new language opens when the language update ${isUpdateFailing ? 'fails' : 'succeeds'}`, async ({
    page,
    desk,
  }) => {
    await draftTopic(
      page,
      'Ano ang mabuting meryenda?',
      'Gutom ako palagi sa unang araw ng regla ko.',
    );
    if (isUpdateFailing)
      await desk.fault({ path: '/language-settings', method: 'PUT', status: 500 });
    await press(page, 'Submit');
    if (!isUpdateFailing) {
      await expect(page.getByRole('dialog')).toContainText("this topic's language as Tagalog");
      await press(page, 'Confirm');
    }
    await expect(page.getByRole('region', { name: 'Topic' })).toContainText('meryenda');
    await expect(page.getByRole('alert')).toHaveText(MESSAGES.CommunityNewTopic.successSubmit);
  });
}

test('a cancelled edit changes nothing, and a saved one removes the picture', async ({ page }) => {
  await openCommunity(page);
  await search(page, OWN_TOPIC);
  const editor = page.getByRole('dialog', { name: 'Edit topic' });
  await choose(topicRow(page, OWN_TOPIC), 'Edit');
  await press(editor, 'Remove picture', 'Back');
  await press(page, 'Cancel Edit');
  await expect(editor).toHaveCount(0);

  await choose(topicRow(page, OWN_TOPIC), 'Edit');
  await press(editor, 'Remove picture', 'Submit');
  const topic = page.getByRole('region', { name: 'Topic' });
  await expect(topic).toContainText('Edited');
  await expect(topic.getByRole('img', { name: 'Attached picture' })).toHaveCount(0);
});

test('a link fetches its topic, whose comments come page by page', async ({ page, desk }) => {
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
  await openCommunity(page);
  await page.goto('/topicDetail/2');
  await expect(page.getByText('Replies (34)')).toBeVisible();
  await press(page, 'Share');
  await expect(page.getByText('Copied successfully!')).toBeVisible();
  expect(await page.evaluate(() => navigator.clipboard.readText())).toMatch(/\/topicDetail\/2$/);

  await expect(async () => {
    await page.mouse.wheel(0, 3000);
    await expect(page.getByText(/^Stick-on heat patches/)).toBeInViewport({ timeout: 200 });
  }).toPass();
  expect(await desk.sent('GET /topics/2/comments')).toHaveLength(2);

  await page.goto('/topicDetail/9999');
  await expect(page.getByText('This topic is no longer available.')).toBeVisible();
});

test('blocking a commenter removes her comments', async ({ page }) => {
  await visitTopic(page);
  const hers = page.getByRole('article', { name: 'Comment by LunaRuns' });
  await choose(hers, 'Block this user');
  await expect(page.getByText('Replies (2)')).toBeVisible();
  await expect(hers).toHaveCount(0);
});
