const TELEHEALTH = {
  initialRouteName: 'SCREEN_TELEHEALTH',
  screens: {
    SCREEN_TELEHEALTH: 'telehealth',
    SCREEN_TELEHEALTH_HISTORY: 'orderHistory',
    SCREEN_TELEHEALTH_ORDER_STATUS: 'current_order_status',
    SCREEN_TELEHEALTH_PRODUCT: 'telehealthProduct/:productKey',
    SCREEN_TELEHEALTH_PRODUCTS: 'telehealthProductCategory/:selectedCategory',
    SCREEN_STI_INTIMATE_CARE_PRODUCT: 'stiIntimateCareProduct/:productKey',
  },
};

/** A link must not be able to send a live-chat message in the user's name. */
const TODAY = {
  path: 'today',
  parse: {
    shouldDisplayLiveChat: (value: string) => value === 'true',
    liveChatMessage: () => undefined,
    timeout: Number,
  },
};

/** A link only names the conversation: it must not put words into the chat or set up a cancellation. */
const EMPLOYEE_CHAT = {
  path: 'nfwMessage/:conversationId',
  parse: Object.fromEntries(
    ['defaultMsg', 'headerTitle', 'subject', 'chatType', 'appointmentId'].map((name) => [
      name,
      () => undefined,
    ]),
  ),
};

const TABS = {
  screens: {
    STACK_HOME: {
      screens: {
        TOP_TAB_HOME: { screens: { STACK_TODAY: { screens: { SCREEN_TODAY: TODAY } } } },
      },
    },
    STACK_INSIGHTS: 'insight',
    STACK_TELEHEALTH: TELEHEALTH,
    SCREEN_DOCTOR_CHAT_MAIN: 'doctorChatMain',
    STACK_NFW_GET_CARE: {
      initialRouteName: 'SCREEN_NFW_GET_CARE_HOME',
      screens: { SCREEN_NFW_APPOINTMENTS: 'appointments' },
    },
  },
};

type LinkConfig = { path?: string; initialRouteName: string; screens: object };

/** Maps link paths to screens and their back stacks. Mails, pushes and web pages use these paths. */
export const deepLinkConfig: Record<string, LinkConfig> = {
  STACK_MAIN: {
    initialRouteName: 'BOTTOM_TAB_MAIN',
    screens: {
      BOTTOM_TAB_MAIN: TABS,
      SCREEN_APP_NOTIFICATIONS: 'notification',
      SCREEN_COMMUNITY_NOTIFICATIONS: 'communityNotification',
      SCREEN_TOPIC_DETAIL: 'topicDetail/:topicId/:forceRefreshAt?',
      STACK_DOCTOR_CHAT: {
        screens: {
          SCREEN_CONVERSATION: 'doctorMessage/:conversationId/:countryCode',
          SCREEN_PURCHASE_CREDITS: 'purchaseCredits',
          SCREEN_PAYMENT_STATUS: 'paymentStatus',
          SCREEN_OTP_CONFIRM: 'otpConfirm',
          SCREEN_PAYMENT_FAILED: 'paymentFailed',
        },
      },
      SCREEN_GREETING_REVIEW: 'greetingReview',
      STACK_STUDENT_ADVERTISING: {
        screens: {
          SCREEN_STUDENT_ADVERTISING_LANDING_FIRST: 'studentAdsFirst/:forceInteraction',
          SCREEN_STUDENT_ADVERTISING_LANDING_SECOND: 'studentAdsSecond/:forceInteraction',
        },
      },
      STACK_BIRTH_CONTROL_REMINDER: {
        initialRouteName: 'SCREEN_BC_REMINDER_LANDING',
        screens: { SCREEN_BC_REMINDER_LANDING: 'bcReminderLanding' },
      },
      SCREEN_NFW_CONVERSATION_SCREEN: EMPLOYEE_CHAT,
      STACK_SETTINGS: { screens: { SCREEN_PERSONAL_INFO: 'updateProfile' } },
      SCREEN_TELEHEALTH_ORDER_WOOCOMMERCE: 'wooCommerce',
    },
  },
  STACK_AUTH: {
    initialRouteName: 'SCREEN_BOARDING',
    screens: {
      STACK_SIGN_UP: { screens: { SCREEN_SIGN_UP: 'signup' } },
      STACK_SIGN_IN: { screens: { SCREEN_SIGN_IN: 'signin' } },
    },
  },
};
