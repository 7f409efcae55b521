import { SEED_PASSWORD } from '../../server/accounts/seeds';
import { openDoctorChat } from '../doctorChat/steps';
import { submitSignIn } from '../signIn';
import { expect, test } from '../test';
import {
  buttonByPrefix,
  field,
  openSettings,
  pressByPrefix,
  uploadPhoto,
  viewPhoto,
} from './steps';

const EMAIL = 'pill@nolu.test';

test('a password change signs her out, and only the new password works', async ({ page, desk }) => {
  await openSettings(page, EMAIL, 'Settings', 'Change password');
  await field(page, 'Current Password').fill('Wrong123!');
  await field(page, 'New Password').fill('Changed123!');
  await pressByPrefix(page, 'Submit');
  await expect(page.getByText('Your passwords do not match').first()).toBeVisible();

  for (const name of ['New Password', 'Confirm Password']) {
    await field(page, name).fill('Changed 123!');
  }
  await pressByPrefix(page, 'Submit');
  await expect(page.getByText(/must contain at least one number/).first()).toBeVisible();

  for (const name of ['New Password', 'Confirm Password']) {
    await field(page, name).fill('Changed123!');
  }
  await pressByPrefix(page, 'Submit');
  await expect(page.getByText('Your current password is not right')).toBeVisible();

  // As she may have typed it at the sign-up, which strips spaces.
  await field(page, 'Current Password').fill(`${SEED_PASSWORD} `);
  await buttonByPrefix(page, 'Submit').dblclick();
  await expect(page.getByText('Password successfull changed')).toBeVisible();
  await expect(page.getByText('Welcome to Nolu').first()).toBeVisible();
  expect(await desk.sent('PUT /user/change-password')).toMatchObject([
    { status: 422 },
    { status: 200 },
  ]);

  await page.goto('/signin');
  await submitSignIn(page, EMAIL);
  await expect(page.getByText(/password is not right/)).toBeVisible();
  await submitSignIn(page, EMAIL, 'Changed123!');
  await expect(buttonByPrefix(page, 'Profile')).toBeVisible();
});

test('she can read what she agreed to', async ({ page }) => {
  await openSettings(page, EMAIL, 'Settings');
  for (const [name, end] of [
    ['Privacy Policy', 'HOW TO REACH US'],
    ['Terms of Use', 'CONTACT INFORMATION'],
  ] as const) {
    await pressByPrefix(page, name);
    await expect(page.getByRole('dialog', { name }).getByText(end)).toBeAttached();
    await pressByPrefix(page, 'Close');
  }
});

test('a country change refetches telehealth; a failed one changes nothing', async ({
  page,
  desk,
}) => {
  await openSettings(page, EMAIL, 'Settings', 'Country');
  await expect(buttonByPrefix(page, 'Change country')).toBeDisabled();
  await page.getByRole('combobox', { name: 'Country' }).selectOption('Philippines');
  await desk.fault({ path: '/user/countries', status: 500, times: 1 });
  await pressByPrefix(page, 'Change country');
  await expect(page.getByRole('dialog')).toBeHidden();

  await pressByPrefix(page, 'Country Singapore', 'Change country');
  await expect(buttonByPrefix(page, 'Country Philippines')).toBeVisible();
  await expect
    .poll(async () => (await desk.requestNames()).join())
    .toMatch(/countries.*countries.*telehealth-intros/);
});

test('a country change whose response is lost counts', async ({ page, desk }) => {
  await openSettings(page, EMAIL, 'Settings', 'Country');
  await page.getByRole('combobox', { name: 'Country' }).selectOption('Philippines');
  await desk.fault({ path: '/user/countries', losesResponse: true, times: 3 });
  await pressByPrefix(page, 'Change country');
  await expect(page.getByText('Country successfully changed')).toBeVisible();
  await expect(buttonByPrefix(page, 'Country Philippines')).toBeVisible();
});

test('deleting the account removes her photo, signs her out and leaves nothing in the browser', async ({
  page,
  desk,
}) => {
  await openSettings(page, EMAIL, 'My Info');
  await uploadPhoto(page, 'Upload New ID');
  const photo = await viewPhoto(page, 'View Photo ID');
  await pressByPrefix(page, 'Back', 'Leave', 'Settings', 'Delete Account');

  await desk.fault({ method: 'DELETE', path: '/user/me', status: 500, times: 1 });
  await pressByPrefix(page, 'Yes, proceed');
  await expect(page.getByText(/Something went wrong/)).toBeVisible();
  await pressByPrefix(page, 'Yes, proceed');
  await expect(page.getByText('Account successfully deleted')).toBeVisible();
  await expect(page.getByText('Welcome to Nolu').first()).toBeVisible();
  expect((await fetch(photo)).status).toBe(404);
  const kept = await page.evaluate(() => Object.keys({ ...localStorage, ...sessionStorage }));
  const isAboutBrowser = /^(LATEST_INSTALLED_VERSION|nolu-device-token|pusher.*)$/;
  expect(kept.filter((key) => !isAboutBrowser.test(key))).toEqual([]);
});

for (const path of ['/signin', '/signup']) {
  test(`${path} has a way back to boarding`, async ({ page }) => {
    await page.goto(path);
    await pressByPrefix(page, 'Back');
    await expect(page.getByText('Welcome to Nolu').first()).toBeVisible();
  });
}

test('a country change from doctor chat returns there, with the new packages', async ({
  page,
  desk,
}) => {
  async function changeCountryTo(name: string) {
    await pressByPrefix(page, 'Change Country', /^Country [A-Z]/);
    await page.getByRole('combobox', { name: 'Country' }).selectOption(name);
    await pressByPrefix(page, 'Change country');
  }
  await openDoctorChat(page, EMAIL);
  await pressByPrefix(page, 'Buy more');
  await expect(page.getByRole('radio', { name: /\$/ }).first()).toBeVisible();
  // The packages arrive before the rest of the refresh.
  await desk.fault({ path: 'telehealth-intros', delayMs: 1_500, times: 1 });
  await changeCountryTo('Philippines');
  await expect(page.getByRole('radio', { name: /₱/ }).first()).toBeVisible();

  await changeCountryTo('Japan');
  await expect(page.getByText(/unavailable in your region/)).toBeVisible();
  await changeCountryTo('Singapore');
  await expect(buttonByPrefix(page, 'Start New Conversation')).toBeVisible();
});
