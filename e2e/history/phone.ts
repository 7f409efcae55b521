import { fill, open, phoneTest, press } from '../phone/driver';

phoneTest('opens the log and cycle histories', 'period@nolu.test', async () => {
  await open('STACK_SETTINGS', {
    screen: 'SCREEN_TELEHEALTH_HISTORY',
    params: { selectedCategory: 'Logs' },
  });
  await press('Symptoms');
  await fill('Search...', 'cramps');
  await press('Orders');
  await open('SCREEN_CYCLE_HISTORY');
  await press(/^Edit/);
});
