import { METHOD_KEY_NAVIGATE } from '#/constants/medicalServices';
import { localServer } from '#/platform/localServer';
import { NAVIGATORS } from '#/routing/routes';
import { open, phoneTest, press, see } from '../phone/driver';

phoneTest('every screen of every medical service renders', 'pill@nolu.test', async () => {
  for (const stack of Object.values(METHOD_KEY_NAVIGATE)) {
    const [start, ...questions] = NAVIGATORS[stack];
    await open(start);
    await see('Tell us about your health');
    for (const route of questions) await open(route);
    // Unmount this service's screens before the next one.
    await open('SCREEN_TODAY');
  }
});

phoneTest('the clinic map, the booking and the checkout render', 'pill@nolu.test', async () => {
  await open('STACK_STI_TESTING');
  await open('SCREEN_TELEHEALTH_STI_TESTING_QUESTION_FIVE');
  await press('At a partner clinic');
  await press('Rain Tree Clinic');
  await open('SCREEN_MDQ_SORRY', { methodKey: 'STI_TESTING' });
  await see("We're sorry");

  await open('SCREEN_APPOINTMENT', { type: 'null' });
  await press('Select Date');
  await press('Confirm');
  await press('Select Time');
  await see('No slot available');
  await open('SCREEN_MDQ_WEBVIEW', { url: `${localServer}/shop/checkout/?checkout=1` });
});
