import { act } from '@testing-library/react-native';
import { checkAvailability } from '#/screens/telehealth/joining/checkAvailability';
import { store } from '#/store';
import {
  selectNotificationReminders,
  setReopenReminder,
} from '#/store/entities/notificationReminders/notificationReminders';
import { getHasJoinedTelehealth } from '#/store/entities/telehealth/userTelehealths';
import { open, phoneTest, press, see } from '../phone/driver';

phoneTest('opens the telehealth pages of a member', 'pill@nolu.test', async () => {
  await open('SCREEN_TELEHEALTH');
  await see('Plan B');
  await open('SCREEN_TELEHEALTH_PRODUCTS', { selectedCategory: 'Supplements' });
  await press(/Gentle Intimate Wash/);
  await see('Select your fragrance: ');
  await open('SCREEN_TELEHEALTH_PRODUCT', { productKey: 'sg-hiv-test' });
  await see('We Collect');
  await open('SCREEN_TELEHEALTH_ORDER_DETAILS', { orderNumber: 1 });
  await open('SCREEN_TELEHEALTH_ORDER_STATUS', { orderNumber: '001' });
  await see('Nolu Delivery');
  await open('SCREEN_TELEHEALTH_APPOINTMENTS');
  await open('SCREEN_TELEHEALTH_CHAT');
  await open('SCREEN_TELEHEALTH_INTRODUCTION_UNDERAGE');
  await open('SCREEN_TELEHEALTH_INTRODUCTION_OOPS');
  await open('SCREEN_TELEHEALTH_INTRODUCTION_SUCCESS');
  await press('Get Started');
  await see('We Collect');
  await open('SCREEN_TELEHEALTH_ORDER_WOOCOMMERCE');
});

phoneTest('returns to the product after joining telehealth', 'both@nolu.test', async () => {
  const params = { productKey: 'sg-hiv-test' };
  await open('STACK_SETTINGS', { screen: 'SCREEN_TELEHEALTH_PRODUCT', params });
  await press('Get Started');
  await see('Healthcare at your fingertips');
  await press('Get Started');
  await press(/^I agree/, 'checkbox');
  await press('Check Availability');
  await see('We Collect');
});

phoneTest('joins telehealth from a reminder without the age check', 'both@nolu.test', async () => {
  const answers = { countryCode: 'SG', provinceCode: 'NA', fullName: '', dayOfBirth: '2012-01-01' };
  await act(async () => {
    store.dispatch(setReopenReminder({ isReopenReminder: true }));
    await store.dispatch(checkAvailability(answers));
  });
  expect(getHasJoinedTelehealth(store.getState())).toBe(true);
  expect(selectNotificationReminders(store.getState()).isReopenReminder).toBe(false);
});

phoneTest('opens the telehealth demo pages', 'demo@nolu.test', async () => {
  await open('SCREEN_TELEHEALTH_MY_PLAN');
  await open('SCREEN_TELEHEALTH_DEMO_INTRO_ONE');
  await press('Next');
  await see('Learn how we can support you');
});
