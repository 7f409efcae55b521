import type { Page } from '@playwright/test';
import { openSignedIn, signIn } from '../signIn';
import {
  button,
  composer,
  holdRequests,
  messages,
  openTab,
  press,
  showApp,
  withoutMotion,
} from '../steps';
import { expect, test } from '../test';

const appointments = (page: Page, status: string) =>
  page.getByRole('list', { name: `${status} appointments` }).getByRole('listitem');

/** The server answers by itself after three seconds. */
const REPLY = { timeout: 15_000 };

async function write(page: Page, text: string, reply: string) {
  await composer(page).fill(text);
  await press(page, 'Send Message');
  await expect(messages(page)).toContainText(reply, REPLY);
}

test('a new employee is onboarded, meets her care team and reaches her home', async ({
  page,
  desk,
}) => {
  await signIn(page, 'newhire@nolu.test');
  await expect(button(page, 'Submit')).toBeDisabled();
  await page.getByRole('checkbox', { name: /I agree/ }).click();
  await page.getByRole('textbox', { name: 'Full Name' }).fill('  ');
  await press(page, 'Submit');
  await expect(page.getByText("Full name can't be blank")).toBeVisible();
  await page.getByRole('textbox', { name: 'Full Name' }).fill('Hana Lim');
  await press(page, 'Submit');
  await expect(button(page, /Health tracking/)).toBeVisible();
  await expect(page.getByText("Full name can't be blank")).toBeHidden({ timeout: 1_000 });

  await press(page, /Health tracking/);
  await press(page, /Access Medical Services/);
  await desk.fault({ path: '/insights/onboarding-options', status: 500 });
  await press(page, 'Continue');
  await expect(page.getByText("We couldn't load the topics.")).toBeVisible();
  await desk.endFaults();
  await press(page, 'Try again');
  await press(page, 'Select all of Mind & Sleep');
  await press(page, 'Stress');
  await press(page, 'Continue');

  await expect(page.getByText('Nolu Care Team Leader')).toBeVisible({ timeout: 30_000 });
  expect((await desk.sent('POST /user-onboardings'))[0]?.body).toMatchObject({
    contraceptiveMethodKey: 'NONE',
    data: {
      purpose: ['MEDIA_SERVICES', 'HEALTH_TRACKING'],
      topicsInterested: ['SLEEP', 'MENTAL_HEALTH'],
    },
  });
  await press(page, 'Chat with concierge team');
  await expect(messages(page)).toContainText('a member of our concierge team will assist you');
  await press(page, 'Back');
  await expect(page.getByText('Hi Hana Lim')).toBeVisible();
  await expect(button(page, 'Habits for better sleep')).toBeVisible();
});

test('a concierge chat gets a live reply and a row in the inbox', async ({ page, desk }) => {
  await signIn(page, 'employee@nolu.test');
  await press(page, 'My Inbox');
  await page.getByRole('searchbox').fill('dental');
  await expect(page.getByText('No messages found')).toBeVisible();
  await press(page, 'Chat with concierge team');
  await composer(page).fill('Is dental care covered?');
  await press(page, 'Send Message');
  await expect(messages(page)).toContainText('This is an automatic reply', REPLY);
  await expect(messages(page).getByRole('listitem')).toHaveCount(3);
  const reads = async () => (await desk.requestNames()).filter((name) => name.endsWith('/read'));
  await expect.poll(async () => new Set(await reads()).size).toBe(2);

  // The list still matches the search box.
  await press(page, 'Back');
  await expect(button(page, /Team, /)).toHaveCount(1);
  await expect(button(page, /^Concierge Team, General enquiry.*automatic reply/)).toBeVisible();
});

