import { doubleTextSize, expectAccessible, pressByKeyboard, typeByKeyboard } from '../access';
import { signIn } from '../signIn';
import { button } from '../steps';
import { expect, test } from '../test';
import { expectBalance } from './steps';

test('messages are bought and a question is asked by keyboard, at 200 % text', async ({
  page,
  desk,
}) => {
  const press = (name: string | RegExp) => pressByKeyboard(button(page, name));
  await doubleTextSize(page);
  await signIn(page, 'pill@nolu.test');
  await pressByKeyboard(page.getByRole('tab', { name: 'Dr Chat' }));
  await expectBalance(page, '5 messages');
  await expectAccessible(page);

  await press('Buy more');
  await pressByKeyboard(page.getByRole('radio', { name: /^3 messages/ }), 'ArrowLeft');
  await expect(page.getByRole('radio', { name: /^1 message/, checked: true })).toBeFocused();
  await press('Proceed to checkout');
  await expect(page.getByText('Quantity: 1')).toBeVisible();
  await expect(page.getByRole('radio', { name: 'Credit or debit card' })).toBeChecked();
  await press('Checkout');
  await press(/Succeeds/);
  await desk.fault({ path: '/after-checkout', status: 500, times: 1 });
  await press(/^Pay \$/);
  const spoken = (text: RegExp) => page.locator('[aria-live]', { hasText: text });
  await expect(spoken(/^Payment Not Confirmed.*please don’t pay again/)).toBeAttached();
  await expect(page.getByRole('alert')).toHaveCount(0);
  await press('Try again');
  await expect(spoken(/^Payment Successful/)).toBeAttached();
  await press('Start New Conversation');

  await typeByKeyboard(page.getByRole('textbox', { name: 'Message' }), 'Is spotting normal?');
  await press('Start New Conversation: 1 Message');
  await expect(page.getByRole('list', { name: 'Messages' })).toContainText('Is spotting normal?');
  await expect(page.getByRole('img', { name: 'Message balance: 5' })).toBeVisible();
  await expect(button(page, /^Submit Follow-up/)).toBeFocused();
  await expectAccessible(page);
});
