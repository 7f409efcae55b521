import { doubleTextSize, expectAccessible, pressByKeyboard, typeByKeyboard } from '../access';
import { expect, test } from '../test';
import { button, choosePhoto, field, heading, nextButton, openService } from './steps';

test('a test is ordered by keyboard at 200 % text', async ({ page }) => {
  test.slow();
  await doubleTextSize(page);
  await openService(page, 'pill', 'at-home-sti-test');
  await expect(button(page, 'Start')).toBeVisible();
  await expectAccessible(page);
  await pressByKeyboard(button(page, 'Start'));

  await typeByKeyboard(page.getByRole('combobox', { name: 'Sex' }), 'Female');
  await typeByKeyboard(page.getByRole('combobox', { name: 'Photo ID Type' }), 'NRIC');
  await typeByKeyboard(field(page, 'ID Number'), 'S0000001I');
  await choosePhoto(page, async () => {
    await pressByKeyboard(button(page, 'Upload New ID'));
    await pressByKeyboard(button(page, 'Photo library'));
  });
  await pressByKeyboard(nextButton(page));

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
});