test('a new question that fails is not taken for an equal one in another chat', async ({
  page,
  desk,
}) => {
  async function ask() {
    await press(page, 'Chat with concierge team');
    await composer(page).fill('Hello');
    await press(page, 'Send Message');
  }
  await openSignedIn(page, 'employee@nolu.test');
  await ask();
  await expect(composer(page)).toHaveValue('');

  await desk.clock('2026-03-20T03:00:00Z');
  await openSignedIn(page, 'employee@nolu.test');
  await desk.fault({ path: '/chats/messages', status: 500, times: 1 });
  await ask();
  await expect(page.getByRole('alert')).toBeVisible();
  await press(page, 'Send Message');
  await expect(composer(page)).toHaveValue('');
  const sent = await desk.sent('POST /chats/messages');
  expect(sent.map(({ status }) => status)).toEqual([200, 500, 200]);
});

test('two conversations in turn each show and mark only their own messages', async ({
  page,
  desk,
}) => {
  await signIn(page, 'employee@nolu.test');
  await press(page, 'My Inbox');
  await press(page, /General enquiry/);
  await expect(messages(page)).toContainText('Thank you, that is very helpful.');
  await press(page, 'Back');
  expect((await desk.requestNames()).filter((name) => name.endsWith('/read'))).toEqual([]);

  await press(page, /^Unread, Nolu Medical Team/);
  await expect(messages(page)).toContainText('one of our gynaecologists');
  await expect(messages(page).getByRole('listitem')).toHaveCount(3);
  await press(page, 'Back');
  await expect(button(page, /^Nolu Medical Team/)).toBeVisible();

  const opened = (await desk.requestNames()).find((name) => name.endsWith('/messages'));
  const conversationId = Number(opened?.split('/').at(-2));
  // Sent again if the live updates, which start after the first page, had not connected yet.
  await expect(async () => {
    await desk.post('replies', { conversationId, text: 'Your claim is approved.' });
    await expect(button(page, /Team, /).first()).toHaveAccessibleName(/^Unread.*is approved/, {
      timeout: 3_000,
    });
  }).toPass({ timeout: 20_000 });

  await desk.post('disconnect');
  await desk.post('replies', { conversationId, text: 'Missed while offline.' });
  await expect(button(page, /Missed while offline/)).toBeVisible(REPLY);

  await page.goto('/notification?selectedCategory=History');
  await button(page, /has replied to you/)
    .first()
    .click();
  await expect(messages(page)).toContainText('Your claim is approved.');

  // A link names the conversation and nothing else.
  await page.goto(`/nfwMessage/${conversationId}?chatType=5&headerTitle=Bank`);
  await expect(messages(page)).toContainText('Your claim is approved.');
  await expect(composer(page)).toBeEditable();
});

test('an appointment is requested from a category and cancelled in its chat, once each', async ({
  page,
  desk,
}) => {
  await signIn(page, 'employee@nolu.test');
  await openTab(page, 'Get Care');
  await press(page, 'Pregnancy & Postpartum');
  await page.getByRole('searchbox').fill('WEANING');
  await expect(button(page, /^Pregnancy care/)).toBeHidden();
  await press(page, /^Feeding your baby/);
  await press(page, /^Midwife/);
  await button(page, /^Request appointment/).dblclick();
  await expect(messages(page)).toContainText(
    'with a Midwife for an appointment for Feeding your baby',
  );
  await expect(messages(page)).toContainText('To change it, please answer “cancel”', REPLY);
  await press(page, 'Back');

  await openTab(page, 'Get Care');
  await expect(appointments(page, 'upcoming')).toHaveCount(3);
  await press(page, /^Midwife @/);
  await press(page, 'Postpone / cancel appointment');
  await expect(composer(page)).toHaveValue('I’d like to postpone / cancel this appointment');
  await button(page, 'Send Message').dblclick();
  await expect(messages(page)).toContainText('I’d like to cancel / postpone this appointment');
  await expect(composer(page)).toBeEditable();
  expect(await desk.sent('POST /chats/messages')).toHaveLength(2);
  await expect(messages(page)).toContainText('answer “cancel” or “postpone”', REPLY);
  // She comes back to each question.
  await press(page, 'Back', 'Postpone / cancel appointment');
  await write(page, 'Cancel', 'Shall I cancel your Midwife appointment on Mon 23 Mar at 10:00 AM');
  await press(page, 'Back', 'Postpone / cancel appointment');
  await write(page, 'Yes', 'Your appointment is cancelled');

  await press(page, 'Back');
  await expect(button(page, /^Midwife @/)).toBeHidden();
  await press(page, 'See all');
  await expect(appointments(page, 'upcoming')).toHaveCount(5);
  await press(page, 'Cancelled');
  await expect(appointments(page, 'cancelled').first()).toContainText('Midwife');
});

