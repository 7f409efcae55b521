import { appConfig } from './config';

const versioned = ({
  host,
  version,
  codeVersion,
}: typeof appConfig.api | typeof appConfig.appSetting | typeof appConfig.communityApi) =>
  `${host}/${version}/${codeVersion}`;

const apiBaseUrl = versioned(appConfig.api);
const apiAppSettingUrl = versioned(appConfig.appSetting);
const comApiBaseUrl = versioned(appConfig.communityApi);
const medicalQuestionnaireApiBaseUrl = versioned(appConfig.medicalQuestionnaireApi);
const mdqAppointmentApiBaseUrl = `${appConfig.medicalQuestionnaireAppointmentApi.host}/${appConfig.medicalQuestionnaireAppointmentApi.codeVersion}`;
const doctorChatsApiBaseUrl = `${appConfig.doctorChatApi.host}/${appConfig.doctorChatApi.codeVersion}`;

/** The main API. */
export const ENDPOINTS = {
  APP_SETTINGS: `${apiAppSettingUrl}/app-settings`,
  QUESTIONNAIRES: `${apiBaseUrl}/user-answers`,
  BC_QUESTIONNAIRES: `${apiBaseUrl}/user-questionnaires`,
  NFW_ONBOARDING: `${apiBaseUrl}/user-onboardings`,
  NFW_ONBOARDING_OPTIONS: `${apiBaseUrl}/insights/onboarding-options`,
  NFW_INSIGHTS: `${apiBaseUrl}/insights/items`,
  NFW_INSIGHT_CATEGORIES: `${apiBaseUrl}/insights/categories`,
  NFW_APPOINTMENTS: `${apiBaseUrl}/appointments/categories`,
  GET_CARE_CATEGORIES: `${apiBaseUrl}/get-cares/categories`,
  GET_CARE_SERVICES: `${apiBaseUrl}/get-cares/services`,

  REGISTER: `${apiBaseUrl}/auth/register`,
  LOGIN: `${apiBaseUrl}/auth/login`,
  SOCIAL_LOGIN: `${apiBaseUrl}/auth/social/login`,
  LOGOUT: `${apiBaseUrl}/auth/logout`,
  FORGOT_PASSWORD: `${apiBaseUrl}/auth/forgot-password`,
  RESEND_EMAIL_VERIFICATION: `${apiBaseUrl}/auth/resend-email-verification`,
  CHECK_USER: `${apiBaseUrl}/auth/check`,
  USER_AUTH: `${apiBaseUrl}/auth`,
  REFRESH_TOKEN: `${apiBaseUrl}/auth/token`,
  CURRENT_USER: `${apiBaseUrl}/user/me`,
  CHANGE_PASSWORD: `${apiBaseUrl}/user/change-password`,
  SET_PASSWORD: `${apiBaseUrl}/user/password`,
  CHANGE_COUNTRY: `${apiBaseUrl}/user/countries`,
  FEEDBACKS: `${apiBaseUrl}/user/feedback`,
  UPLOAD_FILE: `${apiBaseUrl}/s3/upload`,
  DETECT_IP_LOCATION: `${apiBaseUrl}/ip-locations`,
  USER_DEVICE_TOKEN: `${apiBaseUrl}/user/device-tokens`,
  USER_TELEHEALTHS: `${apiBaseUrl}/user/telehealth-intros`,
  AWARE_NOTIFS: `${apiBaseUrl}/user/aware-notifs`,
  APP_NOTIFICATIONS_HISTORY: `${apiBaseUrl}/user/notifications`,
  APP_NOTIFICATIONS_HISTORY_READ: `${apiBaseUrl}/user/notifications/:id/read`,
  APP_NOTIFICATION_SETTINGS: `${apiBaseUrl}/user/notification-settings`,
  NOTIFICATION_REMINDERS: `${apiBaseUrl}/user/notification-reminders/:notificationId`,
  STUDENT_ADS_CAMPAIGN_LOGS: `${apiBaseUrl}/student-ads-campaign-logs`,
  USER_REFERRALS: `${apiBaseUrl}/users/referral`,

  CHANGE_USER_ANSWER_DATA_BY_KEY: `${apiBaseUrl}/user-answers/active`,
  DEACTIVE_USER_ANSWERS: `${apiBaseUrl}/user-answers/deactive/:methodKey`,
  CONTRACEPTIVE_METHODS: `${apiBaseUrl}/contraceptive-methods`,

  PROTECTION_STATUSES: `${apiBaseUrl}/protection-status`,
  JOURNEYS: `${apiBaseUrl}/journey`,
  USER_ACTIVITY_LOGS: `${apiBaseUrl}/activity-logs`,
  LOG_NOTIFICATIONS_SUBMIT: `${apiBaseUrl}/activity-logs/notification-on-submitting`,
  LOG_NOTIFICATIONS_EXIT: `${apiBaseUrl}/activity-logs/notification-on-exiting`,
  USER_SYMPTOM_LOGS: `${apiBaseUrl}/user-symptom-log`,
  USER_BENEFIT_LOGS: `${apiBaseUrl}/user-benefit-log`,
  USER_MEDICATION_LOGS: `${apiBaseUrl}/user-medication-logs`,
  MEDICATIONS: `${apiBaseUrl}/medications`,
  CONT_METHOD_SYMPTOMS: `${apiBaseUrl}/contraceptive-method-symptom`,
  CONT_METHOD_SYMPTOMS_BY_KEY: `${apiBaseUrl}/contraceptive-method/:contMethodKey/contraceptive-method-symptom`,
  CONT_METHOD_SYMPTOMS_VISIBILITY: `${apiBaseUrl}/contraceptive-method-symptom/visibility`,
  CONT_METHOD_BENEFITS: `${apiBaseUrl}/contraceptive-method-benefit`,
  CONT_METHOD_BENEFITS_BY_KEY: `${apiBaseUrl}/contraceptive-method/:contMethodKey/contraceptive-method-benefit`,
  CONT_METHOD_BENEFITS_VISIBILITY: `${apiBaseUrl}/contraceptive-method-benefit/visibility`,
  INSIGHTS: `${apiBaseUrl}/insights`,
  USER_ACTION_PLANS: `${apiBaseUrl}/user-action-plans`,
  TIPS: `${apiBaseUrl}/tip`,
  SHOP_NOW: `${apiBaseUrl}/shop-now`,
  CYCLE_HISTORYS: `${apiBaseUrl}/period-trackers/cycle-history`,
  CYCLES: `${apiBaseUrl}/period-trackers/cycles`,
  ACTION_PLANS: `${apiBaseUrl}/action-plans`,
  WC_ORDERS: `${apiBaseUrl}/wp-json/wc/orders`,
  WC_ORDER: `${apiBaseUrl}/wp-json/wc/orders/:orderId`,
  TELEHEALTH_PRODUCTS: `${apiBaseUrl}/tele-health/products`,
  TELEHEALTH_PRODUCT_CATEGORIES: `${apiBaseUrl}/tele-health/categories/:countryCode`,

  TUTORIALS: `${apiBaseUrl}/tutorials`,
};

