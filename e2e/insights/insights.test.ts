import type { Page } from '@playwright/test';
import { openRoute } from '../navigation/steps';
import { openSignedIn, signIn } from '../signIn';
import { button, openTab, passTime, press, showApp } from '../steps';
import { expect, test } from '../test';

/** Half an hour after her usual time. */
const EVENING = '2026-03-20T13:30:00Z';

const tab = (page: Page, name: string) => page.getByRole('tab', { name, selected: true });
const dots = (page: Page, name: string) => page.getByRole('img', { name });

async function swipeToEnd(page: Page, pageCount: number) {
  for (let next = 2; next <= pageCount; next++) {
    await press(page, 'Swipe right to continue');
    await expect(dots(page, `Page ${next} of ${pageCount}`)).toBeVisible();
  }
  await expect(page.getByText('Swipe right to continue')).toBeHidden();
}

test('a plan says the same as her status and is followed to its end, and Journey shows it', async ({
  page,
  desk,
}) => {
  await signIn(page, 'pill@nolu.test');
  await expect(page.getByText('My Progress')).toBeVisible();
  await desk.clock(EVENING);
  await press(page, 'I missed a pill');
  const plan = page.getByRole('group', { name: 'I missed a pill' });
  await expect(plan.getByText('Take your pill now.', { exact: true })).toBeVisible();
  await press(page, 'That is not what happened');
  await expect(dots(page, 'Page 2 of 2')).toBeVisible();
  await press(page, 'Done');

  await openTab(page, 'Journey');
  await expect(page.getByRole('list', { name: 'Logged on this day' })).toContainText(
    'I missed a pill',
  );
});

test('a plan that fails to load after a reload can be tried again', async ({ page, desk }) => {
  await signIn(page, 'pill@nolu.test');
  await press(page, 'I missed a pill');
  await expect(button(page, 'That is not what happened')).toBeVisible();
  await desk.fault({ path: '/action-plans', status: 500 });
  await page.reload();
  await expect(page.getByText("We couldn't load this plan.")).toBeVisible();
  await desk.endFaults();
  await press(page, 'Try again');
  await expect(button(page, 'That is not what happened')).toBeVisible();
});

test("a plan's buttons open the Symptoms tab and the consultations", async ({ page }) => {
  await signIn(page, 'ph@nolu.test');
  await press(page, 'My discharge has changed');
  await press(page, 'No');
  await press(page, 'Log a symptom');
  await expect(tab(page, 'Symptoms')).toBeVisible();
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click();
  await expect(page.getByRole('dialog')).toBeHidden();
  await press(page, 'Close');

  await press(page, 'My discharge has changed');
  await press(page, 'Yes');
  await press(page, 'Book a consultation');
  await expect(tab(page, 'Telehealth')).toBeVisible();
});

test('a product opens above its plan, and a failed save is reported', async ({ page, desk }) => {
  await signIn(page, 'pill@nolu.test');
  await press(page, 'I had sex without protection');
  // She was protected, so only the button leads on.
  await expect(dots(page, 'Page 1 of 1')).toBeVisible();
  await press(page, 'My logs are wrong', 'In the last 3 days');
  await press(page, 'Request an emergency pill');
  await expect(page.getByText(/^The morning-after pill/)).toBeVisible();
  await press(page, 'Back');
  await expect(button(page, 'Request an emergency pill')).toBeInViewport();

  await desk.fault({ path: '/user-action-plans', status: 500 });
  await press(page, 'Done');
  await expect(page.getByText(/Something went wrong/)).toBeVisible();
  await expect(page.getByText('My Progress')).toBeVisible();
});

test("Today's rows offer a retry after a failure", async ({ page, desk }) => {
  await desk.fault({ path: '/action-plans', status: 500, times: 1 });
  await desk.fault({ path: '/shop-now', status: 500, times: 1 });
  await signIn(page, 'us@nolu.test');
  await expect(button(page, 'Try again')).toHaveCount(2);
  for (const row of ['Action plans', 'Shop Now']) {
    await button(page, 'Try again').first().click();
    await expect(page.getByRole('group', { name: row })).toBeVisible();
  }
});

for (const [account, home] of [
  ['pill', 'Home'],
  ['employee', 'Trackers'],
]) {
  test(`plans close, open the log sheet and start a method change for ${account}@`, async ({
    page,
  }) => {
    await signIn(page, `${account}@nolu.test`);
    await page.getByRole('tab', { name: home }).click();
    await press(page, 'I missed a pill');
    await press(page, 'Log it now');
    await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click();
    await press(page, 'That is not what happened', 'I will set an alarm');

    await press(page, 'Help me choose a method');
    await press(page, 'Not now');
    await press(page, 'Help me choose a method');
    await press(page, 'Choose a method');
    await expect(button(page, 'The Patch')).toBeVisible();
  });
}

