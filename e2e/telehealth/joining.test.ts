import type { Page } from '@playwright/test';
import { openSignedIn } from '../signIn';
import { openTab, press, withoutMotion } from '../steps';
import { expect, test } from '../test';
import { heading, lastButton, openTelehealth } from './steps';

const JOIN = 'POST /user/telehealth-intros';

const choose = (page: Page, name: string, option: string) =>
  page.getByRole('combobox', { name }).selectOption(option);

async function openForm(page: Page, account = 'both') {
  await openTelehealth(page, account);
  await lastButton(page, 'Get Started').click();
}

async function submit(page: Page, title = 'Check Availability') {
  await expect(lastButton(page, title)).toBeDisabled();
  await page.getByRole('checkbox').click();
  await lastButton(page, title).click();
}

async function pickUnderAgeBirthDate(page: Page) {
  await lastButton(page, /^Date of Birth/).click();
  const year = page.getByRole('slider', { name: 'Year' });
  await year.press('End');
  await year.press('ArrowUp');
  await lastButton(page, 'Done').click();
}

async function pickCebu(page: Page) {
  await choose(page, 'Select your country', 'Philippines');
  await choose(page, 'Select your province/state', 'Cebu');
}

test('an adult in Singapore joins, after a failed attempt, and stays joined', async ({
  page,
  desk,
}) => {
  await desk.fault({ method: 'POST', path: 'telehealth-intros', status: 500, times: 1 });
  await openForm(page);
  await page.getByRole('textbox', { name: 'Full Name' }).fill('Priya Devi Tan');
  await submit(page);
  await expect(page.getByRole('alert')).toContainText('Something went wrong');

  await desk.fault({ method: 'POST', path: 'telehealth-intros', delayMs: 1000 });
  await lastButton(page, 'Check Availability').dblclick();
  await expect(lastButton(page, 'Plan B')).toBeVisible();
  expect(await desk.sent(JOIN)).toHaveLength(2);
  await expect(heading(page, 'All Services')).toBeVisible();
  expect((await desk.sent(JOIN)).at(-1)?.body).toEqual({
    countryCode: 'SG',
    provinceCode: 'Open Selection',
    fullName: 'Priya Devi Tan',
    dayOfBirth: '1994-05-17',
    isChecked: true,
    page: 1,
    limit: 100,
  });

  await page.goto('/telehealth');
  await expect(heading(page, 'All Services')).toBeVisible();
});

const STOPS: [string, (page: Page) => Promise<unknown>, string][] = [
  ['under 18', pickUnderAgeBirthDate, 'under the age of 18'],
  [
    'no province',
    (page) => choose(page, 'Select your country', 'Malaysia'),
    'Please select a province/state',
  ],
  ['the Philippines', pickCebu, 'temporarily pausing our services'],
];
for (const [name, fill, text] of STOPS) {
  test(`the form stops without a request: ${name}`, async ({ page, desk }) => {
    await openForm(page);
    await fill(page);
    await submit(page);
    await expect(page.getByText(text)).toBeVisible();
    expect(await desk.sent(JOIN)).toEqual([]);
  });
}

test('a user in another country leaves a valid email address', async ({ page, desk }) => {
  await openForm(page, 'us');
  await choose(page, 'Select your province/state', 'Ohio');
  await submit(page);
  const email = page.getByRole('textbox', { name: 'Email Address' });
  await email.fill('emma');
  await lastButton(page, 'Notify Me').click();
  await expect(page.getByText('Email is not a valid email').first()).toBeVisible();

  await email.fill('emma@nolu.test');
  await lastButton(page, 'Notify Me').click();
  await expect(page.getByText('Success', { exact: true })).toBeVisible();
  expect(await desk.sent(JOIN)).toMatchObject([
    { body: { countryCode: 'US', provinceCode: 'OH', email: 'emma@nolu.test' } },
  ]);
  await lastButton(page, 'Back to Home Screen').click();
  await expect(page.getByText('My Progress')).toBeVisible();
});

test('a user who has moved to Singapore is told where to change her country, and is then in', async ({
  page,
}) => {
  await withoutMotion(page);
  await openForm(page, 'us');
  await choose(page, 'Select your country', 'Singapore');
  await submit(page);
  await expect(page.getByRole('alert')).toContainText('change it there, under Settings');
  await openTab(page, 'Home');
  await press(page, 'Profile', 'Settings', /^Country/);
  await choose(page, 'Country', 'Singapore');
  await press(page, 'Change country', 'Back', 'Back');
  await openTab(page, 'Telehealth');
  await expect(heading(page, 'All Services')).toBeVisible();
});

test('a user in Singapore who once asked for news of another country can still join', async ({
  page,
}) => {
  await openForm(page);
  await choose(page, 'Select your country', 'Malaysia');
  await choose(page, 'Select your province/state', 'Johor');
  await submit(page);
  await lastButton(page, 'Notify Me').click();
  await expect(page.getByText('Success', { exact: true })).toBeVisible();

  await page.goto('/telehealthProduct/sg-hiv-test');
  await lastButton(page, /^Get Started/).click();
  await lastButton(page, 'Fill in the form again').click();
  await submit(page);
  await lastButton(page, /^Get Started/).click();
  await expect(lastButton(page, 'Start')).toBeVisible();
});

for (const [path, title] of [
  ['telehealthProduct/sg-hiv-test', 'HIV Test'],
  ['stiIntimateCareProduct/sg-intimate-wash', 'Gentle Intimate Wash'],
  ['telehealthProductCategory/Tests', 'Category: Tests'],
] as const) {
  test(`joining from a link to ${path} ends there`, async ({ page }) => {
    await openSignedIn(page, 'both@nolu.test', `/${path}`);
    await lastButton(page, 'Get Started').click();
    await submit(page);
    await expect(heading(page, title).last()).toBeVisible();
  });
}

test('an under-age user who asks for news can browse, but not book', async ({ page }) => {
  await openForm(page);
  await pickUnderAgeBirthDate(page);
  await submit(page);
  await lastButton(page, 'Notify Me').click();
  await lastButton(page, 'Plan B').click();
  await lastButton(page, 'Get Started from $45').click();
  await expect(heading(page, 'Oh No!')).toBeVisible();
});

test('a demo account meets the care team after joining, then sees her plan', async ({
  page,
  desk,
}) => {
  await openForm(page, 'demo');
  await submit(page, 'Next');
  await expect(heading(page, 'Meet your dedicated care team')).toBeVisible();
  await lastButton(page, 'Next').click();
  await desk.fault({ path: '/tutorials', status: 500, times: 1 });
  await lastButton(page, 'Maybe later').click();
  await expect(page.getByRole('alert')).toContainText('Something went wrong');
  await lastButton(page, 'Maybe later').click();

  await lastButton(page, 'My Benefits').click();
  await expect(heading(page, 'Plan Summary')).toBeVisible();
  await lastButton(page, /^Back$/).click();
  await lastButton(page, 'Thyroid Function Test').click();
  await expect(
    page.frameLocator('iframe').getByRole('button', { name: 'Place order' }),
  ).toBeVisible();
});

test('the provinces load only when needed, and a failed load can be retried', async ({ page }) => {
  await page.route('**/countryRegions-*', (route) => route.abort());
  await openForm(page);
  await choose(page, 'Select your country', 'Philippines');
  await expect(page.getByText("We couldn't load the list.")).toBeVisible({ timeout: 20_000 });
  await page.unrouteAll();
  await lastButton(page, 'Try again').click();
  await choose(page, 'Select your province/state', 'Cebu');
});
