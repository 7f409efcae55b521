import { openApi, openSignedIn } from '../signIn';
import { button, holdRequests } from '../steps';
import { expect, test } from '../test';

const EMAIL = 'pill@nolu.test';
const STATUS = /\/protection-status\?/;
const STATUS_OF_DAY = /\/protection-status\/upper/;
const NO_METHOD = 'No contraceptive method selected';

test('only a woman without a method is offered one while another server has no status for her', async ({
  page,
}) => {
  const send = await openApi(page, EMAIL);
  await page.route(STATUS, (route) => route.fulfill({ json: { data: {} } }));
  await page.route(STATUS_OF_DAY, (route) =>
    route.fulfill({ json: { data: { protectionStatus: { upperStatus: 'Hello' } } } }),
  );
  const release = await holdRequests(page, 'GET', STATUS);
  await openSignedIn(page, EMAIL);
  await expect(page.getByText('Updating...')).toBeVisible();
  await expect(page.getByText(NO_METHOD)).toBeHidden();
  release();
  await expect(page.getByText("We couldn't load your status.")).toBeVisible();
  await expect(page.getByText(NO_METHOD)).toBeHidden();

  await send('POST', '/user-answers', { contraceptiveMethodKey: 'NONE', isChangedMethod: true });
  await page.reload();
  await expect(page.getByText(NO_METHOD)).toBeVisible();
  await expect(button(page, 'Add method')).toBeVisible();
});
