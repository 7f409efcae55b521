import { openSignedIn } from '../signIn';
import { expect, test } from '../test';

const FIRST = ['GET /app-settings', 'POST /auth', 'GET /protection-status', 'GET /journey'];

test('a returning user waits for the first responses together', async ({ page, desk }) => {
  let answer: (() => void) | undefined;
  const isAnswered = new Promise<void>((resolve) => {
    answer = resolve;
  });
  await page.route('**/app-settings*', async (route) => {
    await isAnswered;
    await route.continue();
  });
  await openSignedIn(page, 'pill@nolu.test');
  await expect.poll(desk.requestNames).toEqual(expect.arrayContaining(FIRST.slice(1)));
  await expect(page.getByRole('progressbar')).toBeVisible();

  answer?.();
  await expect(page.getByText('Protected').first()).toBeVisible();
  const sent = await desk.requestNames();
  expect(sent.filter((name) => FIRST.includes(name)).sort()).toEqual([...FIRST].sort());
});
