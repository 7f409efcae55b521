import { doubleTextSize, expectAccessible, pressByKeyboard } from '../access';
import { signIn } from '../signIn';
import { expect, test } from '../test';

test('the set-up works by keyboard at 200 % text', async ({ page, desk }) => {
  async function press(...names: string[]) {
    for (const name of names) await pressByKeyboard(page.getByRole('button', { name }));
  }
  await doubleTextSize(page);
  await page.emulateMedia({ reducedMotion: 'reduce' });
  await desk.skipTours('new@nolu.test');
  await signIn(page, 'new@nolu.test');
  for (const name of ['Terms of Use', 'notifications', 'healthcare services']) {
    await pressByKeyboard(page.getByRole('checkbox', { name }), 'Space');
  }
  await press('Continue', 'Track Periods or Contraception');
  await expectAccessible(page);

  await press('Continue', 'Track Contraception', 'Continue', 'The Pill', 'Continue');
  await press('21 days with 7 days break', 'Continue', 'Friday 20 March 2026');
  await expectAccessible(page);
  await press('Continue', 'I usually take my pill at', 'Done');
  await expect(page.getByRole('dialog')).toBeHidden();
  await press('Continue', 'PMS', 'Continue');
  await expect(page.getByText('Day 1 on the pill')).toBeVisible();
});
