import { doubleTextSize, expectAccessible, pressByKeyboard, typeByKeyboard } from '../access';
import { button, choosePhoto } from '../steps';
import { expect, test } from '../test';
import {
  answer,
  field,
  heading,
  lastSubmission,
  nextButton,
  openQuestions,
  openService,
} from './steps';

test('a test is ordered by keyboard at 200 % text', async ({ page }) => {
  test.slow();
  await doubleTextSize(page);
  await openService(page, 'pill', 'at-home-sti-test');
  await expect(button(page, 'Start')).toBeVisible();
  await expectAccessible(page);
  await pressByKeyboard(button(page, 'Start'));

  await typeByKeyboard(page.getByRole('combobox', { name: 'Sex' }), 'Female');
  await typeByKeyboard(page.getByRole('combobox', { name: 'Drug Allergies' }), 'No');
  await typeByKeyboard(page.getByRole('combobox', { name: 'Photo ID Type' }), 'NRIC');
  await typeByKeyboard(field(page, 'ID Number'), 'S0000001I');
  await choosePhoto(page, async () => {
    await pressByKeyboard(button(page, 'Upload New ID'));
    await pressByKeyboard(button(page, 'Photo library'));
  });
  const spoken = (text: string) => page.locator('[aria-live]', { hasText: text });
  await expect(spoken('Photo uploaded')).toBeAttached();
  await pressByKeyboard(nextButton(page));
  await expect(spoken('Photo uploaded')).toHaveCount(0);

  await pressByKeyboard(button(page, 'I have a new partner'));
  await pressByKeyboard(nextButton(page));
  await pressByKeyboard(button(page, 'At a partner clinic'));
  await pressByKeyboard(button(page, 'Kingfisher Clinic'));
  await expectAccessible(page);
  await pressByKeyboard(nextButton(page));

  await pressByKeyboard(page.getByRole('slider'), 'End');
  await expect(page.getByRole('slider')).toHaveValue('3');
  await pressByKeyboard(nextButton(page));
  await expect(heading(page, 'Select an appointment time')).toBeVisible();

  await pressByKeyboard(button(page, 'Select Time'));
  await pressByKeyboard(button(page, 'Next day'));
  await expect(spoken('21 Mar')).toBeVisible();
  await pressByKeyboard(button(page, 'Previous day'));
  await pressByKeyboard(button(page, '03:00 - 05:00 PM'));
  await expectAccessible(page);
  await pressByKeyboard(button(page, 'Confirm'));
  await expect(page.getByRole('dialog')).toBeHidden();
  await pressByKeyboard(button(page, 'Continue'));
  await expect(page.frameLocator('iframe').getByText(/Fri 20 Mar, 3:00 PM/)).toBeVisible();
});

test('arrow keys select a pack, and tabbing to Submit keeps it', async ({ page, desk }) => {
  await openQuestions(page, 'pill', 'birth-control-refill');
  await answer(
    page,
    ['last bought', 'Yes'],
    ['Which statement', "I'd like the same birth control again"],
    ['Has your health changed', 'No'],
    ['blood pressure', 'No'],
    ['Do you smoke?', 'No'],
    ['anything else', 'No'],
  );
  await pressByKeyboard(page.getByRole('radio', { name: '3 packs', checked: true }), 'ArrowLeft');
  await expect(page.getByRole('radio', { name: /^1 pack/ })).toBeChecked();
  await pressByKeyboard(nextButton(page));

  await expect(page.locator('iframe')).toBeVisible();
  const { CHOOSE_PRODUCT_PACKAGE } = (await lastSubmission(desk)).data;
  expect(CHOOSE_PRODUCT_PACKAGE?.data.productId).toBe('levonorgestrel-1');
});
