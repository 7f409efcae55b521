import type { RouteName } from '#/routing/routes';

type Params = Partial<Record<string, string>>;
type Target = { name: RouteName; params?: object };

export type LinkDecision = {
  /** The screen of the app that the link opens, whatever `action` is. */
  target?: Target;
  action: 'load' | 'openOutside' | 'block';
};

const inTelehealthTab = (screen: RouteName, params?: object): Target => ({
  name: 'STACK_TELEHEALTH',
  params: { screen, params, initial: false, pop: true },
});

/** Tried in order: the first rule whose path the link contains, and that gives a target, wins. */
const RULES: [path: string, toTarget: (params: Params) => Target | undefined][] = [
  [
    'current_order_status',
    ({ orderNumber }) =>
      orderNumber ? { name: 'SCREEN_TELEHEALTH_ORDER_STATUS', params: { orderNumber } } : undefined,
  ],
  [
    'orderHistory',
    ({ selectedCategory }) =>
      selectedCategory === 'Orders'
        ? inTelehealthTab('SCREEN_TELEHEALTH_HISTORY', { selectedCategory })
        : undefined,
  ],
  ['telehealth', () => inTelehealthTab('SCREEN_TELEHEALTH')],
  [
    'today',
    ({ shouldDisplayZendesk }) =>
      shouldDisplayZendesk
        ? { name: 'SCREEN_TODAY', params: { shouldDisplayLiveChat: shouldDisplayZendesk } }
        : undefined,
  ],
  ['doctorChatMain', ({ orderId }) => ({ name: 'SCREEN_DOCTOR_CHAT_MAIN', params: { orderId } })],
  ['paymentStatus', ({ orderId }) => ({ name: 'SCREEN_PAYMENT_STATUS', params: { orderId } })],
  [
    'paymentFailed',
    ({ orderId, transactionId }) => ({
      name: 'SCREEN_PAYMENT_FAILED',
      params: { orderId, transactionId },
    }),
  ],
  ['purchaseCredits', () => ({ name: 'SCREEN_PURCHASE_CREDITS' })],
  [
    'otpConfirm',
    ({ orderId, transactionId }) => ({
      name: 'SCREEN_OTP_CONFIRM',
      params: { orderId, transactionId },
    }),
  ],
];

const LOADS_IN_VIEW = /^($|http|\/|#|javascript|about:blank)/;
/** These could read the device's files, run code or start a private activity of the app. */
const UNSAFE =
  /^(file:|content:|data:|javascript:|intent:.*[#;](component=|SEL;|scheme=(file|content|data|javascript);))/i;
/** These go to the system even if they name our domain, as our own mail address does. */
const ALWAYS_OUTSIDE = /^(mailto|tel|sms|market|itms-apps|noluapp):/i;

/** Links to an app as web pages write them for Android, in the app's own scheme. The system opens only those. */
export const toAppLink = (url: string) =>
  url.replace(/^intent:(.*?)#Intent;(?:.*;)?scheme=([a-z][\w+.-]*);.*$/is, '$2:$1');

function decode(text: string) {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}

function splitQuery(address: string) {
  const [path = '', ...query] = address.split('?');
  return { path, query: query.join('?') };
}

/** The app's link travels in the query of a web address: `?link=noluapp://path?key=value`. */
function findTarget(address: string) {
  const [withoutFragment = ''] = address.split('#');
  const { path, query } = splitQuery(splitQuery(withoutFragment).query);
  const params = Object.fromEntries(new URLSearchParams(query));
  return RULES.filter(([rulePath]) => path.includes(rulePath))
    .map(([, toTarget]) => toTarget(params))
    .find(Boolean);
}

function hostWord(address: string) {
  // A link to another app often names our page in its query, as the way back.
  const [word = ''] = address
    .replace(/[?#].*/s, '')
    .replace(/^.*\/\//, '')
    .replace(/www./g, '')
    .split('.');
  return word;
}

/** Decides what the web view does with an address that its page opens. */
export function decideLink(url: string, ownDomain: string): LinkDecision {
  const address = decode(url);
  const target = findTarget(address);
  if (LOADS_IN_VIEW.test(url)) return { target, action: 'load' };
  if (UNSAFE.test(address.replace(/\s/g, ''))) return { target, action: 'block' };
  const isOwn = !ALWAYS_OUTSIDE.test(url) && hostWord(address).includes(ownDomain);
  return { target, action: isOwn ? 'load' : 'openOutside' };
}
