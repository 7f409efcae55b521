import { PageStack, type StackPages, withoutTitle } from '#/components/shared/stack/PageStack';
import { MEDICAL_TEAM_NAME } from '#/constants/doctorChat';
import { palette } from '#/constants/theme';
import { BackAndCloseHeader } from './BackAndCloseHeader';
import { ConversationScreen } from './conversations/ConversationScreen';
import { HeaderBalance } from './conversations/HeaderBalance';
import { ListConversations } from './conversations/ListConversations';
import { Checkout } from './purchase/Checkout';
import { DCWebView } from './purchase/DCWebView';
import { OTPConfirm } from './purchase/OTPConfirm';
import { PaymentFailed } from './purchase/PaymentFailed';
import { PaymentStatus } from './purchase/PaymentStatus';
import { PurchaseCredits } from './purchase/PurchaseCredits';
import { BuyMessages, CanIPaySurvey, GetMoreMessagesSurvey } from './survey/entryScreens';
import {
  DoctorChatSurveyQuestion1,
  DoctorChatSurveyQuestion2,
  DoctorChatSurveyQuestion3,
  DoctorChatSurveyQuestion4,
  DoctorChatSurveyQuestion5,
} from './survey/questions';

export { DoctorChatMain } from './home/DoctorChatMain';
export { NotAvailableScreen } from './NotAvailableScreen';

const white = { headerStyle: { backgroundColor: palette.white } };
const closeOnly = { header: () => <BackAndCloseHeader isClose /> };
const backAndClose = { header: () => <BackAndCloseHeader /> };
const noWayBack = { headerShown: false, gestureEnabled: false };

const PAGES: StackPages = {
  SCREEN_CONVERSATION: {
    component: ConversationScreen,
    options: { ...white, title: MEDICAL_TEAM_NAME, headerRight: () => <HeaderBalance /> },
  },
  SCREEN_LIST_CONVERSATIONS: { component: ListConversations, options: { title: 'Conversations' } },

  SCREEN_PURCHASE_CREDITS: { component: PurchaseCredits, options: { title: 'Purchase Messages' } },
  SCREEN_DC_CHECKOUT: { component: Checkout, options: { title: 'Checkout' } },
  SCREEN_DC_WEBVIEW: { component: DCWebView, options: withoutTitle },
  SCREEN_OTP_CONFIRM: { component: OTPConfirm, options: noWayBack },
  SCREEN_PAYMENT_STATUS: { component: PaymentStatus, options: noWayBack },
  SCREEN_PAYMENT_FAILED: { component: PaymentFailed, options: noWayBack },

  SCREEN_CAN_I_PAY_SURVEY: { component: CanIPaySurvey, options: closeOnly },
  SCREEN_GET_MORE_MESSAGES_SURVEY: { component: GetMoreMessagesSurvey, options: closeOnly },
  SCREEN_BUY_MESSAGES: { component: BuyMessages, options: closeOnly },
  SCREEN_DOCTOR_CHAT_QUESTION_1: { component: DoctorChatSurveyQuestion1, options: backAndClose },
  SCREEN_DOCTOR_CHAT_QUESTION_2: { component: DoctorChatSurveyQuestion2, options: backAndClose },
  SCREEN_DOCTOR_CHAT_QUESTION_3: { component: DoctorChatSurveyQuestion3, options: backAndClose },
  SCREEN_DOCTOR_CHAT_QUESTION_4: { component: DoctorChatSurveyQuestion4, options: backAndClose },
  SCREEN_DOCTOR_CHAT_QUESTION_5: { component: DoctorChatSurveyQuestion5, options: closeOnly },
};

export const DoctorChatNavigator = () => <PageStack pages={PAGES} />;
