import { getShopUrl } from './getShopUrl';

jest.mock('#/platform/buildKeys', () => ({
  buildKeys: { STAGE: 'production', APP_WEB_URL: 'https://a.test', USERNAME_STG_WEB: 'unused' },
}));

const Q = '?jwt=t%2F1&isWebview=true';
const url = 'https://a.test/wash';
const everything = { slug: 'pills', url, wooProductCode: '123', redirectTo: 'https://a.test/x' };

test.each([
  ['no product', null, `https://a.test/my-cart${Q}`],
  ['a slug', { slug: 'pills' }, `https://a.test/pills${Q}`],
  ['an address before a slug', { slug: 'pills', url }, url + Q],
  [
    'a code before an address',
    { url, wooProductCode: '123' },
    `https://a.test/${Q}&redirectTo=https%3A%2F%2Fa.test%2Fcheckout%2F%3Fadd-to-cart%3D123`,
  ],
  ['a redirect before a code', everything, `${url}${Q}&redirectTo=https%3A%2F%2Fa.test%2Fx`],
  ['a refill before all else', { ...everything, isRefill: true }, `https://a.test/pills${Q}`],
])('%s', (_, product, address) => expect(getShopUrl(product, 't/1')).toBe(address));
