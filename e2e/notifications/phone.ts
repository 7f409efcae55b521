import { open, phoneTest, press, see } from '../phone/driver';

phoneTest('opens the notifications and answers a reminder', 'patch@nolu.test', async () => {
  await open('SCREEN_NOTIFICATIONS_GENERAL');
  await open('SCREEN_EMAIL_NOTIFICATIONS');
  await see('New services and offers');
  await open('SCREEN_APP_NOTIFICATIONS', { selectedCategory: 'History' });
  await press(/Is your next pack ready/);
  await press('I’m not starting a new pack');
  await press('I’m switching methods');
  await press('IUD');
  await see('Return to app');
});
