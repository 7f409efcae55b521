import { fill, open, phoneTest, press, see } from '../phone/driver';

phoneTest('opens the onboarding questions', 'newhire@nolu.test', async () => {
  await press(/I agree to the/, 'checkbox');
  await press('Submit');
  await press(/Health tracking/);
  await press('Continue');
  await press('Select all of Mind & Sleep');
  await press('Continue');
  await see('Nolu Care Team Leader');
});

phoneTest('opens the home, its pages and the insights', 'employee@nolu.test', async () => {
  await see('For you');
  await open('SCREEN_NFW_MY_BENEFIT');
  await open('SCREEN_NFW_MY_CARE_TEAM');
  await open('SCREEN_NFW_MY_INBOX');
  await press(/General enquiry/);
  await see('Thank you, that is very helpful.');
  await open('SCREEN_NFW_INSIGHTS_HOME');
  await open('SCREEN_NFW_INSIGHT_CATEGORIES');
  await open('SCREEN_NFW_INSIGHT_DETAILS', { insightId: 101 });
  await see('Reviewed by:');
});

phoneTest('finds care and writes to a provider', 'employee@nolu.test', async () => {
  await open('SCREEN_NFW_APPOINTMENTS');
  await press(/Dietitian @/);
  await open('SCREEN_NFW_GET_CARE_SERVICES');
  await open('SCREEN_NFW_GET_CARE_CATEGORY', { categoryId: 3 });
  await press(/Feeding your baby/);
  await press(/Lactation Consultant/);
  await press(/Start a text chat/);
  await fill('Message', 'How often should I pump?');
  await press('Send Message');
  await see('How often should I pump?');
});
