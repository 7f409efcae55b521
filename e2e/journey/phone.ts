import { open, phoneTest, see } from '../phone/driver';

phoneTest('opens Journey', 'both@nolu.test', async () => {
  await open('SCREEN_JOURNEY');
  await see('My Track Record');
});
