import type { Page } from '@playwright/test';
import { addHours } from '../../server/time/days';
import { navigateTo } from '../navigation/steps';
import { pressByPrefix, field as settingsField } from '../settings/steps';
import { openApi, signIn } from '../signIn';
import { button, choosePhoto, holdRequests, press } from '../steps';
import { expect, MORNING, test } from '../test';
import {
  answer,
  field,
  heading,
  lastSubmission,
  nextButton,
  openProfile,
  openQuestions,
  openService,
  select,
  type,
} from './steps';

const allergies = (page: Page) => field(page, 'Drug Allergies...');

async function write(page: Page, text: string) {
  await select(page, 'Drug Allergies', 'Yes');
  await allergies(page).fill(text);
}

/** Opens another service without a reload, up to the page that asks who she is. */
async function openNext(page: Page, product: string) {
  await navigateTo(page, 'SCREEN_TELEHEALTH_PRODUCT', { productKey: `sg-${product}` });
  await press(page, 'Get Started', 'Start');
}

/** Sends the shortest of the services. */
async function sendRequest(page: Page, text: string, statement = 'I had sex without a condom') {
  await write(page, text);
  await answer(page, ['confirm your'], ['Which statements', statement]);
  await expect(heading(page, 'Select an appointment time')).toBeVisible();
}

const WAYS: Record<string, (page: Page) => Promise<unknown>> = {
  async 'her settings, after an earlier request'(page) {
    await sendRequest(page, 'Aspirin');
    await navigateTo(page, 'SCREEN_PERSONAL_INFO');
    await expect(settingsField(page, 'Drug Allergies')).toHaveValue('Aspirin');
    await settingsField(page, 'Drug Allergies').fill('Aspirin, penicillin');
    await pressByPrefix(page, 'Save');
    await expect(page.getByText('Profile updated successfully')).toBeVisible();
    await openNext(page, 'acne-teleconsultation');
  },
  async 'another request on the same day'(page) {
    await sendRequest(page, 'Aspirin');
    await openNext(page, 'uti-treatment');
    await expect(allergies(page)).toHaveValue('Aspirin');
    await openNext(page, 'sti-teleconsultation');
    await sendRequest(page, 'Aspirin, penicillin', 'I want to discuss a test result');
    await openNext(page, 'uti-treatment');
  },
  async 'a refill without an earlier order'(page) {
    await openNext(page, 'birth-control-refill');
    await write(page, 'Aspirin, penicillin');
    await press(page, 'Next', 'Make a new request', 'Start');
  },
  async 'a service that she has left for another'(page) {
    await write(page, 'Aspirin, penicillin');
    await openNext(page, 'acne-teleconsultation');
  },
  async 'a page that she corrects after sending it'(page) {
    await sendRequest(page, 'Aspirin');
    await press(page, 'Back', 'Back');
    await write(page, 'Aspirin, penicillin');
    await openNext(page, 'acne-teleconsultation');
  },
  async 'a page that she has left with Back'(page) {
    await write(page, 'Aspirin, penicillin');
    await press(page, 'Back', 'Back', 'Get Started', 'Start');
  },
};

for (const [title, change] of Object.entries(WAYS)) {
  test(`a service begins with what she has written in ${title}`, async ({ page }) => {
    test.slow();
    await openProfile(page, 'patch', 'sti-teleconsultation');
    await change(page);
    await expect(allergies(page)).toHaveValue('Aspirin, penicillin');
    await expect(field(page, 'ID Number')).toHaveValue('S0000001I');
    await expect(button(page, 'View Photo ID')).toBeEnabled();
  });
}

test('an open questionnaire does not replace what she has corrected in her settings since', async ({
  page,
  desk,
}) => {
  await openProfile(page, 'patch', 'sti-teleconsultation');
  await write(page, 'Aspirin');
  await answer(page, ['confirm your']);
  await press(page, 'I had sex without a condom');
  // On another device.
  const settings = await openApi(page, 'patch@nolu.test');
  await settings('PUT', '/user/me', { drugAllergies: 'Aspirin, penicillin' });
  await page.reload();
  await page.waitForLoadState('networkidle');

  await desk.fault({ method: 'GET', path: '/medical-questionnaires', status: 500, times: 1 });
  await nextButton(page).click();
  await press(page, 'Try again', 'Start');
  await expect(allergies(page)).toHaveValue('Aspirin, penicillin');
  await answer(page, ['confirm your'], ['Which statements']);
  await expect(heading(page, 'Select an appointment time')).toBeVisible();
  expect(await settings('POST', '/auth', {})).toMatchObject({
    drugAllergies: 'Aspirin, penicillin',
  });

  // What she corrects herself after sending it is accepted.
  for (const text of ['Latex ', 'Iodine']) {
    await press(page, 'Back', 'Back');
    await write(page, text);
    await answer(page, ['confirm your'], ['Which statements']);
    await expect(heading(page, 'Select an appointment time')).toBeVisible();
  }
});

