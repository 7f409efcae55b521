import { openApi, openSignedIn } from '../signIn';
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

test('a name in another alphabet gets its font while the page still loads', async ({ page }) => {
  const send = await openApi(page, 'pill@nolu.test');
  await send('PUT', '/user/me', { firstName: 'Łucja' });
  const release = await holdRequests(page, 'GET', /action-plans/);
  await openSignedIn(page, 'pill@nolu.test');
  await expect(page.getByText('Hi Łucja')).toBeVisible();
  const hasFont = () =>
    [...document.fonts].some(
      ({ status, unicodeRange }) => status === 'loaded' && unicodeRange.startsWith('U+100-'),
    );
  await expect.poll(() => page.evaluate(hasFont), { timeout: 5_000 }).toBe(true);
  release();
});