for (const name of ['Book a consultation', 'Chat with a doctor']) {
  test(`"${name}" leads an employee to Get Care`, async ({ page }) => {
    await signIn(page, 'employee@nolu.test');
    await openTab(page, 'Trackers');
    await press(page, 'Help me choose a method');
    await press(page, name);
    await expect(tab(page, 'Get Care')).toBeVisible();
  });
}

test("an employee's plans lead to the concierge, and to a health need and back", async ({
  page,
}) => {
  await signIn(page, 'employee@nolu.test');
  await openTab(page, 'Trackers');
  await press(page, 'I worry about an infection');
  await press(page, 'It could have been HIV, in the last 3 days');
  await press(page, 'Chat with concierge team');
  await expect(page.getByText(/^Hi there! Submit your question/)).toBeVisible();
  await press(page, 'Back');
  await press(page, 'Close');

  await press(page, 'Help me choose a method');
  await press(page, 'Find care for contraception');
  await expect(page.getByText(/^Compare the pill, patch/)).toBeVisible();
  await press(page, 'Back');
  await press(page, 'Close');
  await expect(tab(page, 'Trackers')).toBeVisible();
  await expect(page.getByRole('button', { name: /^Fri 20 March/ })).toBeInViewport();
});

test('a period explainer names no reviewer and ends at the doctor chat', async ({ page }) => {
  await signIn(page, 'period@nolu.test');
  await press(page, 'When periods are heavy');
  await expect(page.getByText('Should I be concerned about heavy periods?')).toBeVisible();
  await expect(page.getByText('Reviewed by')).toBeHidden();
  await swipeToEnd(page, 4);
  await press(page, 'Chat with a doctor');
  await expect(tab(page, 'Dr Chat')).toBeVisible();
});

test('insights retry after a failure, and the last card opens the Symptoms tab', async ({
  page,
  desk,
}) => {
  await signIn(page, 'pill@nolu.test');
  await desk.fault({ method: 'GET', path: '/insights', status: 500, times: 1 });
  await press(page, 'Tips');
  await press(page, 'Try again');
  await expect(page.getByRole('button', { name: 'Headache', pressed: true })).toBeVisible();

  await page.getByText('Log more symptoms').scrollIntoViewIfNeeded();
  await expect(page.getByRole('button', { name: 'Daily tips', pressed: true })).toBeVisible();
  await press(page, 'Log more symptoms');
  await expect(tab(page, 'Symptoms')).toBeVisible();
});

test('the daily tips follow the day', async ({ page, desk }) => {
  await page.clock.install();
  await desk.reset('2026-03-20T23:50:00+08:00');
  await openSignedIn(page, 'pill@nolu.test', '/insight');
  const newestTip = async () => {
    await press(page, 'Daily tips');
    return page.getByRole('group', { name: 'Insights' }).getByRole('heading').textContent();
  };
  await expect.poll(newestTip).not.toContain('Headache');
  const tip = await newestTip();

  await showApp(page, 'hidden');
  await desk.clock('2026-03-21T08:00:00+08:00');
  await passTime(page, '08:10:00');
  await showApp(page, 'visible');
  await expect.poll(newestTip).not.toMatch(new RegExp(`Headache|${tip}`));
});

test('a deleted symptom has no insights', async ({ page }) => {
  await page.emulateMedia({ reducedMotion: 'reduce' });
  await openSignedIn(page, 'period@nolu.test', '/insight');
  await expect(button(page, 'Egg white')).toBeVisible();
  await openRoute(page, 'SCREEN_TELEHEALTH_HISTORY', { selectedCategory: 'Symptoms' });
  await press(page, /^Show actions for Egg white/, /^Delete Egg white/);
  await expect(page.getByText(/^Deleted:/)).toBeVisible();
  await openRoute(page, 'SCREEN_INSIGHTS');
  await expect(button(page, 'Bloating')).toBeVisible();
  await expect(button(page, 'Egg white')).toBeHidden();
});

test('Shop Now opens the marketplace, and no link that runs a script', async ({ page }) => {
  await page.route('**/shop-now*', async (route) => {
    const body = await (await route.fetch()).json();
    body.data[0].link = 'javascript:alert(1)';
    await route.fulfill({ json: body });
  });
  await signIn(page, 'us@nolu.test');
  const cards = page.getByRole('group', { name: 'Shop Now' }).getByRole('link');
  await cards.nth(0).click();
  for (const link of [cards.nth(1), button(page, 'Shop Now')]) {
    const [shop] = await Promise.all([page.context().waitForEvent('page'), link.click()]);
    await expect(shop.getByText('Daily Probiotic')).toBeVisible();
  }
  expect(page.context().pages()).toHaveLength(3);
});
