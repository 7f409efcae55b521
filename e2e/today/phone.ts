import { open, phoneTest, press, see } from '../phone/driver';

phoneTest('logs a pill and opens the status pages', 'pill@nolu.test', async () => {
  await see('My Progress');
  await press('Log');
  await press('Pill Taken', 'checkbox');
  await press('Submit Activity');
  await press("Yes, log today's pill");
  await see('Log added successfully!');
  await see('Pill taken');

  await open('SCREEN_PROTECTION_STATUS_INFO');
  await open('SCREEN_MEDICAL_RESOURCE_GUIDELINES_EXPLAINATION');
});
