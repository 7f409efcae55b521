import { doubleTextSize, expectAccessible, pressByKeyboard } from '../access';
import { signIn } from '../signIn';
import { expect, test } from '../test';

test('an appointment is requested by keyboard, at 200 % text', async ({ page }) => {
  const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true });
  await doubleTextSize(page);
  await signIn(page, 'employee@nolu.test');
  await expect(button('Period pain at work')).toBeVisible();
  await expectAccessible(page);

  await pressByKeyboard(button('Get Care'));
  await expect(button('Pregnancy & Postpartum')).toBeVisible();
  await expectAccessible(page);
  for (const name of ['Pregnancy & Postpartum', /^Feeding your baby/, /^Midwife/, /^Request app/]) {
    await pressByKeyboard(button(name));
  }
  await expect(page.getByRole('list', { name: 'Messages' })).toContainText(
    'with a Midwife for an appointment for Feeding your baby',
  );
});
