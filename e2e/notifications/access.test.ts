import { doubleTextSize, expectAccessible, pressByKeyboard } from '../access';
import { signIn } from '../signIn';
import { expect, test } from '../test';
import { answerPatchCheckIn } from '../tours/steps';

test('a reminder is answered by keyboard at 200 % text', async ({ page, desk }) => {
  const button = (name: string | RegExp) => page.getByRole('button', { name });
  await doubleTextSize(page);
  await signIn(page, 'patch@nolu.test');
  await answerPatchCheckIn(page);
  await pressByKeyboard(button(/^Notifications/));
  await expect(button(/Is your next pack ready/)).toBeVisible();
  await expectAccessible(page);

  for (const name of ['Is your next pack ready', 'Yes, I have it', 'Return to app']) {
    await pressByKeyboard(button(name));
  }
  await expect(button('Profile')).toBeVisible();
  expect(await desk.sent('POST /user/notification-reminders')).toMatchObject([{ status: 200 }]);
});
