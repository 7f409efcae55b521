import { fill, phoneTest, press, see } from '../phone/driver';

phoneTest('logs a medication, a pill and a symptom', 'pill@nolu.test', async () => {
  await see('My Progress');
  await press('Log');
  await press(/^Log\sMedication$/);
  await press(/^Search for a medication/);
  await press('Amoxicillin', 'checkbox');
  await press('Apply');
  await press('Log Medication');
  await press('Submit');
  await see('Medication log added successfully!');

  await press('Symptoms', 'tab');
  await press('Nausea', 'checkbox');
  await press('Activity', 'tab');
  await press('Pill Taken', 'checkbox');
  await press('Submit Activity');
  await press("Yes, log today's pill");
  await see('What you have chosen here is not submitted yet.');
  await press('Submit Symptoms');
  await see('Nausea: what it means');
});

phoneTest(
  'logs an emergency pill that she looks for among the medicines',
  'pill@nolu.test',
  async () => {
    await see('My Progress');
    await press('Log');
    await press(/^Log\sMedication$/);
    await press(/^Search for a medication/);
    await fill(/^Search for a medication/, 'Postinor');
    await press('Log an emergency pill');
    await press('Submit Activity');
    await press('Yes, ulipristal');
    await see('Wait with your pill');
  },
);
