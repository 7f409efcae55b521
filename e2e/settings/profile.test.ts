import { openApi, signIn } from '../signIn';
import { expect, test } from '../test';
import {
  buttonByPrefix,
  field,
  openSettings,
  pressByPrefix,
  uploadPhoto,
  viewPhoto,
} from './steps';

test('a profile with an ID photo survives a failed upload, a failed save and a restart', async ({
  page,
  desk,
}) => {
  await openSettings(page, 'pill@nolu.test', 'My Info');
  await expect(buttonByPrefix(page, 'Save')).toBeDisabled();
  await expect(buttonByPrefix(page, 'View Photo ID')).toBeDisabled();

  await field(page, 'First Name').fill(' ');
  await expect(page.getByText("First name can't be blank")).toBeVisible();
  await field(page, 'First Name').fill('Mira ');
  await page.getByRole('combobox', { name: 'Photo ID Type' }).selectOption('NRIC');
  await field(page, 'ID Number').pressSequentially('S1234567DXX');
  await uploadPhoto(page, 'Upload New ID');
  const photo = await viewPhoto(page, 'View Photo ID');

  await desk.fault({ path: '/s3/upload', status: 413, body: '<html>Too large</html>', times: 3 });
  await uploadPhoto(page, 'Upload New ID');
  await expect(page.getByText('Unable to upload image')).toBeVisible();

  await desk.fault({ method: 'PUT', path: '/user/me', status: 500, times: 1 });
  await pressByPrefix(page, 'Save');
  await expect(page.getByText(/Something went wrong/)).toBeVisible();
  await pressByPrefix(page, 'Save');
  await expect(page.getByText('Profile updated successfully')).toBeVisible();
  await expect(buttonByPrefix(page, 'Save')).toBeDisabled();

  await page.goto('/updateProfile');
  await expect(field(page, 'First Name')).toHaveValue('Mira');
  await expect(field(page, 'ID Number')).toHaveValue('S1234567D');
  expect(await viewPhoto(page, 'View Photo ID')).toBe(photo);
  expect((await fetch(photo)).headers.get('content-type')).toBe('image/png');

  await page.getByRole('combobox', { name: 'Photo ID Type' }).selectOption('Passport');
  await expect(buttonByPrefix(page, 'View Photo ID')).toBeDisabled();
  await uploadPhoto(page, 'Upload New ID');
  await expect(buttonByPrefix(page, 'View Photo ID')).toBeEnabled();
  await page.getByRole('combobox', { name: 'Photo ID Type' }).selectOption('NRIC');
  await expect(field(page, 'ID Number')).toHaveValue('S1234567D');
  expect(await viewPhoto(page, 'View Photo ID')).toBe(photo);
});

for (const [email, form, name, save] of [
  ['pill@nolu.test', 'My Info', 'Preferred Name', 'Save'],
  ['employee@nolu.test', 'My Health Profile', 'Weight', 'Submit'],
] as const) {
  test(`${form} asks before it drops a change, and saves only that`, async ({ page, desk }) => {
    await openSettings(page, email, form);
    await field(page, name).fill('60');
    await pressByPrefix(page, 'Back', "Don't leave");
    await desk.post('push', { email, title: 'Reminder', data: { deeplink: 'noluapp://today' } });
    await pressByPrefix(page, 'Reminder', "Don't leave");
    const send = await openApi(page, email);
    await send('PUT', '/user/me', { drugAllergies: 'Penicillin' });
    await pressByPrefix(page, save);
    await expect(page.getByText('Profile updated successfully')).toBeVisible();
    await expect(field(page, 'Drug Allergies')).toHaveValue('Penicillin');
    const [, saved] = await desk.sent('PUT /user/me');
    expect(Object.keys(saved?.body ?? {})).toHaveLength(1);
    await pressByPrefix(page, 'Back', form);
  });
}

test('the health profile keeps decimals, and an emptied field is removed', async ({ page }) => {
  await openSettings(page, 'employee@nolu.test', 'My Health Profile');
  await field(page, 'Weight').pressSequentially('60.5');
  await field(page, 'Drug Allergies').fill('Penicillin');
  await expect(field(page, 'Weight')).toHaveValue('60.5 kgs');
  await pressByPrefix(page, 'Submit');
  await expect(page.getByText('Profile updated successfully')).toBeVisible();

  await field(page, 'Drug Allergies').clear();
  await pressByPrefix(page, 'Submit');
  await expect(page.getByRole('button', { name: 'Submit', disabled: true })).toHaveAttribute(
    'aria-busy',
    'false',
  );

  await page.reload();
  await expect(field(page, 'Weight')).toHaveValue('60.5 kgs');
  await expect(field(page, 'Drug Allergies')).toBeEmpty();
});

test('/kit opens the quick method switch, which no control opens', async ({ page, desk }) => {
  await signIn(page, 'pill@nolu.test');
  await buttonByPrefix(page, 'Profile').waitFor();
  await page.goto('/kit');
  await pressByPrefix(page, 'Quick method switch');
  const change = buttonByPrefix(page, 'Change my birth control method');
  await expect(change).toBeDisabled();

  await desk.fault({ path: '/contraceptive-methods', status: 500, times: 1 });
  await pressByPrefix(page, 'Implant');
  await change.click();
  await expect(page.getByText(/Something went wrong/)).toBeVisible();
  await change.click();
  await expect(change).toBeHidden();
  await page.reload();
  await pressByPrefix(page, 'Profile', 'My Birth Control');
  await expect(buttonByPrefix(page, 'Primary Method')).toContainText('Implant');
});

test("an employee's community profile opens above the community", async ({ page }) => {
  await openSettings(page, 'employee@nolu.test', 'My Community Profile');
  await expect(buttonByPrefix(page, 'Help Center')).toBeVisible();
  await pressByPrefix(page, 'Back');
  await expect(page.getByRole('tab', { name: 'Community' })).toHaveAttribute(
    'aria-selected',
    'true',
  );
  await expect(buttonByPrefix(page, 'Help Center')).toBeHidden();
});