export const COMMUNITY_ENDPOINTS = {
  TOPICS: `${comApiBaseUrl}/topics`,
  MY_GROUPS: `${comApiBaseUrl}/groups`,
  COMMUNITY_POSTS: `${comApiBaseUrl}/comments`,
  COMMUNITY_USERS: `${comApiBaseUrl}/users`,
  COMMUNITY_PRODUCT_TAGS: `${comApiBaseUrl}/telehealth/suggestions`,
  COMMUNITY_NOTIFY_ME: `${comApiBaseUrl}/tagging/notify-me`,
  USER: `${comApiBaseUrl}/me`,
  UPLOAD_IMAGE: `${comApiBaseUrl}/uploads/images`,
  AWARE_COMMUNITY_NOTIFS: `${comApiBaseUrl}/users/aware-notifs`,
};

export const MEDICAL_QUESTIONNAIRES_ENDPOINTS = {
  QUESTIONNAIRES: `${medicalQuestionnaireApiBaseUrl}/users/medical-questionnaires`,
  FILE_UPLOAD: `${medicalQuestionnaireApiBaseUrl}/users/medical-questionnaires/upload`,
  APPOINTMENT_TIME: `${mdqAppointmentApiBaseUrl}/bookings/available-times`,
  APPOINTMENT_DATE: `${mdqAppointmentApiBaseUrl}/bookings/available-dates`,
  BOOKING_APPOINTMENT: `${mdqAppointmentApiBaseUrl}/bookings/appointments`,
  BOOKING_DONT_SEE_SLOT: `${mdqAppointmentApiBaseUrl}/bookings/dont-see-slot/:medicalQuestionnareId`,
};

export const DOCTOR_CHATS_ENDPOINT = {
  COMMON: `${doctorChatsApiBaseUrl}/common`,
  COMMON_DOCTOR_CHAT_COUNTRY: `${doctorChatsApiBaseUrl}/countries`,
  NOTIFY_ME: `${doctorChatsApiBaseUrl}/notify-me`,
  TUTORIAL: `${doctorChatsApiBaseUrl}/tutorial-success`,
  MESSAGES_BALANCE: `${doctorChatsApiBaseUrl}/messages-balances`,
  CONVERSATIONS: `${doctorChatsApiBaseUrl}/chats/conversations`,
  CONVERSATION: `${doctorChatsApiBaseUrl}/chats/conversations/:conversationId`,
  CONVERSATION_MESSAGES: `${doctorChatsApiBaseUrl}/chats/conversations/:conversationId/messages`,
  MESSAGES: `${doctorChatsApiBaseUrl}/chats/messages`,
  CAN_START_SURVEY: `${doctorChatsApiBaseUrl}/chats/can-start-survey`,
  SURVEY: `${doctorChatsApiBaseUrl}/chats/survey`,
  MESSAGE_PACKAGES: `${doctorChatsApiBaseUrl}/messages/packages`,
  PAYMENT_METHOD: `${doctorChatsApiBaseUrl}/messages/payment-methods`,
  CREDIT_CHECKOUT: `${doctorChatsApiBaseUrl}/messages/credit-checkout`,
  CREATE_PAYMENT: `${doctorChatsApiBaseUrl}/messages/charges`,
  ORDER: `${doctorChatsApiBaseUrl}/messages/:orderId`,
  CONFIRM_PAYMENT: `${doctorChatsApiBaseUrl}/messages/:orderId/confirm-payment`,
  RESEND_OTP: `${doctorChatsApiBaseUrl}/messages/:orderId/resend-otp`,
  AFTER_CHECKOUT: `${doctorChatsApiBaseUrl}/messages/:orderId/after-checkout`,
  PAYMENT_FAILED: `${doctorChatsApiBaseUrl}/messages/:orderId/payment-failed`,
  /** Local server only. */
  SUPPORT: `${doctorChatsApiBaseUrl}/chats/support`,
  TEST_CARD_PROVIDER: `${doctorChatsApiBaseUrl}/test-cards`,
};