test('a search for care that finds nothing leads to the concierge team', async ({ page }) => {
  await openSignedIn(page, 'employee@nolu.test');
  await openTab(page, 'Get Care');
  await press(page, /^Search for a condition/);
  await page.getByRole('searchbox').fill('Tooth fairy');
  await expect(page.getByText('No services found')).toBeVisible();
  await press(page, 'Chat with concierge team');
  await expect(composer(page)).toBeEditable();
});

test('a question changes no appointment, and a wish only once she has confirmed it', async ({
  page,
}) => {
  await openSignedIn(page, 'employee@nolu.test');
  await openTab(page, 'Get Care');
  const card = page.getByRole('button', { name: /^Gynaecologist @/ });
  await expect(card).toContainText('07 Apr 2026');
  await card.click();
  await press(page, 'Postpone / cancel appointment', 'Send Message');
  await expect(messages(page)).toContainText('answer “cancel” or “postpone”', REPLY);
  await write(page, 'Cancellation fee?', 'Your appointment stays as it is');
  await write(page, 'Postpone to 10 April please', 'Gynaecologist appointment to Fri 10 Apr');
  await write(page, 'Yes', 'Your appointment is now on Fri 10 Apr');
  await press(page, 'Back');
  await expect(card).toContainText('10 Apr 2026');
});

test('an appointment that has passed moves to the past ones on return to the app', async ({
  page,
  desk,
}) => {
  await openSignedIn(page, 'employee@nolu.test');
  await openTab(page, 'Get Care');
  const next = page.getByRole('button', { name: /^Family Physician @/ });
  await expect(next).toBeVisible();
  await desk.clock('2026-03-25T10:00:00+08:00');
  await showApp(page, 'hidden');
  await showApp(page, 'visible');
  await expect(next).toBeHidden();
  await press(page, 'See all', 'Past');
  await next.click();
  await expect(button(page, 'Open in Google Maps')).toBeVisible();
  await expect(button(page, 'Postpone / cancel appointment')).toBeHidden();
});

test('who leaves while an appointment is requested learns that it was', async ({ page }) => {
  await openSignedIn(page, 'employee@nolu.test');
  await openTab(page, 'Get Care');
  await press(page, 'Pregnancy & Postpartum', /^Feeding your baby/, /^Midwife/);
  const release = await holdRequests(page, 'POST', /\/chats\/messages/);
  await press(page, /^Request appointment/, 'Back');
  release();
  await expect(page.getByText('Your appointment request has been sent')).toBeVisible();
  await expect(button(page, /^Midwife/)).toBeVisible();
});

test('who leaves while she cancels an appointment sees it go', async ({ page }) => {
  await openSignedIn(page, 'employee@nolu.test');
  await openTab(page, 'Get Care');
  await press(page, /^Gynaecologist @/, 'Postpone / cancel appointment', 'Send Message');
  await expect(messages(page)).toContainText('answer “cancel” or “postpone”', REPLY);
  await write(page, 'Cancel', 'Shall I cancel your Gynaecologist');
  await composer(page).fill('Yes');
  const release = await holdRequests(page, 'POST', /\/chats\/messages/);
  await press(page, 'Send Message', 'Back');
  release();
  await expect(appointments(page, 'upcoming')).toHaveCount(3);
  await expect(button(page, /^Gynaecologist @/)).toBeHidden();
});

