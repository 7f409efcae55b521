import { open, phoneTest } from '../phone/driver';

phoneTest('opens the main tabs', 'pill@nolu.test', async () => {
  await open('STACK_INSIGHTS');
  await open('SCREEN_DOCTOR_CHAT_MAIN');
  await open('STACK_COMMUNITY');
  await open('STACK_TELEHEALTH');
  await open('SCREEN_SETTINGS');
});

phoneTest('opens the tabs of the employer edition', 'employee@nolu.test', async () => {
  await open('STACK_NFW_GET_CARE');
  await open('SCREEN_NFW_TRACKERS');
});
