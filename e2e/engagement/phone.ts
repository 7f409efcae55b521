import { open, phoneTest, press, see } from '../phone/driver';

phoneTest('opens the referral, review and student pages', 'pill@nolu.test', async () => {
  await open('SCREEN_REFERRAL');
  await see('Nolu tote bag');
  await press(/Refer friends/);
  await open('SCREEN_ACHIEVEMENTS');
  await open('SCREEN_GREETING_REVIEW');
  await open('SCREEN_STUDENT_ADVERTISING_LANDING_FIRST', { forceInteraction: 'spring' });
  await open('SCREEN_STUDENT_ADVERTISING_LANDING_SECOND');
  await press('Next');
  await open('SCREEN_STUDENT_ADVERTISING_WEBVIEW');
  await open('SCREEN_STUDENT_ADVERTISING_THANK_YOU');
  await press('Go back to home');
});