test('an open inbox and history show what begins on another device', async ({
  page,
  secondPage,
  desk,
}) => {
  await openSignedIn(page, 'employee@nolu.test');
  await press(page, 'My Inbox');
  await openSignedIn(secondPage, 'employee@nolu.test');
  await press(secondPage, 'My Inbox', 'Chat with concierge team');
  await composer(secondPage).fill('Is dental care covered?');
  await press(secondPage, 'Send Message');
  await expect(button(page, /General enquiry.*automatic reply/)).toHaveCount(1, REPLY);

  await page.goto('/notification?selectedCategory=History');
  const entries = button(page, /has replied to you/);
  await expect(page.getByRole('button').first()).toBeVisible();
  const before = await entries.count();
  await expect(async () => {
    await desk.post('replies', { text: 'It is.' });
    await expect(entries).not.toHaveCount(before, { timeout: 3_000 });
  }).toPass();
});

test('the home opens a health need, with the search beneath it', async ({ page }) => {
  await signIn(page, 'employee@nolu.test');
  await press(page, /^Menopause/);
  await expect(button(page, /^Counsellor/)).toBeVisible();
  await press(page, 'Back');
  await page.getByRole('searchbox').fill('insomnia');
  await expect(button(page, /^Menopause/)).toBeHidden();
  await press(page, /^Sleep problems/);
  await expect(button(page, /^Sleep Therapist/)).toBeVisible();
  await expect(button(page, /^Counsellor/)).toBeHidden();
});

test('an insight is read, saved, liked and unsaved', async ({ page }) => {
  const title = 'Making sense of PMS';
  await signIn(page, 'employee@nolu.test');
  await openTab(page, 'Insights');
  await expect(page.getByText('Periods & Hormones')).toBeVisible();
  await button(page, title).last().click();
  await expect(
    page.frameLocator('iframe[title=Article]').getByText('Find your pattern'),
  ).toBeInViewport();
  await press(page, 'Save');
  await button(page, 'Like').dblclick();
  await expect(button(page, 'Unlike')).toBeVisible();
  await press(page, 'Back');
  await expect(button(page, `Unlike ${title}`)).toBeVisible();

  await press(page, 'Saved');
  await expect(button(page, 'PCOS in brief')).toBeHidden();
  await press(page, title);
  await press(page, 'Unsave');
  await expect(button(page, 'Save')).toBeVisible();
  await press(page, 'Back');
  await expect(button(page, 'Period pain at work')).toBeVisible();
  await expect(button(page, title)).toBeHidden();

  // The grid's search leaves the saved list alone.
  await press(page, 'All Categories');
  await page.getByRole('searchbox').fill('ovary');
  await expect(button(page, 'Period pain at work')).toBeHidden();
  await press(page, 'Back');
  await expect(button(page, 'Period pain at work')).toBeVisible();
  await expect(button(page, 'PCOS in brief')).toBeHidden();
});

test('an article runs no script and opens only web links, outside the app', async ({ page }) => {
  const content = `<script>document.write('<p>Ran</p>')</script><p><a href="noluapp://today">App</a> <a href="https://source.example/a">Source</a></p>`;
  await page.route('**/insights/items/101*', (route) =>
    route.fulfill({ json: { data: { id: 101, name: 'Links', content } } }),
  );
  await page.context().route('https://source.example/**', (route) => route.fulfill({ body: '' }));
  await withoutMotion(page);
  await signIn(page, 'employee@nolu.test');
  await press(page, 'Period pain at work');

  const article = page.frameLocator('iframe[title=Article]');
  const opened = page.context().waitForEvent('page');
  await article.getByRole('link', { name: 'App' }).click();
  await article.getByRole('link', { name: 'Source' }).click();
  await expect(await opened).toHaveURL('https://source.example/a');
  await expect(article.getByText('Ran')).toBeHidden();
});

