import { expect, test } from '../test';
import { buttonByPrefix, openSettings, pressByPrefix, uploadPhoto } from './steps';

test('a report with a photo is kept after a failure and sent once', async ({ page, desk }) => {
  await openSettings(page, 'pill@nolu.test', 'Help Centre');
  const note = page.getByRole('textbox', { name: 'Type your note here...' });
  await note.fill('The calendar is empty');
  await uploadPhoto(page, 'Upload Photo');
  await expect(buttonByPrefix(page, 'View Photo')).toBeEnabled();

  await desk.fault({ path: '/user/feedback', status: 500, times: 1 });
  await pressByPrefix(page, 'Submit');
  await expect(page.getByText(/Something went wrong/)).toBeVisible();
  await desk.fault({ path: '/user/feedback', delayMs: 500, times: 1 });
  await buttonByPrefix(page, 'Submit').dblclick();
  await expect(page.getByText('Thank you for your report')).toBeVisible();

  const body = {
    content: 'The calendar is empty',
    type: 1,
    images: [expect.stringContaining('/uploads/')],
  };
  expect(await desk.sent('POST /user/feedback')).toMatchObject([{ body }, { body, status: 200 }]);
  await page.keyboard.press('Escape');
  await expect(note).toBeEmpty();
  await expect(buttonByPrefix(page, 'View Photo')).toBeDisabled();
});

test('a link in the FAQ leads into the app; a message from outside its frame does not', async ({
  page,
}) => {
  await openSettings(page, 'pill@nolu.test', 'Help Centre', 'Visit our FAQs page');
  const faq = page.locator('iframe').contentFrame();
  await faq.getByText('Where do I find my orders?').waitFor();

  const url = 'https://example.com/?link=noluapp://doctorChatMain';
  await page.evaluate((url) => window.postMessage({ type: 'nolu:link', url }, '*'), url);
  await faq.getByText('Where do I find my orders?').click();
  await faq.getByRole('link', { name: 'order history' }).click();
  await expect(page.getByRole('tab', { name: 'Telehealth', selected: true })).toBeVisible();
});
