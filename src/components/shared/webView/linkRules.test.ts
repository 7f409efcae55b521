import { decideLink, toAppLink } from './linkRules';

const dynamicLink = (link: string) =>
  `https://links.example.com/?link=${encodeURIComponent(`noluapp://${link}`)}&apn=com.example`;

const inTab = (screen: string, params?: object) => expect.objectContaining({ screen, params });

test.each([
  ['current_order_status?orderNumber=7', 'SCREEN_TELEHEALTH_ORDER_STATUS', { orderNumber: '7' }],
  [
    'orderHistory?selectedCategory=Orders',
    'STACK_TELEHEALTH',
    inTab('SCREEN_TELEHEALTH_HISTORY', { selectedCategory: 'Orders' }),
  ],
  ['telehealthProduct/pill', 'STACK_TELEHEALTH', inTab('SCREEN_TELEHEALTH')],
  ['today?shouldDisplayZendesk=1', 'SCREEN_TODAY', { shouldDisplayLiveChat: '1' }],
  ['today/doctorChatMain', 'SCREEN_DOCTOR_CHAT_MAIN', {}],
  ['paymentStatus?orderId=12', 'SCREEN_PAYMENT_STATUS', { orderId: '12' }],
  [
    'paymentFailed?orderId=1&transactionId=t',
    'SCREEN_PAYMENT_FAILED',
    { orderId: '1', transactionId: 't' },
  ],
  ['purchaseCredits', 'SCREEN_PURCHASE_CREDITS', undefined],
  ['otpConfirm?orderId=1', 'SCREEN_OTP_CONFIRM', { orderId: '1' }],
])('a dynamic link to %s opens %s and also loads', (link, name, params) => {
  expect(decideLink(dynamicLink(link), 'nolu')).toEqual({
    target: { name, params },
    action: 'load',
  });
});

test.each([
  dynamicLink('current_order_status?orderNumber='),
  dynamicLink('orderHistory?selectedCategory=Logs'),
  dynamicLink('today'),
  'https://shop.example.com/paymentStatus?orderId=12',
  'https://shop.example.com/#?link=paymentStatus',
])('%s opens no screen', (url) => expect(decideLink(url, 'nolu').target).toBeUndefined());

test('an address with a broken percent-escape is read undecoded', () => {
  const url = 'https://shop.example.com/100%?link=paymentStatus?orderId=3';
  expect(decideLink(url, 'nolu').target?.params).toEqual({ orderId: '3' });
});

test.each([
  ['', 'load'],
  ['about:blank', 'load'],
  ['javascript:void(0)', 'load'],
  ['partner://www.nolu.example/cart', 'load'],
  ['mailto:help@nolu.example', 'openOutside'],
  ['tel:+6560000000', 'openOutside'],
  ['market://details?id=com.example.nolu', 'openOutside'],
  ['wallet://pay.example/42', 'openOutside'],
  ['wallet://pay?return=https%3A%2F%2Fwww.nolu.example%2Fthanks', 'openOutside'],
  ['noluapp://today', 'openOutside'],
  ['intent://pay/#Intent;scheme=wallet;package=com.example.wallet;end', 'openOutside'],
  ['intent://x/#Intent;component=com.example.nolu/.Private;end', 'block'],
  ['intent:#Intent;SEL;action=view;end', 'block'],
  ['intent://data/session.db#Intent;scheme=file;end', 'block'],
  ['file://nolu/data/session.db', 'block'],
  ['content://contacts/people', 'block'],
  ['data:text/html,<script>1</script>', 'block'],
  [' JavaScript:alert(1)', 'block'],
])('"%s": %s', (url, action) => expect(decideLink(url, 'nolu').action).toBe(action));

test.each([
  ['intent://pay/1?a=2#Intent;scheme=wallet;package=com.example.wallet;end', 'wallet://pay/1?a=2'],
  ['intent://maps.example/a#Intent;action=view;scheme=https;end;', 'https://maps.example/a'],
  [
    'intent://a#Intent;scheme=content://contacts?;end',
    'intent://a#Intent;scheme=content://contacts?;end',
  ],
  ['wallet://pay/1', 'wallet://pay/1'],
])('%s opens as %s', (url, link) => expect(toAppLink(url)).toBe(link));