test('an action plan leads an employee to the concierge team and to Get Care', async ({ page }) => {
  await signIn(page, 'employee@nolu.test');
  await openTab(page, 'Trackers');
  await press(page, 'I had sex without protection');
  await press(page, 'My logs are wrong', 'In the last 3 days');
  await press(page, 'Chat with concierge team');
  await expect(messages(page)).toContainText('a member of our concierge team will assist you');
  await press(page, 'Back');
  await press(page, 'Book a consultation');
  await expect(page.getByText('Upcoming appointments')).toBeVisible();
});

test('Back returns from a health need to the action plan that opened it', async ({ page }) => {
  const userAction = { value: 'NAVIGATE_TO', route: '12', params: { categoryLevel: 2 } };
  const actions = [{ label: 'Find care', value: 'NAVIGATE_TO', userAction }];
  await page.route('**/action-plans*', async (route) => {
    const [plan] = (await (await route.fetch()).json()).data;
    const questionnaire = [{ ...plan.questionnaire[0], actions }];
    await route.fulfill({ json: { data: [{ ...plan, label: 'My plan', questionnaire }] } });
  });
  await signIn(page, 'employee@nolu.test');
  await openTab(page, 'Trackers');
  await press(page, /My plan/);
  await press(page, 'Find care');
  await expect(button(page, /^Gynaecologist/)).toBeVisible();
  await press(page, 'Back');
  await expect(button(page, 'Find care')).toBeVisible();
});

test('the card of the doctor chat leads an employee to Get Care', async ({ page }) => {
  await signIn(page, 'employee@nolu.test');
  await press(page, 'Chat with concierge team');
  await composer(page).fill('p/[Chat with a Doctor](doctor-chat)');
  await press(page, 'Send Message');
  await messages(page).getByRole('link', { name: 'Chat with a Doctor' }).click();
  await expect(page.getByText('Upcoming appointments')).toBeVisible();
});

test('booking a mentioned product leads an employee to Get Care', async ({ page }) => {
  await signIn(page, 'employee@nolu.test');
  await press(page, 'Chat with concierge team');
  await composer(page).fill('p/[Birth Control Pills](sg-birth-control-pills)');
  await press(page, 'Send Message');
  await messages(page).getByRole('link', { name: 'Birth Control Pills' }).click();
  await press(page, /^Get Started/);
  await expect(page.getByText('Upcoming appointments')).toBeVisible();
});

test('a reminder opens her Trackers tab, and a link to a tab that she lacks opens Get Care', async ({
  page,
  desk,
}) => {
  await signIn(page, 'employee@nolu.test');
  await expect(button(page, 'My Inbox')).toBeVisible();
  await desk.post('push', {
    email: 'employee@nolu.test',
    title: 'Pill',
    body: 'It is due',
    data: { deeplink: 'noluapp://today' },
  });
  await press(page, /It is due/);
  await expect(button(page, 'Log')).toBeVisible();
  await page.goto('/telehealth');
  await expect(page.getByText('Upcoming appointments')).toBeVisible();
});

test('the insights load their next page at the end of the list', async ({ page }) => {
  await page.route(/insights\/items\?/, (route) =>
    route.continue({ url: `${route.request().url()}&limit=3` }),
  );
  await signIn(page, 'employee@nolu.test');
  await openTab(page, 'Insights');
  // The list notices its end on a scroll event, once it has measured its rows.
  await expect(async () => {
    await page.getByText('Periods & Hormones').scrollIntoViewIfNeeded();
    await page.getByText('Mind & Sleep').hover();
    await page.mouse.wheel(0, 1_000);
    await expect(page.getByText('Prevention & Midlife')).toBeVisible({ timeout: 1_000 });
  }).toPass({ timeout: 20_000 });
});
