import { open, phoneTest, press, see } from '../phone/driver';

phoneTest('opens an action plan, the insights and the explainers', 'us@nolu.test', async () => {
  await see('Daily Probiotic');
  await press('I missed a pill');
  await see('Log it now');

  await open('SCREEN_INSIGHTS');
  await see('Headache: what it means');

  await open('SCREEN_TIPS_REGULAR_CYCLES');
  await open('SCREEN_REGULAR_CYCLES');
  await open('SCREEN_HEAVY_PERIOD');
  await open('SCREEN_WHY_PERIOD_COME_LATE');
  await open('SCREEN_BIRTH_CONTROL_SKIPPING_PERIOD');
  await open('SCREEN_MENSTRUAL_CYCLE_PHASE');
  await see('(and what do they mean)');
});
