import { expect, type Locator, type Page } from '@playwright/test';
import { openSignedIn } from '../signIn';
import { button, openTab, press } from '../steps';

export const LATE_PILL = 'Took my pill five hours late';
export const OWN_TOPIC = 'How do you remember your pill when travelling?';
export const CRAMP_KIT = 'My cramp survival kit';

export async function openCommunity(page: Page, account = 'pill') {
  await openSignedIn(page, `${account}@nolu.test`, '/');
  await openTab(page, 'Community');
}

/** Presses "Next" in the tutorial. Playwright scrolls before it retries a press, which would turn a page, too. */
export async function turnPages(page: Page, count: number) {
  for (let turn = 0; turn < count; turn += 1) await button(page, 'Next').click({ scroll: 'none' });
}

export const topicRow = (page: Page, title: string) => page.getByRole('article', { name: title });

export const commentField = (page: Page) => page.getByRole('textbox', { name: 'Add comment...' });
export const titleField = (page: Page) => page.getByRole('textbox', { name: 'Short title...' });
export const textField = (page: Page) => page.getByRole('textbox', { name: /^Write/ });

export async function search(page: Page, text: string) {
  await page.getByRole('searchbox').fill(text);
  await expect(
    page.getByRole('heading', { name: text ? 'Search Results' : 'My Feed' }),
  ).toBeVisible();
}

export async function openTopic(page: Page, title: string) {
  await search(page, title);
  await press(topicRow(page, title), title);
  await expect(page.getByRole('region', { name: 'Topic' })).toContainText(title);
}

/** Signs in and opens a topic. */
export async function visitTopic(page: Page, title = LATE_PILL) {
  await openCommunity(page);
  await openTopic(page, title);
}

/** Signs in and fills in a new topic in the group "Periods". */
export async function draftTopic(
  page: Page,
  title = 'Snacks for day one',
  text = 'What is the best snack for the first day of a period?',
) {
  await openCommunity(page);
  await press(page, 'Periods', 'Start a new topic');
  await titleField(page).fill(title);
  await textField(page).fill(text);
}

/** Chooses an entry of an item's three-dots menu. */
export async function choose(item: Locator, entry: string) {
  await press(item, 'More actions');
  await press(item.page().getByRole('dialog', { name: 'Actions' }), new RegExp(`^${entry}`));
}

export async function comment(page: Page, text: string) {
  await commentField(page).fill(text);
  await press(page, 'Send comment');
  await expect(page.getByRole('article').filter({ hasText: text })).toBeVisible();
}
