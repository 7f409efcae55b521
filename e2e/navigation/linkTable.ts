import type { RouteName } from '../../src/routing/routes';

export type Link = [path: string, route: RouteName, text: string | RegExp];

/** One link for each path of `links.ts`, with a text of its page, by the account that opens it. */
export const LINKS = {
  signedOut: [
    ['signup', 'SCREEN_SIGN_UP', 'Create Account'],
    ['signin', 'SCREEN_SIGN_IN', 'Welcome to Nolu!'],
  ],
  pill: [
    ['insight', 'SCREEN_INSIGHTS', 'Custom Daily Insights'],
    ['telehealthProduct/sg-hiv-test', 'SCREEN_TELEHEALTH_PRODUCT', 'We Collect'],
    ['telehealth', 'SCREEN_TELEHEALTH', 'All Services'],
    ['orderHistory?selectedCategory=Orders', 'SCREEN_TELEHEALTH_HISTORY', /NL-2041/],
    ['current_order_status?orderNumber=1', 'SCREEN_TELEHEALTH_ORDER_STATUS', 'Nolu Delivery'],
    ['telehealthProductCategory/Supplements', 'SCREEN_TELEHEALTH_PRODUCTS', /Daily Probiotic/],
    [
      'stiIntimateCareProduct/sg-intimate-wash',
      'SCREEN_STI_INTIMATE_CARE_PRODUCT',
      /Select your fragrance/,
    ],
    ['wooCommerce', 'SCREEN_TELEHEALTH_ORDER_WOOCOMMERCE', 'Woocommerce'],
    ['doctorChatMain', 'SCREEN_DOCTOR_CHAT_MAIN', '5 messages'],
    ['doctorMessage/1/SG', 'SCREEN_CONVERSATION', 'Dr Farah Rahman'],
    ['purchaseCredits', 'SCREEN_PURCHASE_CREDITS', 'Proceed to checkout'],
    ['paymentStatus', 'SCREEN_PAYMENT_STATUS', 'Payment Not Confirmed'],
    ['otpConfirm', 'SCREEN_OTP_CONFIRM', 'Cancel'],
    ['paymentFailed', 'SCREEN_PAYMENT_FAILED', 'Payment Failed'],
    ['notification?selectedCategory=History', 'SCREEN_APP_NOTIFICATIONS', 'Travelling soon?'],
    [
      'communityNotification?selectedCategory=CommunitySettings',
      'SCREEN_COMMUNITY_NOTIFICATIONS',
      'Mentions of me',
    ],
    ['topicDetail/1', 'SCREEN_TOPIC_DETAIL', 'Replies (3)'],
    ['updateProfile', 'SCREEN_PERSONAL_INFO', 'Save'],
    ['greetingReview', 'SCREEN_GREETING_REVIEW', 'Loving Nolu?'],
    ['bcReminderLanding?notificationId=34', 'SCREEN_BC_REMINDER_LANDING', 'I need a refill'],
    ['today', 'SCREEN_TODAY', 'My Progress'],
    ['studentAdsFirst/spring', 'SCREEN_STUDENT_ADVERTISING_LANDING_FIRST', 'Sign up Now'],
  ],
  // A student link brings its page back at every launch, so each is its account's last.
  employee: [
    ['appointments', 'SCREEN_NFW_APPOINTMENTS', /Dietitian/],
    ['nfwMessage/7', 'SCREEN_NFW_CONVERSATION_SCREEN', 'Thank you, that is very helpful.'],
    [
      'studentAdsSecond/spring',
      'SCREEN_STUDENT_ADVERTISING_LANDING_SECOND',
      /Did you know that students/,
    ],
  ],
} satisfies Record<string, Link[]>;
