import { openSignedIn } from '../signIn';
import { holdRequests } from '../steps';
import { expect, test } from '../test';

const FIRST = ['GET /app-settings', 'POST /auth', 'GET /protection-status', 'GET /journey'];

test('a returning user waits for the first responses together', async ({ page, desk }) => {
  const release = await holdRequests(page, 'GET', /app-settings/);
  await openSignedIn(page, 'pill@nolu.test');
  await expect.poll(desk.requestNames).toEqual(expect.arrayContaining(FIRST.slice(1)));
  await expect(page.getByRole('progressbar')).toBeVisible();

  release();
  await expect(page.getByText('Protected').first()).toBeVisible();
  const sent = await desk.requestNames();
  expect(sent.filter((name) => FIRST.includes(name)).sort()).toEqual([...FIRST].sort());
});
