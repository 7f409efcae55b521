import { doubleTextSize, expectAccessible, pressByKeyboard } from '../access';
import { signIn } from '../signIn';
import { expect, test } from '../test';

test('a plan is followed and the insights are read by keyboard at 200 % text', async ({ page }) => {
  const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true });
  await doubleTextSize(page);
  await signIn(page, 'pill@nolu.test');
  await pressByKeyboard(button('I missed a pill'));
  await pressByKeyboard(button('That is not what happened'));
  await expect(page.getByRole('img', { name: 'Page 3 of 3' })).toBeVisible();
  await expectAccessible(page);
  await pressByKeyboard(button('Done'));

  await pressByKeyboard(button('Tips'));
  await pressByKeyboard(button('Cramps'));
  await expect(page.getByRole('heading', { name: 'Cramps: what it means' })).toBeInViewport();
  await expectAccessible(page);
});
