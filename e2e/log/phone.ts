import { phoneTest, press, see } from '../phone/driver';

phoneTest('logs a medication and a symptom', 'pill@nolu.test', async () => {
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
  await press('Submit Symptoms');
  await see('Nausea: what it means');
});
