import { localServer } from '#/platform/localServer';
import { store } from '#/store';
import { fetchCurrentUserInfo } from '#/store/entities/users/users';
import { open, phoneTest, press, see } from '../phone/driver';

phoneTest('answers the check-in', 'patch@nolu.test', async () => {
  await press('Start');
  await press('I put it on later', 'radio');
  await press('Next');
  await press('Save');
  await press('See my status');
  await open('SCREEN_TODAY', { mode: 'referral' });
  await press('Next');
  await see(/Click here to/);
});

phoneTest('shows the prompts and starts the tour', 'pill@nolu.test', async () => {
  for (const control of ['tutorials', 'country-check']) {
    await fetch(`${localServer}/dev/${control}`, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify({ email: 'pill@nolu.test', state: 'due' }),
    });
  }
  await store.dispatch(fetchCurrentUserInfo());
  await see('Topic Filters');
  await press('Close');
  await press('Confirm');
  await press('Back to Home');
  await see('Monitor your daily protection status');
  await press('Continue the tour');
  await see(/Log your contraception use/);
});
