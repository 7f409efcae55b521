import { addDays } from '../../server/time/days';
import { PHOTO } from '../../server/uploads/testUpload';
import { button, choosePhoto, press } from '../steps';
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
  SUBMISSION,
  select,
  tap,
  type,
  under,
} from './steps';

const QUESTIONNAIRES = '/users/medical-questionnaires';

test('a failed submission keeps every answer and is sent again, once', async ({ page, desk }) => {
  await openProfile(page, 'pill', 'sti-teleconsultation');
  await select(page, 'Drug Allergies', 'Yes');
  await press(page, 'Next');
  await expect(page.getByText('Please fill in your drug allergies')).toBeVisible();
  await field(page, 'Drug Allergies...').pressSequentially('Novocaine');

  await answer(page, ['confirm your information'], ['Which statements', 'None of the above']);
  await answer(page, ['talk about', type('Your questions', ' a    b ')]);
  await expect(page.getByText('This field is too short (minimum is 5 characters)')).toBeVisible();
  await press(page, 'Back');
  await answer(page, ['Which statements']);
  await expect(field(page, 'Your questions')).toHaveValue('a b');

  await desk.fault({ method: 'POST', path: QUESTIONNAIRES, status: 500, times: 1 });
  await answer(page, ['talk about', type('Your questions', 'The HPV vaccine')]);
  await expect(page.getByText('Something went wrong')).toBeVisible();

  await desk.fault({ method: 'POST', path: QUESTIONNAIRES, delayMs: 1000, times: 1 });
  await nextButton(page).dblclick();
  await expect(heading(page, 'Select an appointment time')).toBeVisible();
  expect(await desk.sent(SUBMISSION)).toHaveLength(2);
  expect((await lastSubmission(desk)).data).toMatchObject({
    PROFILE: { data: { user: { drugAllergies: 'Novocaine', hasDrugAllergies: true } } },
    MORE_INFORMATION: { data: { medicationsTaking: 'The HPV vaccine' } },
  });
});

test('who leaves a questionnaire goes on with her answers, but days later starts again', async ({
  page,
}) => {
  await openQuestions(page, 'pill', 'acne-teleconsultation');
  await answer(page, ['skincare goals', 'Fewer breakouts']);
  await press(page, 'Back', 'Back', 'Back', 'Back', 'Get Started', 'Start');
  await answer(page, ['confirm your'], ['skincare goals']);
  await expect(heading(page, 'skin type')).toBeVisible();
  await page.clock.setSystemTime(addDays(new Date(MORNING), 3));
  await answer(page, ['skin type', 'Dry']);
  await press(page, 'Start again', 'Start');
  await expect(button(page, 'View Photo ID')).toBeDisabled();
});

test('a corrected answer is sent without what it hides, which is still there if she goes back', async ({
  page,
  desk,
}) => {
  const treatment = type('Which treatment?', 'Minoxidil');
  await openQuestions(page, 'pill', 'hair-loss-teleconsultation');
  await answer(
    page,
    ['help with', 'Regrowing hair'],
    ['Which symptoms', 'No symptoms'],
    ['How important', "I'm only exploring my options"],
    ['tried a treatment', 'Yes', treatment, under('Did it help?', 'No'), tap('button', 'No')],
    ['anything else', 'Yes', type('Tell us more', 'Diabetes'), 'No'],
  );
  await expect(heading(page, 'Select an appointment time')).toBeVisible();
  expect((await lastSubmission(desk)).data).toMatchObject({
    HAIR_LOSS_MEDICATION_OR_TREATMENT: { data: { selectedOption: 'NO', selectedYesOptions: {} } },
    OTHER_CONDITION_OR_MEDICAL_HISTORY: { data: { selectedOptions: 'NO', medicationsTaking: '' } },
  });

  await press(page, 'Back', 'Yes');
  await expect(field(page, 'Tell us more')).toHaveValue('Diabetes');
  await press(page, 'Back', 'Back');
  await answer(page, ['How important']);
  await press(page, 'Yes');
  await expect(field(page, 'Which treatment?')).toHaveValue('Minoxidil');
});

test("the browser's forward button cannot skip a question", async ({ page }) => {
  await openQuestions(page, 'pill', 'acne-teleconsultation');
  await expect(heading(page, 'skincare goals')).toBeVisible();
  for (const _ of ['question', 'profile', 'start']) await page.goBack();
  await expect(button(page, 'Get Started')).toBeVisible();
  for (const _ of ['start', 'profile', 'question']) await page.goForward();
  await expect(button(page, 'Start')).toBeVisible();
  await expect(heading(page, 'skincare goals')).toBeHidden();
});

test('a photo that is too large gets the reason', async ({ page }) => {
  await openService(page, 'pill', 'acne-teleconsultation');
  await press(page, 'Start');
  await choosePhoto(
    page,
    () => press(page, 'Upload New ID', 'Photo library'),
    Buffer.concat([PHOTO, Buffer.alloc(10 << 20)]),
    'image/gif',
  );
  await expect(page.getByText('Please choose a photo of at most 10 MB')).toBeVisible();
});

