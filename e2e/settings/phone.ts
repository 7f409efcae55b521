import { fill, open, phoneTest, press, see } from '../phone/driver';

phoneTest('opens the settings pages', 'pill@nolu.test', async () => {
  await open('SCREEN_PROFILE');
  await open('SCREEN_DETAILS');
  await open('SCREEN_PAYMENT');
  await open('SCREEN_MY_HEALTH_PROFILE');
  await open('SCREEN_PERSONAL_INFO');
  await fill('Preferred Name', 'Mimi');
  await press('Save');
  await see('Profile updated successfully');
  await open('SCREEN_CHANGE_PASSWORD');
  await open('SCREEN_PERSONAL_SETTING');
  await press(/^Country/);
  await press('Return to settings');
  await open('SCREEN_TRACKER_SETTING');
  await open('SCREEN_PERIOD_BC_TRACK');
  await open('SCREEN_BIRTH_CONTROL');
  await press(/^Usage Method/);
  await see('Continue');
  await open('SCREEN_HELP_CENTRE_QUESTION', {
    questionAnswerPair: { question: 'Is Nolu free?', answer: 'Tracking is.' },
  });
  await open('SCREEN_HELP_CENTRE');
  await open('SCREEN_FAQ_WEBVIEW');
});
