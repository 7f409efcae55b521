import { fill, open, phoneTest, press, see, settle } from '../phone/driver';

phoneTest('asks a question and buys messages by card', 'pill@nolu.test', async () => {
  await open('SCREEN_DOCTOR_CHAT_MAIN');
  await see('5 messages');
  await open('SCREEN_LIST_CONVERSATIONS');
  await open('SCREEN_CONVERSATION', { conversationId: 1 });
  await fill('Message', 'One more question');
  await press('Submit Follow-up Qn: 1 Message');
  await see('One more question');

  await open('SCREEN_PURCHASE_CREDITS');
  await press('Proceed to checkout');
  await see('Credit or debit card');
  await settle();
  await press('Checkout');
  await fill('Test card number', '4242424242424242');
  await press(/^Pay /);
  await see('Payment Successful');
});

phoneTest('opens the tutorial, the survey and the web checkout', 'both@nolu.test', async () => {
  await open('SCREEN_DOCTOR_CHAT_MAIN');
  await see('Swipe right to continue...');
  await open('SCREEN_CAN_I_PAY_SURVEY');
  await open('SCREEN_GET_MORE_MESSAGES_SURVEY');
  await open('SCREEN_BUY_MESSAGES');
  await open('SCREEN_DOCTOR_CHAT_QUESTION_1');
  await open('SCREEN_DOCTOR_CHAT_QUESTION_2');
  await open('SCREEN_DOCTOR_CHAT_QUESTION_3');
  await open('SCREEN_DOCTOR_CHAT_QUESTION_4');
  await open('SCREEN_DOCTOR_CHAT_QUESTION_5');
  await open('SCREEN_DC_WEBVIEW', { url: 'https://pay.example.com' });
  await open('SCREEN_OTP_CONFIRM');
  await open('SCREEN_PAYMENT_FAILED', { orderId: 1 });
});

phoneTest('opens the region page', 'us@nolu.test', async () => {
  await open('SCREEN_DOCTOR_CHAT_MAIN');
  await see('Notify Me');
});