test('a photo is sent upright, scaled down and without its location', async ({ page }) => {
  await openService(page, 'pill', 'acne-teleconsultation');
  await press(page, 'Start');
  const plain = await page.evaluate(() => {
    const canvas = document.createElement('canvas');
    canvas.width = 3000;
    canvas.height = 1500;
    return canvas.toDataURL('image/jpeg').split(',')[1] ?? '';
  });
  // An orientation of 6, for a camera that was held upright.
  const exif = Buffer.from('Exif\0\0MM\0*\0\0\0\b\0\x01\x01\x12\0\x03\0\0\0\x01\0\x06\0\0\0\0\0\0');
  const photo = Buffer.concat([
    Buffer.from([0xff, 0xd8, 0xff, 0xe1, 0, exif.length + 2]),
    exif,
    Buffer.from(plain, 'base64').subarray(2),
  ]);
  const stored = page.waitForResponse(/\/upload$/);
  await choosePhoto(page, () => press(page, 'Upload New ID', 'Photo library'), photo, 'image/jpeg');
  const { url } = (await (await stored).json()).data;
  const file = await (await page.request.get(url)).body();
  expect(file.includes('Exif')).toBe(false);
  const size = await page.evaluate(async (src) => {
    const image = new Image();
    image.src = src;
    await image.decode();
    return [image.width, image.height];
  }, url);
  expect(size).toEqual([1024, 2048]);
});

test('a result without a booking says that the request was received', async ({ page, desk }) => {
  await openProfile(page, 'pill', 'sti-teleconsultation');
  const body = { data: { booking: false, medical: { id: 1 } } };
  await desk.fault({ method: 'POST', path: QUESTIONNAIRES, status: 200, body });
  await answer(page, ['confirm your'], ['Which statements', 'I had sex without a condom']);

  await expect(heading(page, 'Request received')).toBeVisible();
  await press(page, 'Go to Telehealth');
  await expect(page.getByRole('tab', { name: 'Telehealth' })).toBeVisible();
});

test("a stopped man is offered another service, which never shows the first one's questions", async ({
  page,
  desk,
}) => {
  await openProfile(page, 'pill', 'uti-treatment', 'Male');
  await press(page, 'Next');

  await desk.fault({ method: 'GET', path: QUESTIONNAIRES, status: 500, times: 1 });
  await press(page, 'Ask a doctor about STIs');
  await expect(page.getByText("We couldn't load the questions.")).toBeVisible();
  await expect(button(page, 'Start')).toBeHidden();
  await press(page, 'Try again');
  await expect(heading(page, 'Talk about STIs in private')).toBeVisible();

  await press(page, 'Back');
  await expect(heading(page, "We're sorry")).toBeVisible();
  await press(page, 'Back');
  await select(page, 'Sex', 'Non-binary');
  await press(page, 'Next');
  await expect(button(page, 'I have a general question')).toBeVisible();
});

test('a refill without an earlier purchase leads to a new request', async ({ page }) => {
  await openProfile(page, 'patch', 'birth-control-refill');
  await press(page, 'Next', 'Make a new request');
  await expect(heading(page, 'Get the pill or the patch')).toBeVisible();
  await press(page, 'Back');
  await expect(page.getByRole('button', { name: 'Get Started' })).toBeVisible();
});

test('a refill without an earlier purchase offers the care team', async ({ page }) => {
  await openProfile(page, 'patch', 'birth-control-refill');
  await press(page, 'Next', 'Speak with our care team');
  await expect(heading(page, 'Live chat')).toBeVisible();
});

test('the sorry screen leads back to the telehealth home', async ({ page }) => {
  await openProfile(page, 'pill', 'menstrual-health', 'Male');
  await press(page, 'Next', 'Back to Telehealth');
  await expect(page.getByRole('tab', { name: 'Telehealth', selected: true })).toBeVisible();
});

test('a sample is collected at her address once all of it is filled in', async ({ page, desk }) => {
  await openQuestions(page, 'pill', 'at-home-sti-test');
  await answer(page, ['Why are you thinking', 'I have a new partner']);
  await press(page, 'A place of my choice');
  await field(page, 'Address').fill('1 Fern Road');
  await field(page, 'Unit Number').fill('#02-11');
  await field(page, 'Postal Code').fill('123456');
  await expect(nextButton(page)).toBeDisabled();
  await field(page, 'Special Instructions').fill('Ring twice');
  // The next question starts with a selection, which the second click must not confirm.
  await nextButton(page).dblclick({ delay: 100 });
  await answer(page, ['test package']);

  await expect(heading(page, 'Select an appointment time')).toBeVisible();
  expect((await lastSubmission(desk)).data.SAMPLE_COLLECTION_LOCATION?.data).toEqual({
    selectedOption: expect.objectContaining({ value: 'A_PLACE_OF_MY_CHOICE' }),
    address: '1 Fern Road',
    unitNumber: '#02-11',
    postalCode: '123456',
    specialInstructions: 'Ring twice',
    clinic: '',
  });
});

test('an answer that rules out oestrogen says so at once, and the request goes on', async ({
  page,
}) => {
  await openQuestions(page, 'patch', 'birth-control-pills');
  await answer(
    page,
    ['used hormonal', 'No'],
    ['Which statement', 'I know which birth control I want'],
  );
  const advice = page.getByText(/^Oestrogen is not safe/);
  await press(page, 'Unexplained vaginal bleeding');
  await expect(advice).toBeHidden();
  await press(page, /^Migraine with aura/);
  await expect(advice).toBeVisible();
  await nextButton(page).click();
  await expect(heading(page, 'blood pressure')).toBeVisible();
});

test('emergency contraception stops after more than four days', async ({ page }) => {
  await openQuestions(page, 'pill', 'emergency-contraception');
  await answer(page, ['30 days', 'No'], ['unprotected', 'More than 4 days ago']);
  await expect(page.getByText('We cannot prescribe you emergency contraception')).toBeVisible();
  await page.keyboard.press('Escape');
  await press(page, 'Return to menu');
  await answer(page, ['unprotected', 'Between 2 and 4 days ago']);
  await expect(heading(page, 'last period')).toBeVisible();
  await expect(nextButton(page)).toBeDisabled();
});
