import { doubleTextSize, expectAccessible, pressByKeyboard } from '../access';
import { openSignedIn, signIn } from '../signIn';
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

test('each page that she turns to is read from its first text', async ({ page }) => {
  await signIn(page, 'period@nolu.test');
  await pressByKeyboard(page.getByRole('button', { name: 'When periods are heavy' }));
  for (const text of [/^Flow differs/, /^You do not need to measure/, 'Should I see a doctor?']) {
    await pressByKeyboard(page.getByRole('button', { name: 'Swipe right to continue' }));
    await expect(page.getByText(text, { exact: true })).toBeFocused();
  }
});

test('every insight can be read with buttons', async ({ page }) => {
  await openSignedIn(page, 'pill@nolu.test', '/insight');
  const card = page.getByRole('group', { name: 'Insights' });
  const next = page.getByRole('button', { name: 'Next card' });
  const read: (string | null)[] = [];
  await expect(next).toBeEnabled();
  while (await next.isEnabled()) {
    read.push(await card.getByRole('heading').textContent());
    await next.press('Enter');
    await expect(card.locator(':focus')).toHaveCount(1);
  }
  await expect(page.getByText(`${read.length + 1} of ${read.length + 1}`)).toBeVisible();
  expect(new Set(read).size).toBeGreaterThan(8);
});
