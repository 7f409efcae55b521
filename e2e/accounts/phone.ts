import { open, phoneTest } from '../phone/driver';

phoneTest('opens the signed-out screens', null, async () => {
  await open('SCREEN_CHECK_EMAIL');
  await open('SCREEN_PRE_SIGN_UP', { email: 'ann@nolu.test' });
  await open('SCREEN_SIGN_UP', { email: 'ann@nolu.test' });
  await open('SCREEN_SIGN_UP_SUCCESS');
  await open('SCREEN_FORGOT_PASSWORD');
});

phoneTest('asks for consent', 'new@nolu.test', () => open('SCREEN_CONSENT'));

phoneTest('asks for a new password', 'temp@nolu.test', () => open('SCREEN_SET_NEW_PASSWORD'));