test('what she corrects after a lost response is kept, and only confirmed again', async ({
  page,
}) => {
  await openProfile(page, 'patch', 'sti-teleconsultation');
  await write(page, 'Aspirin');
  await answer(page, ['confirm your']);
  await page.route(
    (url) => url.pathname.endsWith('/medical-questionnaires'),
    async (route) => {
      await route.fetch();
      await route.fulfill({ status: 500, json: { message: 'Down', statusCode: 'fault' } });
    },
    { times: 1 },
  );
  await answer(page, ['Which statements', 'I had sex without a condom']);
  await expect(page.getByRole('alert')).toHaveText('Down');
  await press(page, 'Back');
  await write(page, 'Latex');
  await answer(page, ['confirm your'], ['Which statements']);
  await expect(page.getByText('Please confirm it again')).toBeVisible();
  await press(page, 'Start');
  await expect(allergies(page)).toHaveValue('Latex');
  await answer(page, ['confirm your'], ['Which statements']);
  await expect(heading(page, 'Select an appointment time')).toBeVisible();
});

test('the doctor calls the number that she has saved last', async ({ page }) => {
  test.slow();
  const shop = page.frameLocator('iframe');
  const phone = shop.getByRole('textbox', { name: 'Phone number' });
  await openProfile(page, 'pill', 'sti-teleconsultation');
  await sendRequest(page, 'Aspirin');
  await press(page, 'Select Time', '02:00 PM', 'Confirm', 'Continue');
  await phone.fill('+65 6123 4567');
  await shop.getByRole('button', { name: 'Place order' }).click();
  await expect(shop.getByText('the call to +65 6123 4567')).toBeVisible();

  await navigateTo(page, 'SCREEN_PERSONAL_INFO');
  await expect(settingsField(page, 'Phone Number')).toHaveValue('+65 6123 4567');
  await settingsField(page, 'Phone Number').fill('+65 8123 4567');
  await pressByPrefix(page, 'Save');
  await expect(page.getByText('Profile updated successfully')).toBeVisible();

  await openNext(page, 'sti-teleconsultation');
  await answer(page, ['confirm your'], ['Which statements', 'I had sex without a condom']);
  await press(page, 'Select Time', '02:30 PM', 'Confirm', 'Continue');
  await shop.getByRole('link', { name: 'Place another order' }).click();
  await expect(phone).toHaveValue('+65 8123 4567');
  // On another device, while the page is open.
  const settings = await openApi(page, 'pill@nolu.test');
  await settings('PUT', '/user/me', { phoneNumber: '+65 9123 4567' });
  await shop.getByRole('button', { name: 'Place order' }).click();
  await expect(shop.getByText('the call to +65 9123 4567')).toBeVisible();
});

test('on her second visit every answer can be corrected', async ({ page, desk }) => {
  test.slow();
  await openQuestions(page, 'pill', 'at-home-sti-test');
  await answer(
    page,
    ['Why are you thinking', 'I have a new partner'],
    ['take your sample', 'At a partner clinic', 'Rain Tree Clinic'],
    ['test package', (page) => page.getByRole('slider').press('End')],
  );
  await expect(heading(page, 'Select an appointment time')).toBeVisible();
  const first = await lastSubmission(desk);

  await desk.clock('2026-06-20T02:00:00Z');
  await openService(page, 'pill', 'at-home-sti-test');
  await press(page, 'Start');
  await field(page, 'Full Name').fill('Mei Ling Lim');
  await select(page, 'Sex', 'Non-binary');
  await write(page, 'Latex');
  await select(page, 'Photo ID Type', 'Passport');
  await field(page, 'ID Number').fill('K0000001E');
  await expect(nextButton(page)).toBeDisabled();
  await choosePhoto(page, () => press(page, 'Upload New ID', 'Photo library'));
  await answer(
    page,
    ['confirm your'],
    ['Why are you thinking', 'None of the above'],
    ['tell us more', type('Why you would like', 'For a visa')],
    ['take your sample', 'Kingfisher Clinic'],
    ['test package', (page) => page.getByRole('slider').press('Home')],
  );
  await expect(heading(page, 'Select an appointment time')).toBeVisible();
  const { data } = await lastSubmission(desk);
  expect(data).toMatchObject({
    PROFILE: {
      data: {
        user: {
          fullName: 'Mei Ling Lim',
          sex: 'Non-binary',
          drugAllergies: 'Latex',
          photoIDType: 'Passport',
        },
      },
    },
    WHY_THINKING_STI_TEST: { data: { selectedOption: 'NONE_OF_THE_ABOVE' } },
    SAMPLE_COLLECTION_LOCATION: { data: { clinicId: 'KINGFISHER' } },
    CHOOSE_MEDICATION: { data: { productIndex: 0 } },
  });
  const photoIn = ({ PROFILE }: typeof data) => Object(PROFILE?.data.user).photoIDURL;
  expect(photoIn(data)).not.toBe(photoIn(first.data));
  await openNext(page, 'acne-teleconsultation');
  await expect(field(page, 'ID Number')).toHaveValue('K0000001E');
});

