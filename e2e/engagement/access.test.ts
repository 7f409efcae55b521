import { doubleTextSize, expectAccessible, pressByKeyboard } from '../access';
import { signIn } from '../signIn';
import { expect, test } from '../test';

test('a friend is invited by keyboard at 200 % text', async ({ page, secondPage }) => {
  const button = (name: string | RegExp) => page.getByRole('button', { name });
  await doubleTextSize(page);
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
  await signIn(page, 'pill@nolu.test');
  await pressByKeyboard(button(/Refer friends/));
  await expect(page.getByText('Nolu tote bag')).toBeVisible();
  await expectAccessible(page);

  await pressByKeyboard(button('Invite Friends'));
  await expect(page.getByText('Your invitation has been copied')).toBeVisible();
  const invitation = await page.evaluate(() => navigator.clipboard.readText());

  await secondPage.goto(invitation.slice(invitation.indexOf('http')));
  await secondPage.getByRole('textbox', { name: 'Email address' }).fill('friend@example.com');
  await secondPage.getByRole('button', { name: 'Continue to sign up' }).click();
  await expect(secondPage.getByRole('textbox', { name: /^Email/ })).toHaveValue(
    'friend@example.com',
  );
  await pressByKeyboard(button(/^Back$/));
  await expect(page.getByRole('tab', { name: 'Journey' })).toBeVisible();
});