test('her saved ID number and photo come back with their type', async ({ page }) => {
  await openProfile(page, 'pill', 'sti-teleconsultation');
  await sendRequest(page, 'Aspirin');
  await openNext(page, 'uti-treatment');
  await select(page, 'Photo ID Type', 'Passport');
  await expect(field(page, 'ID Number')).toBeEmpty();
  await expect(nextButton(page)).toBeDisabled();
  await page.reload();
  await select(page, 'Photo ID Type', 'NRIC');
  await expect(field(page, 'ID Number')).toHaveValue('S0000001I');
  await expect(nextButton(page)).toBeEnabled();
});

test('the first photo of her ID stays while she corrects its type', async ({ page }) => {
  await openQuestions(page, 'pill', 'sti-teleconsultation');
  await press(page, 'Back');
  await select(page, 'Photo ID Type', 'Passport');
  await expect(button(page, 'View Photo ID')).toBeEnabled();
});

test('Next, and Start after she has gone back, wait for a new ID photo', async ({ page, desk }) => {
  await openProfile(page, 'pill', 'sti-teleconsultation');
  const release = await holdRequests(page, 'POST', /\/upload$/);
  const stored = page.waitForResponse(/\/upload$/);
  await choosePhoto(page, () => press(page, 'Upload ID', 'Photo library'));
  await expect(nextButton(page)).toBeDisabled();
  await press(page, 'Back');
  await expect(button(page, 'Start')).toBeDisabled();
  release();
  await press(page, 'Start');
  await answer(page, ['confirm your']);
  const { url } = (await (await stored).json()).data;
  await answer(page, ['Which statements', 'I had sex without a condom']);
  await expect(heading(page, 'Select an appointment time')).toBeVisible();
  expect((await lastSubmission(desk)).data.PROFILE?.data.user).toMatchObject({ photoIDURL: url });
});

test('she is asked again what was true an hour ago', async ({ page }) => {
  await openQuestions(page, 'pill', 'emergency-contraception');
  await answer(page, ['30 days', 'No'], ['unprotected', 'In the past 12 hours']);
  await expect(heading(page, 'last period')).toBeVisible();
  await page.clock.setSystemTime(addHours(new Date(MORNING), 1.1));
  await page.getByRole('button', { name: /\b9 March/ }).click();
  await press(page, 'Next', 'Start again', 'Start');
  await answer(page, ['confirm your'], ['30 days']);
  await expect(heading(page, 'unprotected')).toBeVisible();
  await expect(nextButton(page)).toBeDisabled();
});

test('a reload keeps the page, her answers and what she is typing', async ({ page }) => {
  await openProfile(page, 'pill', 'birth-control-consultation');
  await page.reload();
  await expect(field(page, 'ID Number')).toHaveValue('S0000001I');
  await answer(
    page,
    ['confirm your'],
    ['last bought', 'Yes'],
    ['Do any of these apply', 'Diabetes or lupus'],
    ['blood pressure', 'No'],
    ['Do you smoke?', 'No'],
  );
  await press(page, 'None of the above', 'Yes');
  await field(page, 'Which medicines').fill('Vitam');
  await page.reload();
  await expect(field(page, 'Which medicines')).toHaveValue('Vitam');
  await press(page, 'Back', 'Back', 'Back');
  await expect(button(page, 'Diabetes or lupus')).toHaveAttribute('aria-pressed', 'true');
  await page.goBack();
  await expect(heading(page, 'last bought')).toBeVisible();
});

test('whoever signs in after her on the same computer finds nothing of hers', async ({ page }) => {
  await openProfile(page, 'pill', 'sti-teleconsultation');
  const secondTab = await page.context().newPage();
  await secondTab.goto('/');
  await press(secondTab, 'Profile', 'Logout');
  await expect(button(secondTab, 'Profile')).toBeHidden();
  await signIn(secondTab, 'patch@nolu.test');
  await expect(button(secondTab, 'Profile')).toBeVisible();

  await page.reload();
  await expect(button(page, 'Profile')).toBeVisible();
  await openNext(page, 'sti-teleconsultation');
  await expect(field(page, 'Full Name')).toHaveValue('Chloe Tan');
  await expect(field(page, 'ID Number')).toBeEmpty();
});
